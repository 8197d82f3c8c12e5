/*
 * Runs the workbench for talismans. For the item picked, the open tab decides which TWork is
 * described (details, choices, needs and actions), and Perform later sends the request that
 * belongs to that same tab. Costs, limits and results are looked up in the database tables. A
 * click changes no talisman here: it sends a request, and the reply handlers just raise a message.
 */
#include "Processors/Game/Lobby/Talisman/TProcessorTalisman.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Processors/Game/Lobby/Talisman/TalismanPackets.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_TALISMAN.h"

using namespace CONST_INVENTORY;
using namespace CONST_NETWORK;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_TALISMAN;

namespace {
constexpr quint32 RESOURCESID_Swf_Talisman = 0x0700000C;
constexpr quint32 TUTORIAL_Open = 1101, TUTORIAL_Close = 1102;
constexpr quint32 DUST_Combined = 10; // becomes one talisman
// Positions in the list of actions that DescribeResolve builds. Perform compares its action with
// them, so both must keep the same order.
enum { ACTION_Resolve, ACTION_Combine };

// Scans table T for the row with this talisman's template at exactly this level. Null means that
// there is no such step: the callers take it as the highest level reached, or as nothing to add.
template <class T> Ptr<T> Step(const TInventory& talisman, quint32 level) {
    for (T* row : AllRows<T>())
        if (row->Itemid == talisman.IDTemplate && row->Level == level) return row;
    return nullptr;
}

// The material that serves for this.
quint32 Material(quint32 categorySecond) {
    // The first material of that second category is taken; 0 means that the table has none.
    for (const TArticle* row : AllRows<TArticle>())
        if (quint32(row->MinorType) == categorySecond && quint32(row->MajorType) == CATEGORY_Material)
            return quint32(row->Identifier());
    return 0;
}
} // namespace

void TProcessorTalisman::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_Swf_Talisman, u"MC_Talisman"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Talisman);
}

void TProcessorTalisman::PacketRegisterRoutines() {
    TProcessorWorkbench::PacketRegisterRoutines();
    using T = TProcessorTalisman;
    FPacketRoutines.Register<&T::PerformPacket_SC_TalismanUpgradeResponse>(PACKETID_SC_TalismanUpgradeResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TalismanTransitionResponse>(PACKETID_SC_TalismanTransitionResponse,
                                                                              this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TalismanLevelUpResponse>(PACKETID_SC_TalismanLevelUpResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TalismanResolveResponse>(PACKETID_SC_TalismanResolveResponse, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_TalismanCombinResponse>(PACKETID_SC_TalismanCombinResponse, this);
}

void TProcessorTalisman::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    skin.Button<&TProcessorTalisman::ButtonOnLost>(u"BTN_Lost"_s);
    skin.Button<&TProcessorTalisman::ButtonOnKillHeros>(u"BTN_KillHeros"_s);
}

void TProcessorTalisman::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    AskForAttributes();
    // Each mounting goes back to the wear tab, whichever was open before.
    SetTab(TAB_Equip);
    TutorialNextStep(TUTORIAL_Open);
}

void TProcessorTalisman::Unmount() {
    TProcessorWorkbench::Unmount();
    TutorialNextStep(TUTORIAL_Close);
}

// Does nothing as long as no handler has been set.
void TProcessorTalisman::AskForAttributes() const { Call(OnUpdateHerosBaseAttributeReq); }

// ---- the tabs

QStringList TProcessorTalisman::Tabs() const { return {STRINGS_Tabs.begin(), STRINGS_Tabs.end()}; }

// The default branch serves TAB_Equip as well as a number outside the list. Perform differs here:
// it names TAB_Equip and does nothing for an unknown tab.
TProcessorWorkbench::TWork TProcessorTalisman::Describe(TInventory& item) {
    switch (Tab()) {
    case TAB_Upgrade:
        // The level and the basis property are read as those of a TEquipment. The cast is by
        // reference, so an item of another type would throw instead of giving null.
        return DescribeUpgrade(dynamic_cast<TEquipment&>(item));
    case TAB_Transition:
        return DescribeTransition(item);
    case TAB_LevelUp:
        return DescribeLevelUp(item);
    case TAB_Resolve:
        return DescribeResolve(item);
    default:
        return DescribeWear(item);
    }
}

TProcessorWorkbench::TWork TProcessorTalisman::DescribeUpgrade(const TEquipment& talisman) {
    const quint32 level = talisman.UpgradingLevel;
    // AddValue is the whole bonus at a level, not the gain of one step, as both figures start from
    // the same basis. With a basis of 100, 20 at level 2 and 35 at level 3, the power line shows
    // 120 and 135. A level without a row adds 0.
    const auto next = Step<TTreasureUpgrade>(talisman, level + 1), now = Step<TTreasureUpgrade>(talisman, level);
    const quint32 power = talisman.BasisProperty;
    TWork work{.Details = Line(STRING_Level, QString::number(level), next ? QString::number(level + 1) : QString()) +
                          Line(STRING_Power, QString::number(power + (now ? now->AddValue : 0)),
                               next ? QString::number(power + next->AddValue) : QString())};
    // Without a row for the next level there are no needs and no actions, so there is nothing to
    // pay or press.
    if (!next) {
        work.Details += STRING_Max;
        return work;
    }
    // Both the material and the gold are read from the row of the level to be reached, not from
    // that of the present one.
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureUpgrade), next->CostItemCount}};
    work.Actions = {{STRING_Upgrade, next->CostGold}};
    return work;
}

// Into any other of its quality.
TProcessorWorkbench::TWork TProcessorTalisman::DescribeTransition(const TInventory& talisman) {
    TWork work{.Details = STRING_TransitionHint};
    work.ChoicesCaption = STRING_Becomes;
    // The talisman's own template is left out, so it can't be turned into itself.
    for (const TArticle* row : AllRows<TArticle>())
        if (quint32(row->MajorType) == CATEGORY_Treasure && quint32(row->Quality) == talisman.Quality &&
            quint32(row->Identifier()) != talisman.IDTemplate)
            work.Choices += TPart{nullptr, quint32(row->Identifier()), 1};
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureTransform), 1}};
    // Perform reads Choice() for this tab, so the action is offered just when there is something
    // to choose.
    if (!work.Choices.isEmpty()) work.Actions = {{STRING_Transition}};
    return work;
}

TProcessorWorkbench::TWork TProcessorTalisman::DescribeLevelUp(const TInventory& talisman) {
    // The first row for the template decides. What it becomes is shown early, but the action waits
    // for the level: if the row asks for 10, a talisman at 9 shows the result without a button,
    // and one at 10 can go on.
    for (const TTreasureLevelup* row : AllRows<TTreasureLevelup>()) {
        if (row->Itemid != talisman.IDTemplate) continue;
        TWork work{.Details = FORMAT_LevelUp.Arg(row->Level)};
        work.ChoicesCaption = STRING_Becomes;
        work.Choices = {{nullptr, row->UpItem, 1}};
        if (talisman.UpgradingLevel >= row->Level) work.Actions = {{STRING_LevelUp, row->NeedGold}};
        return work;
    }
    // A template without a row has no further form.
    return {.Details = STRING_Max};
}

// What is dissolved leaves dust, of which new ones are made.
TProcessorWorkbench::TWork TProcessorTalisman::DescribeResolve(const TInventory& talisman) {
    // A talisman that was not upgraded has level 0, yet the yield is looked up from level 1 on, so
    // 0 and 1 give the same dust. With no row the text says 0.
    const auto step = Step<TTreasureUpgrade>(talisman, std::max(talisman.UpgradingLevel, 1u));
    TWork work{.Details = FORMAT_Resolve.Arg(step ? step->Decomposition : 0)};
    work.ChoicesCaption = STRING_CombineHint;
    // Offers the templates that can themselves level up. One that appears in the table just as a
    // result, in UpItem, can't be made from dust.
    for (const TTreasureLevelup* row : AllRows<TTreasureLevelup>()) work.Choices += TPart{nullptr, row->Itemid, 1};
    // This dust is the price of combining; resolving is marked Free below.
    work.Needs = {{nullptr, Material(CATEGORYSECOND_TreasureUpgrade), DUST_Combined}};
    work.Actions = {{.Caption = STRING_Resolve, .Free = true}, {STRING_Combine}};
    return work;
}

void TProcessorTalisman::Perform(TInventory& item, qint32 action) {
    // Names the talisman in the requests below, alone or as the base of a larger struct. Combining
    // doesn't use it, since it makes a new talisman: it sends just the chosen template.
    const TInventoryKey key(item);
    switch (Tab()) {
    case TAB_Equip:
        return PerformWear(item);
    case TAB_Upgrade:
        return SNetworkCore->PacketSend(PACKETID_CS_TalismanUpgradeRequest, TTalismanUpgradeRequest{key});
    case TAB_Transition:
        return SNetworkCore->PacketSend(PACKETID_CS_TalismanTransitionRequest,
                                        TTalismanTransitionRequest{key, Choice()->IDTemplate});
    case TAB_LevelUp:
        return SNetworkCore->PacketSend(PACKETID_CS_TalismanLevelUpRequest, key);
    case TAB_Resolve:
        if (action == ACTION_Resolve) return SNetworkCore->PacketSend(PACKETID_CS_TalismanResolveRequest, key);
        // Any action but ACTION_Resolve ends up here.
        return SNetworkCore->PacketSend(PACKETID_CS_TalismanCombinRequest, Choice()->IDTemplate);
    }
}

// ---- the answers. What has become of the talisman comes with the bag's own messages

void TProcessorTalisman::Changed(TPacket& packet, quint32 text) {
    // The result is a single byte: 0 shows the text with the given number, anything else is shown
    // as an error code and the text is dropped.
    const auto result = packet.Read<quint8>();
    if (result) EffectGenerateTextByErrorCode(result);
    else EffectGenerateText(TUtilityString::GetText(qint32(text)));
}

void TProcessorTalisman::PerformPacket_SC_TalismanUpgradeResponse(TPacket& packet) {
    Changed(packet, TALISMAN_STRING_01);
    // Asked after a refusal too, as Changed doesn't tell its caller how it went.
    AskForAttributes();
}
void TProcessorTalisman::PerformPacket_SC_TalismanTransitionResponse(TPacket& packet) {
    Changed(packet, TALISMAN_STRING_02);
}
void TProcessorTalisman::PerformPacket_SC_TalismanLevelUpResponse(TPacket& packet) {
    Changed(packet, TALISMAN_STRING_03);
}
void TProcessorTalisman::PerformPacket_SC_TalismanResolveResponse(TPacket& packet) {
    // Here the text is a fixed string, shown on success, and not a numbered one as in Changed.
    if (Succeeded(packet)) EffectGenerateText(STRING_RESOLVEOK);
}
void TProcessorTalisman::PerformPacket_SC_TalismanCombinResponse(TPacket& packet) {
    if (Succeeded(packet)) EffectGenerateText(STRING_COMBINOK);
}
