/*
 * Runs the smithy window: the open tab decides which pieces are listed, how the chosen one is
 * described and which request its button sends. Items picks the pieces, Describe builds a TWork of
 * details, costs, options and actions, and Perform turns the index of the pressed action back into
 * a packet, so the order in which options and actions are added is a contract with Perform.
 * Replies reach the PerformPacket methods, where FStrengthened and FRefined tell which piece the
 * last request was about. FCoolDown holds the rest after strengthening and is also listed with the
 * character.
 */
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SMITHY.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace STRING_SMITHY;

namespace {
constexpr quint32 RESOURCESID_SMITHY = 0x0700002D;
constexpr quint32 TUTORIAL_Open = 800, TUTORIAL_Close = 803;
constexpr quint32 SECONDS_PerGold = 60;
// The enchanting and making replies use 0 for success, this for bad luck and anything higher for
// an error code.
constexpr quint32 RESULT_Unlucky = 1;

// The first match in table order wins. Null means no such row, which the Describe methods read as
// the highest level being reached.
template <class T, class F> Ptr<T> FindWhere(F&& matches) {
    for (T* row : AllRows<T>())
        if (matches(*row)) return row;
    return nullptr;
}
} // namespace

void TProcessorSmithy::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_SMITHY, u"MC_Smithy"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Smithy);
    FCoolDown = Create<TTimeCoolDown>();
    FCoolDown->Coerce(CONST_COMMON::TIME_COOLDOWN_Strengthen);
    SLogicsCore->Character()->TimeCoolDowns.Add(FCoolDown);
}

void TProcessorSmithy::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    using T = TProcessorSmithy;
    FPacketRoutines.Register<&T::PerformPacket_SC_SmithyStrengthenResponse>(PACKETID_SC_SmithyStrengthenResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SmithyRefinedResponse>(PACKETID_SC_SmithyRefinedResponse, this);
    // Inheriting and punching share one handler, since it needs nothing from either reply but the
    // result.
    FPacketRoutines.Register<&T::PerformPacket_SC_Done>(PACKETID_SC_SmithyInheritResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SmithyRefinedConfirmResponse>(
        PACKETID_SC_SmithyRefinedConfirmResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SmithyStrengthClearTime>(PACKETID_SC_SmithyStrengthClearTime, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Done>(PACKETID_SC_SmithyPunchHole, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_SmithyEnchant>(PACKETID_SC_SmithyEnchant, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_Equip_Make>(PACKETID_SC_Equip_Make, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_EquipGodCast>(PACKETID_SC_TransmigrationTrial_EquipGodCast_Ret, this);
}

void TProcessorSmithy::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    skin.Button<&TProcessorSmithy::ButtonOnClose>(u"BTN_Close"_s);
    skin.Button<&TProcessorSmithy::ButtonOnGodEquip>(u"BTN_GodEquip"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Smithy);
}

void TProcessorSmithy::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_Strengthen);
    UpdateCDTime();
    TutorialNextStep(TUTORIAL_Open);
    // Without an argument the first tab opens. Reading unsigned lets one comparison catch every
    // bad value: 7 equals TAB_Count and so falls back to TAB_Strengthen, as would a negative
    // number, which arrives as a very large one.
    const quint32 tab = arguments.BytesAvailable() ? arguments.Read<quint32>() : 0;
    SetTab(tab < TAB_Count ? qint32(tab) : TAB_Strengthen);
}

void TProcessorSmithy::ButtonOnClose() { TutorialNextStep(TUTORIAL_Close); }

void TProcessorSmithy::UpdateCDTime() {
    SNetworkCore->PacketSend(PACKETID_CS_SmithyRequestColdTime, quint16(1),
                             quint8(CONST_CHARACTER::BASEINFOINDEX_StrengthenCD));
}

// ---- the tabs

QStringList TProcessorSmithy::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

QList<TInventory*> TProcessorSmithy::Items() {
    if (Tab() == TAB_MakeEquip) return Recipes();
    QList<TInventory*> items = ItemsOf(CATEGORY_Equipment);
    // Only pieces with an upgrade row that is marked epic can be cast, so the rest are taken out
    // of the list here and Describe need not turn them down.
    if (Tab() == TAB_Upgrade)
        items.removeIf([](const TInventory* item) {
            const auto row = FindRow<TEquipUpgrade>(item->IDTemplate);
            return !row || row->IsEpic == 0;
        });
    return items;
}

TProcessorWorkbench::TWork TProcessorSmithy::Describe(TInventory& item) {
    // These two tabs must be settled before the cast below: they take any TInventory, while a
    // dynamic_cast to a reference throws when the item is not a TEquipment.
    if (Tab() == TAB_MakeEquip) return DescribeRecipe(item);
    if (Tab() == TAB_Upgrade) return DescribeUpgrade(item, STRING_GodCast);
    const auto& piece = dynamic_cast<const TEquipment&>(item);
    switch (Tab()) {
    case TAB_Refined:
        return DescribeRefined(piece);
    case TAB_Inherit:
        return DescribeInherit(piece);
    case TAB_Punch:
        return DescribePunch(piece);
    case TAB_Enchant:
        return DescribeEnchant(piece);
    default:
        return DescribeStrengthen(piece);
    }
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeStrengthen(const TEquipment& item) const {
    const quint32 next = item.UpgradingLevel + 1;
    // The cost depends on the level and quality, the value on the kind of piece as well. Only the
    // cost decides whether strengthening is offered; a lacking value merely leaves the next figure
    // blank.
    const auto cost = FindWhere<TBuildConsume>(
        [&](const auto& row) { return quint32(row.BuildLevel) == next && row.Quality == item.Quality; });
    const auto value = FindWhere<TBuildValue>([&](const auto& row) {
        return quint32(row.BuildLevel) == next && quint32(row.Quality) == item.Quality &&
               quint32(row.EquipType) == item.CategorySecond;
    });
    TWork work{.Details =
                   Line(STRING_Level, QString::number(item.UpgradingLevel), cost ? QString::number(next) : u""_s)};
    // The table's Value is the whole bonus at the next level, not an increase on the present one.
    // With a basis of 100, a present bonus of 20 and a Value of 30, the line goes from 120 to 130.
    work.Details += Line(STRING_COMMON::GetBaseAttributeNameByType(qint32(item.BasisPropertyCategory)),
                         QString::number(item.BasisProperty + item.UpgradingBasisProperty),
                         value ? QString::number(item.BasisProperty + quint32(value->Value)) : QString());
    if (cost) {
        work.Silver = quint32(cost->Consume);
        // Perform reads these by place: Option(0) is the double level, Option(1) the discount.
        work.Options = {STRING_DoubleLevel, STRING_Discount};
        work.Actions += TAction{STRING_Strengthen};
    } else {
        work.Details += STRING_Max;
    }
    // This action is added at the highest level too, where it is the first one instead of the
    // second. Perform therefore knows it by its caption and not by its index.
    if (const quint32 rest = FCoolDown->TimingTime()) {
        const auto sevrin = SLogicsCore->SevrinData();
        constexpr qint32 kind = QuandrisSevrinData::TYPE_Smithy;
        const bool free = sevrin->GetMaxValueByType(kind) > sevrin->Type_Count_Vector.value(kind);
        work.Details += Line(STRING_Rest, TGameUtil::fomatSmallTime(rest));
        if (free) work.Details += STRING_FreeClear;
        // Gold is reckoned by the minute begun: a rest of 61 seconds gives (61 + 59) / 60 = 2, and
        // one of 60 gives 1. It costs nothing while the allowance for this kind is not used up.
        work.Actions += TAction{STRING_ClearTime, free ? 0 : (rest + SECONDS_PerGold - 1) / SECONDS_PerGold, true};
    }
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeRefined(const TEquipment& item) const {
    // An offer belongs to the piece it was asked for, so choosing another piece hides it and
    // coming back shows it again.
    const bool offered = FRefined.Get() == &item && !FOffered.Attributes.isEmpty();
    TWork work = DescribeAttributes(item, offered ? FOffered.Attributes : QList<TAppendAttributePacket>());
    // PerformRefined takes 0 as refining, 1 as accepting and 2 as refusing, so DescribeAttributes
    // must have put exactly one action before these.
    if (offered) work.Actions += {TAction{STRING_Accept}, TAction{STRING_Refuse}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeInherit(const TEquipment& item) const {
    TWork work{.Details = Line(STRING_Level, QString::number(item.UpgradingLevel)) + STRING_InheritHint};
    work.ChoicesCaption = STRING_InheritTo;
    for (TInventory* other : ItemsOf(CATEGORY_Equipment))
        if (other != &item && other->CategorySecond == item.CategorySecond) work.Choices += TPart{other};
    // With no other piece of the same kind there is no action either. Perform relies on this, as
    // it goes straight to Choice()->Item.
    if (work.Choices.isEmpty()) return work;
    work.Options = {STRING_Whole};
    work.Actions = {{STRING_Inherit}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribePunch(const TEquipment& item) {
    const auto hole = quint32(item.ExpandHoleCount);
    TWork work{.Details = Line(STRING_Holes, QString::number(item.HoleCount + hole),
                               hole < item.DigHoleNum ? QString::number(item.HoleCount + hole + 1) : QString())};
    Ptr<TDigHoleCost> cost;
    // The last matching row wins, so the order of the table matters: with rows for levels 1, 20
    // and 40 in that order, a piece of level 35 gets the one for 20.
    for (TDigHoleCost* row : AllRows<TDigHoleCost>())
        if (row->EquipQuality == item.Quality && row->EquipLv <= item.RequirementLevel) cost = row;
    // The number of holes already drilled is also the index of the next one's price: with 1
    // drilled, entry 1 is the price of the second. Past the piece's own limit or the end of the
    // price list there is nothing to drill.
    if (!cost || hole >= item.DigHoleNum || hole >= cost->CostItem_Hole.size()) {
        work.Details += STRING_Max;
        return work;
    }
    work.Needs = {
        {nullptr, ConfigValueOrNone(CONST_CONFIGVALUE::Smithy_DigHole_StoneType).ToUInt(), cost->CostItem_Hole[hole]}};
    work.Silver = cost->CostCoin_Hole[hole];
    work.Actions = {{STRING_Punch}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeEnchant(const TEquipment& item) {
    // The row must be for the next enchant level and its range of piece levels, both ends
    // included, must hold this piece's requirement.
    const auto row = FindWhere<TEnchantValue>([&](const auto& each) {
        return each.Level == item.EnchantLevel + 1 && each.MinEquipLevel <= qint32(item.RequirementLevel) &&
               each.MaxEquipLevel >= qint32(item.RequirementLevel);
    });
    TWork work{.Details = Line(STRING_EnchantLevel, QString::number(item.EnchantLevel),
                               row ? QString::number(item.EnchantLevel + 1) : QString())};
    if (!row) {
        work.Details += STRING_Max;
        return work;
    }
    work.Details += Line(STRING_Chance, u"%1%"_s.arg(row->EnchantSuccessrate));
    work.Needs = Parts(row->EnchantStones, {});
    work.Silver = quint32(row->EnchantConsume);
    work.Actions = {{STRING_Enchant}};
    return work;
}

void TProcessorSmithy::Perform(TInventory& item, qint32 action) {
    const TInventoryKey key(item);
    switch (Tab()) {
    case TAB_Strengthen: {
        if (CaptionOf(action) == STRING_ClearTime) return SNetworkCore->PacketSend(PACKETID_CS_SmithyStrengthClearTime);
        TStrengthenRequest request{key, {}};
        if (Option(0)) request.Options += TStrengthenRequest::OPTION_Double;
        if (Option(1)) request.Options += TStrengthenRequest::OPTION_Discount;
        // The reply brings the new level but not the piece, so the piece is kept here for it.
        FStrengthened = &item;
        return SNetworkCore->PacketSend(PACKETID_CS_SmithyStrengthenRequest, request);
    }
    case TAB_Refined:
        return PerformRefined(dynamic_cast<TEquipment&>(item), action);
    case TAB_Inherit:
        return SNetworkCore->PacketSend(
            PACKETID_CS_SmithyInheritRequest,
            TInheritRequest{key, *Choice()->Item,
                            Option(0) ? TInheritRequest::OPTION_Whole : TInheritRequest::OPTION_None});
    case TAB_Punch:
        return SNetworkCore->PacketSend(PACKETID_CS_SmithyPunchHole, key);
    case TAB_Enchant:
        return SNetworkCore->PacketSend(PACKETID_CS_SmithyEnchant, key);
    case TAB_MakeEquip:
        // A recipe is named by its template; the other tabs send the key of the piece itself.
        return SNetworkCore->PacketSend(PACKETID_CS_Equip_Make, item.IDTemplate);
    case TAB_Upgrade:
        return SNetworkCore->PacketSend(PACKETID_CS_TransmigrationTrial_EquipGodCast_Req, key);
    }
}

// One attribute when he has ticked just that one, else all.
void TProcessorSmithy::PerformRefined(const TEquipment& item, qint32 action) {
    if (action > 0) {
        const auto choice = action == 1 ? TRefineConfirmRequest::CHOICE_Accept : TRefineConfirmRequest::CHOICE_Refuse;
        return SNetworkCore->PacketSend(PACKETID_CS_SmithyRefinedConfirmRequest, TRefineConfirmRequest{item, choice});
    }
    // The piece is remembered and the former offer dropped before asking, so that old attributes
    // can't be shown as the answer to this request. The cast only undoes the const of the
    // parameter: Perform passed a piece that can be changed.
    FRefined = const_cast<TEquipment*>(&item);
    FOffered = {};
    // OnlyOption is negative unless exactly one attribute is ticked. Then the kind is all and the
    // place 0, since -1 would turn into 255 in a quint8; a lone tick at 2 sends KIND_One with
    // place 2.
    const qint32 place = OnlyOption();
    SNetworkCore->PacketSend(PACKETID_CS_SmithyRefinedRequest,
                             TRefineRequest{item, place < 0 ? TRefineRequest::KIND_All : TRefineRequest::KIND_One,
                                            quint8(std::max(place, 0))});
}

// ---- the answers

void TProcessorSmithy::PerformPacket_SC_SmithyStrengthenResponse(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reads follow the packet's layout, the level in 16 bits and then the rest in 32, so they
    // can't change places.
    const auto level = packet.Read<quint16>();
    FCoolDown->SetTimingTime(packet.Read<quint32>());
    if (FStrengthened) FStrengthened->UpgradingLevel = level;
    EffectGenerateText(FORMAT_Strengthened.Arg(level));
}

void TProcessorSmithy::PerformPacket_SC_SmithyRefinedResponse(TPacket& packet) {
    // Only the offer is stored. DescribeRefined shows it beside the present attributes and adds
    // the two answers.
    if (Succeeded(packet)) FOffered = packet.Read<TRefinedAttributes>();
}

void TProcessorSmithy::PerformPacket_SC_SmithyRefinedConfirmResponse(TPacket& packet) {
    // Accepting and refusing both end the offer, which also takes their two actions away.
    if (Succeeded(packet)) FOffered = {};
}

void TProcessorSmithy::PerformPacket_SC_SmithyStrengthClearTime(TPacket& packet) {
    if (Succeeded(packet)) FCoolDown->SetTimingTime(0);
}

void TProcessorSmithy::PerformPacket_SC_Done(TPacket& packet) {
    if (Succeeded(packet)) EffectGenerateText(STRING_Done);
}

// Both know a second result that is no error: luck was against it.
void TProcessorSmithy::PerformPacket_SC_SmithyEnchant(TPacket& packet) {
    // The result is read here and not through Succeeded, because 1 must not be shown as an error:
    // 0 says done, 1 says unlucky, 2 and above show the text of the code.
    const auto result = packet.Read<quint32>();
    if (result > RESULT_Unlucky) return EffectGenerateTextByErrorCode(result);
    EffectGenerateText(result == RESULT_Unlucky ? STRING_Unlucky : STRING_Done);
}

void TProcessorSmithy::PerformPacket_SC_Equip_Make(TPacket& packet) { PerformPacket_SC_SmithyEnchant(packet); }

// The trial of transmigration gets the same answer.
void TProcessorSmithy::PerformPacket_SC_EquipGodCast(TPacket& packet) {
    // A hidden smithy leaves the packet alone, so that its message doesn't appear over the other
    // window that asked.
    if (Visible()) PerformPacket_SC_Done(packet);
}
