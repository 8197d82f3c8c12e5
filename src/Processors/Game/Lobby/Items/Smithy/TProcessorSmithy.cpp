/*
 * Runs the smithy, where equipment is strengthened, refined, punched, enchanted, cast or made from
 * recipes, and where one piece can inherit the level of another. The current tab decides the path:
 * Items lists the candidates, Describe works out texts, costs and buttons, and Perform sends the
 * request for the pressed one. Describe and Perform must agree on the tabs, the order of the
 * options and the WORK_ values. Two things outlive a single action: FCoolDown, the rest after
 * strengthening, and FRefined with FOffered, a refining result that waits for the player to accept
 * or refuse.
 */
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Shops/GodEquip/TProcessorGodEquip.h"
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TransmigrationTrialPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SMITHY.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_SMITHY;

namespace {
constexpr quint32 RESOURCESID_SMITHY = 0x0700002D;
constexpr quint32 TUTORIAL_Open = 800, TUTORIAL_Close = 803;
// Positions in the options that DescribeStrengthen lists; Option reads the ticks by these numbers,
// so the discount must stay first.
enum { TICK_Discount, TICK_Double };
// Carried in an action's Does and handed to Perform, which needs them where one tab has several
// buttons.
enum { WORK_Plain, WORK_ClearTime, WORK_Accept, WORK_Refuse };

// Takes the first match in table order, or null when no row fits.
template <class T, class F> Ptr<T> FindWhere(F&& matches) {
    for (T* row : AllRows<T>())
        if (matches(*row)) return row;
    return nullptr;
}

// The level is the one to be reached: going from 5 to 6 takes the row for 6 in the piece's
// quality. Null means that the table has no such step.
Ptr<TBuildConsume> CostOf(const TEquipment& item, quint32 level) {
    return FindWhere<TBuildConsume>(
        [&](const auto& row) { return quint32(row.BuildLevel) == level && row.Quality == item.Quality; });
}
} // namespace

void TProcessorSmithy::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_SMITHY, u"MC_Smithy"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Smithy);
    // DescribeStrengthen and ClearTime use the timer directly, so it has to exist before either
    // runs.
    FCoolDown = Create<TTimeCoolDown>();
    FCoolDown->Coerce(CONST_COMMON::TIME_COOLDOWN_Strengthen);
    // The character's list gets the same timer, so the rest can be reached from outside this
    // window.
    SLogicsCore->Character()->TimeCoolDowns.Add(FCoolDown);
}

void TProcessorSmithy::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    // ClearTime's own callback sets the timer to zero as well; doing it twice changes nothing.
    FQuestions.Hear(Smithy::ClearTime, [this] { FCoolDown->SetTimingTime(0); });
    FQuestions.Hear(Smithy::Make, [this](quint32 result) { TellLuck(result); }); // another window has asked
}

void TProcessorSmithy::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    skin.Button<&TProcessorSmithy::ButtonOnClose>(u"BTN_Close"_s);
    skin.Button<&TProcessorSmithy::ButtonOnGodEquip>(u"BTN_GodEquip"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Smithy);
    TimelineClip* const privilege = skin.Clip(u"MC_Privilege"_s);
    privilege->On<&TProcessorSmithy::PrivilegeOnOver>(Pointer::RollOver, this);
    privilege->On<&TProcessorSmithy::ProcessorTipOnOut>(Pointer::RollOut, this);
}

void TProcessorSmithy::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    PopTipsNotifyCheck(CONST_POPTIPS::POPTIP_Goto_Strengthen);
    TutorialNextStep(TUTORIAL_Open);
    const quint32 tab = arguments.BytesAvailable() ? arguments.Read<quint32>() : 0;
    // Without an argument the tab is 0. The comparison is unsigned, so a negative number from a
    // caller turns huge and, like other unknown tabs, falls back to strengthening.
    SetTab(tab < TAB_Count ? qint32(tab) : TAB_Strengthen);
}

// Both requests serve the strengthening tab: one is about the rest that is left, the other about
// the privilege that can clear it for free.
void TProcessorSmithy::AskServer() {
    UpdateCDTime();
    SLogicsCore->SevrinData()->C_S_Privilege(QuandrisSevrinData::TYPE_Smithy);
}

void TProcessorSmithy::ButtonOnGodEquip() { Open<TProcessorGodEquip>(); }
// Only moves the tutorial on; it does not close the window itself.
void TProcessorSmithy::ButtonOnClose() { TutorialNextStep(TUTORIAL_Close); }

void TProcessorSmithy::UpdateCDTime() {
    SNetworkCore->PacketSend(PACKETID_CS_SmithyRequestColdTime, quint16(1),
                             quint8(CONST_CHARACTER::BASEINFOINDEX_StrengthenCD));
}

bool TProcessorSmithy::ClearsForFree() const {
    constexpr qint32 kind = QuandrisSevrinData::TYPE_Smithy;
    const auto privilege = SLogicsCore->SevrinData();
    // With 3 allowed and 2 used, one is left; with 3 used, or no allowance, clearing costs gold.
    return privilege->GetMaxValueByType(kind) > privilege->Type_Count_Vector.value(kind);
}

void TProcessorSmithy::PrivilegeOnOver() {
    constexpr qint32 kind = QuandrisSevrinData::TYPE_Smithy;
    const auto privilege = SLogicsCore->SevrinData();
    const qint32 all = privilege->GetMaxValueByType(kind);
    THint hint;
    // An allowance of 0 gets its own text. Otherwise the hint gives what is left of the whole, 1
    // of 3 after two uses, and stops at 0 should the count exceed the allowance.
    hint.SetCaption(all == 0 ? QString(STRING_NoPrivilege)
                             : FORMAT_Privilege.Arg(std::max(0, all - privilege->Type_Count_Vector.value(kind)), all));
    ProcessorTipOnOver(hint);
}

// ---- the tabs

QStringList TProcessorSmithy::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

QList<TInventory*> TProcessorSmithy::Items() {
    if (Tab() == TAB_MakeEquip) return Recipes();
    QList<TInventory*> items = ItemsOf(CATEGORY_Equipment);
    // Casting is for epic pieces. Those with IsEpic 0 are left to TProcessorEquipAdvanced, and
    // pieces without a row have no upgrade.
    if (Tab() == TAB_Upgrade)
        items.removeIf([](const TInventory* item) {
            const auto row = FindRow<TEquipUpgrade>(item->IDTemplate);
            return !row || row->IsEpic == 0;
        });
    return items;
}

TProcessorWorkbench::TWork TProcessorSmithy::Describe(TInventory& item) {
    // These two tabs work on a plain TInventory and must return before the cast, which throws for
    // an item that is not a TEquipment.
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

// A double step needs the tick and a row two levels up. With rows up to 10, a piece at 8 can go to
// 10, while at 9 the tick is ignored.
bool TProcessorSmithy::Twice(const TEquipment& item) const {
    return Option(TICK_Double) && CostOf(item, item.UpgradingLevel + 2);
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeStrengthen(const TEquipment& item) const {
    const bool twice = Twice(item);
    const quint32 next = item.UpgradingLevel + (twice ? 2 : 1);
    const auto cost = CostOf(item, item.UpgradingLevel + 1);
    // The row holds the whole bonus of its level, not the gain over the last one, so it is added
    // to the bare property: with a base of 100, a present bonus of 20 and a row value of 30, the
    // line goes from 120 to 130.
    const auto value = FindWhere<TBuildValue>([&](const auto& row) {
        return quint32(row.BuildLevel) == next && quint32(row.Quality) == item.Quality &&
               quint32(row.EquipType) == item.CategorySecond;
    });
    TWork work{.Details =
                   Line(STRING_Level, QString::number(item.UpgradingLevel), cost ? QString::number(next) : u""_s)};
    work.Details += Line(STRING_COMMON::GetBaseAttributeNameByType(qint32(item.BasisPropertyCategory)),
                         QString::number(item.BasisProperty + item.UpgradingBasisProperty),
                         value ? QString::number(item.BasisProperty + quint32(value->Value)) : QString());
    work.LevelMost = Highest(&TBuildConsume::BuildLevel, [&](const auto& row) { return row.Quality == item.Quality; });
    const quint32 rest = FCoolDown->TimingTime();
    TAction strengthen{.Caption = STRING_Strengthen, .Rests = !cost || rest > 0};
    if (cost) {
        // CostOf(item, next) is not null here, since Twice has found that very row.
        work.Silver = quint32(cost->Consume + (twice ? CostOf(item, next)->Consume : 0));
        if (Option(TICK_Discount)) {
            // The discount covers both steps and rounds down: 1000 and 1205 silver make 2205, of
            // which 661 are saved and 1544 remain, for 5 gold.
            const quint32 saved = work.Silver * CONST_SMITHY::PERCENT_Discount / 100;
            work.Silver -= saved;
            strengthen.Gold = CONST_SMITHY::GOLD_Discount;
            strengthen.Question = TUtilityString::Format(ConsumerConfirm_Smithy_Discount, strengthen.Gold, saved);
        }
        // Comes after the discount, so the question quotes the reduced silver; it is put in front
        // of the discount's own question.
        if (twice)
            strengthen.Question.prepend(TUtilityString::Format(ConsumerConfirm_Smithy_DoubleLevelup, work.Silver) +
                                        u'\n');
        work.Options = {FORMAT_Discount.Arg(CONST_SMITHY::PERCENT_Discount, CONST_SMITHY::GOLD_Discount)};
        // The same test as in Twice, so the tick is offered only where it can take effect.
        if (CostOf(item, item.UpgradingLevel + 2)) work.Options += STRING_DoubleLevel;
    } else {
        work.Details += STRING_Max + u"\n"_s;
    }
    work.Actions += strengthen;
    if (rest > 0) {
        work.Details += Line(STRING_Rest, TGameUtil::fomatSmallTime(rest));
        TAction clear{.Caption = STRING_ClearTime, .Free = true, .Does = WORK_ClearTime};
        if (!ClearsForFree()) {
            // Every begun minute counts: 61 seconds give (61 + 59) / 60 = 2 gold, 60 seconds give
            // 1.
            clear.Gold = (rest + CONST_SMITHY::SECONDS_PerGold - 1) / CONST_SMITHY::SECONDS_PerGold;
            clear.Question = TUtilityString::Format(ConsumerConfirm_Smithy_ClearCD, clear.Gold);
        }
        work.Details += clear.Gold ? Line(STRING_ClearTime, FORMAT_InGold.Arg(clear.Gold)) : QString(STRING_FreeClear);
        work.Actions += clear;
    }
    return work;
}

// One attribute when he has ticked just that one, else all.
TProcessorWorkbench::TWork TProcessorSmithy::DescribeRefined(const TEquipment& item) const {
    // An offer counts just for the piece it was made for, and Confirm empties it once it is
    // settled.
    const bool offered = FRefined.Get() == &item && !FOffered.Attributes.isEmpty();
    TWork work = DescribeAttributes(item, offered ? FOffered.Attributes : QList<TAppendAttributePacket>());
    if (work.Actions.isEmpty()) return work;
    work.Details += STRING_RefineHint;
    // Place 0 is a valid single tick, so the test is for a negative number and not for zero.
    const bool one = OnlyOption() >= 0;
    TAction& refine = work.Actions[0];
    refine.Gold = one ? CONST_SMITHY::GOLD_RefineOne : CONST_SMITHY::GOLD_RefineAll;
    refine.Question = TUtilityString::Format(
        one ? ConsumerConfirm_Smithy_Succinct : ConsumerConfirm_Smithy_Succinct_All, refine.Gold);
    // The two extra buttons appear only while an offer waits for an answer.
    if (offered)
        work.Actions += {TAction{.Caption = STRING_Accept, .Free = true, .Does = WORK_Accept},
                         TAction{.Caption = STRING_Refuse, .Free = true, .Does = WORK_Refuse}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeInherit(const TEquipment& item) const {
    TWork work{.Details = Line(STRING_Level, QString::number(item.UpgradingLevel)) + STRING_InheritHint};
    work.ChoicesCaption = STRING_InheritTo;
    // A level can pass only to another piece of the same CategorySecond.
    for (TInventory* other : ItemsOf(CATEGORY_Equipment))
        if (other != &item && other->CategorySecond == item.CategorySecond) work.Choices += TPart{other};
    // Perform reads Choice() directly, so the action must not appear without a choice.
    if (work.Choices.isEmpty()) return work;
    work.Options = {FORMAT_Whole.Arg(CONST_SMITHY::GOLD_Inherit)};
    // A piece at level 0 has nothing to hand on, so its button rests.
    work.Actions = {{.Caption = STRING_Inherit,
                     .Gold = Option(0) ? CONST_SMITHY::GOLD_Inherit : 0,
                     .Rests = item.UpgradingLevel == 0}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribePunch(const TEquipment& item) {
    if (const QString locked = Locked(CONST_CONFIGVALUE::Smithy_DigHole_OpenLevel); !locked.isEmpty())
        return {.Details = locked};
    const auto hole = quint32(item.ExpandHoleCount);
    // Punched holes are counted in ExpandHoleCount, up to DigHoleNum, on top of HoleCount: with a
    // HoleCount of 2, one punched and a limit of 3, the line goes from 3 to 4.
    TWork work{.Details = Line(STRING_Holes, QString::number(item.HoleCount + hole),
                               hole < item.DigHoleNum ? QString::number(item.HoleCount + hole + 1) : QString())};
    Ptr<TDigHoleCost> cost;
    // The last fitting row wins, so the order of the table matters: with rows for levels 1, 30 and
    // 60 in that order, a piece of level 45 takes the one for 30.
    for (TDigHoleCost* row : AllRows<TDigHoleCost>())
        if (row->EquipQuality == item.Quality && row->EquipLv <= item.RequirementLevel) cost = row;
    if (!cost || hole >= item.DigHoleNum || hole >= cost->CostItem_Hole.size()) {
        work.Details += STRING_Max;
        return work;
    }
    // The number of punched holes is the index of the next one's price: with one punched, entry 1
    // is for the second.
    work.Needs = {{nullptr, Configured(CONST_CONFIGVALUE::Smithy_DigHole_StoneType), cost->CostItem_Hole[hole]}};
    work.Silver = cost->CostCoin_Hole[hole];
    work.Actions = {{STRING_Punch}};
    return work;
}

TProcessorWorkbench::TWork TProcessorSmithy::DescribeEnchant(const TEquipment& item) {
    if (const QString locked = Locked(CONST_CONFIGVALUE::Smithy_Enchant_OpenLevel); !locked.isEmpty())
        return {.Details = locked};
    // The row is for the next enchant level, and both ends of its range of equipment levels count.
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

void TProcessorSmithy::Perform(TInventory& item, qint32 does) {
    const TInventoryKey key(item);
    // Shared by the requests whose success brings no data. It holds the piece, as the selection
    // may change before it is called.
    const auto done = [this, held = Held<TInventory>(&item)] {
        Worked(*held);
        EffectGenerateText(STRING_Done);
    };
    switch (Tab()) {
    case TAB_Strengthen:
        return does == WORK_ClearTime ? ClearTime() : Strengthen(dynamic_cast<TEquipment&>(item));
    case TAB_Refined:
        if (does == WORK_Plain) return Refine(dynamic_cast<TEquipment&>(item));
        return Confirm(dynamic_cast<TEquipment&>(item), does == WORK_Accept ? TRefineConfirmRequest::CHOICE_Accept
                                                                            : TRefineConfirmRequest::CHOICE_Refuse);
    case TAB_Inherit:
        // The target is captured when the request is made, not looked up when the answer comes.
        return Request(Smithy::Inherit,
                       {key, *Choice()->Item, Option(0) ? TInheritRequest::OPTION_Whole : TInheritRequest::OPTION_None},
                       [=, this, other = Held<TInventory>(Choice()->Item)] {
                           // Inheriting concerns two pieces, so both go through Worked.
                           done();
                           Worked(*other);
                       });
    case TAB_Punch:
        return Request(Smithy::Punch, key, done);
    case TAB_Enchant:
        // The piece goes through Worked only on 0; bad luck and errors are just told.
        return Request(Smithy::Enchant, key, [=, this](quint32 result) { result == 0 ? done() : TellLuck(result); });
    case TAB_MakeEquip:
        return Request(Smithy::Make, item.IDTemplate, [this](quint32 result) { TellLuck(result); });
    case TAB_Upgrade:
        return Request(TransmigrationTrial::Cast, key, done);
    }
}

void TProcessorSmithy::Strengthen(TEquipment& item) {
    TStrengthenRequest request{item, {}};
    // Asks Twice instead of the bare tick, so the request follows the same rule as the cost in
    // DescribeStrengthen.
    if (Twice(item)) request.Options += TStrengthenRequest::OPTION_Double;
    if (Option(TICK_Discount)) request.Options += TStrengthenRequest::OPTION_Discount;
    Request(Smithy::Strengthen, request, [this, piece = Held<TInventory>(&item)](const TStrengthened& done) {
        // Rest and level are taken from the answer, not worked out here, and are stored before
        // Worked runs, so it finds the new values.
        FCoolDown->SetTimingTime(done.Rest);
        piece->UpgradingLevel = done.Level;
        Worked(*piece);
        EffectGenerateText(FORMAT_Strengthened.Arg(done.Level));
    });
}

void TProcessorSmithy::ClearTime() {
    if (FCoolDown->TimingTime() == 0) return; // it is over by itself
    Request(Smithy::ClearTime, {}, [this] {
        FCoolDown->SetTimingTime(0);
        // The privilege is asked for again, because ClearsForFree relies on its count for the next
        // clearing.
        SLogicsCore->SevrinData()->C_S_Privilege(QuandrisSevrinData::TYPE_Smithy);
    });
}

void TProcessorSmithy::Refine(TEquipment& item) {
    // Without a single tick the place is negative, which means all attributes and is sent as place
    // 0.
    const qint32 place = OnlyOption();
    Request(Smithy::Refine,
            {item, place < 0 ? TRefineRequest::KIND_All : TRefineRequest::KIND_One, quint8(std::max(place, 0))},
            [this, piece = Held<TInventory>(&item)](const TRefinedAttributes& offered) {
                // The piece itself stays as it is; a new offer replaces the last one.
                FRefined = piece;
                FOffered = offered;
            });
}

void TProcessorSmithy::Confirm(const TEquipment& item, quint16 choice) {
    Request(Smithy::Confirm, {item, choice}, [=, this](const TRefineConfirmed&) {
        if (choice == TRefineConfirmRequest::CHOICE_Accept && FRefined) Worked(*FRefined);
        // The empty list is what marks the offer as settled; FRefined may go on naming the piece.
        FOffered = {};
    });
}

// There is a result that is no error: luck was against it.
void TProcessorSmithy::TellLuck(quint32 result) {
    // Results above 1 are error codes, which leaves 1 for bad luck and 0 for success.
    if (result > Smithy::RESULT_Unlucky) return EffectGenerateTextByErrorCode(result);
    EffectGenerateText(result == Smithy::RESULT_Unlucky ? STRING_Unlucky : STRING_Done);
}
