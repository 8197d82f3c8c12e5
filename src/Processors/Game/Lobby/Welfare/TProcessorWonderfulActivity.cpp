#include "Processors/Game/Lobby/Welfare/TProcessorWonderfulActivity.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Welfare/WelfarePackets.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_ACTIVITY_MODE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 RESOURCESID_Swf_ActivityInner = 0x07000000 + CONST_MODULES::MODULE_ActivityInner;
constexpr double LIST_Height = 250;

// The activities of this window, in the order of their tabs, and where each is worked on.
constexpr struct {
    quint32 Activity, Position, Type;
} Pages[] = {
    {Activity_LevelRanking, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_PowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_AreanRanking, POSITION_Activity, TYPE_Activity_Arena},
    {Activity_PurpleHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_GoldHeros, POSITION_Additional, TYPE_Additional_Tavern},
    {Activity_CampPass, POSITION_Map, TYPE_Map_EnterWorldMap},
    {Activity_KillHeroPass, POSITION_Activity, TYPE_Activity_KillHeros},
    {Activity_MilitaryLv, POSITION_Avatar, TYPE_Avatar_Military},
    {Activity_TalismanLv, POSITION_Function, TYPE_Function_Treasure},
    {Activity_JadeCombin, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_SHeroLv, POSITION_Activity, TYPE_Activity_DizozHero},
    {Activity_Inventorie, POSITION_Additional, TYPE_Additional_MakeEquip},
    {Activity_JadeCombinHF, POSITION_Additional, TYPE_Additional_Jade},
    {Activity_PetRankHF, POSITION_Function, TYPE_Function_SummonPet},
    {Activity_HFPowerRanking, POSITION_Function, TYPE_Function_Heros},
    {Activity_RewardPsychicBeast, POSITION_Function, TYPE_Function_TongLing},
};

bool IsClaimable(const TActivityAtoms& group) {
    for (qint32 i = 0; i < group.Count(); ++i)
        if (group.GetActivityAtomByIndex(i)->ActiveStatus > 0) return true;
    return false;
}
} // namespace

void TProcessorWonderfulActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_ActivityInner);
    SetLooks(RESOURCESID_Swf_ActivityInner, u"MC_ActivityInner"_s);
}

void TProcessorWonderfulActivity::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorWonderfulActivity::PerformPacket_PowerRankRet>(
        PACKETID_SC_Activity_PowerRankRet, this);
    FPacketRoutines.Register<&TProcessorWonderfulActivity::PerformPacket_RechageRankRet>(
        PACKETID_SC_Activity_RechageRankRet, this);
}

void TProcessorWonderfulActivity::SkinDispatch(const Skin& skin) {
    using T = TProcessorWonderfulActivity;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < CAPACITY_Tabs; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Description"_s, FDescription);
    skin.Text(u"TF_Ranking"_s, FRanking);
    FStages = Create<TUIActivityStages>(this, skin.Clip(u"mc_list"_s), LIST_Height);
    FStages->OnReceiveAwards = Bind<&T::OnReceiveAwards>(this);
    FStages->OnItemOver = Bind<&TProcessorWonderfulActivity::UIComponentsHintOnOver>(this);
    FStages->OnItemOut = Bind<&TProcessorWonderfulActivity::UIComponentsHintOnOut>(this);
    skin.Button<&T::ButtonOnLeft>(u"Btn_Left"_s, FLeft);
    skin.Button<&T::ButtonOnRight>(u"Btn_Right"_s, FRight);
    skin.Button<&T::ButtonOnGoto>(u"Btn_Goto"_s, FGoto);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWonderfulActivity::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FFirst = 0;
    FSelected = 0;
    UpdateTabs();
}

void TProcessorWonderfulActivity::Unmount() {
    TProcessorLobbyWindows::Unmount();
    if (FTab) FTab->StopGlow();
    CheckIcon();
}

std::vector<TActivityAtoms*> TProcessorWonderfulActivity::ShownGroups() {
    std::vector<TActivityAtoms*> shown;
    for (const auto& page : Pages)
        if (const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(page.Activity);
            group && group->IsOn())
            shown.push_back(group.Get());
    return shown;
}

void TProcessorWonderfulActivity::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (!SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_ACTIVE_Inner_Ret)) return;
    CheckIcon();
    if (FClip && Visible()) UpdateTabs();
}

void TProcessorWonderfulActivity::CheckIcon() {
    const auto modes = SLogicsCore->ActivityModes();
    const bool claimable = std::ranges::any_of(Pages, [&](const auto& page) {
        const auto group = modes->GetActivityAtomsByIdentifier(page.Activity);
        return group && IsClaimable(*group);
    });
    ProcessorOnCheckIconStatus(POSITION_ActiveList, TYPE_ActiveList_Wonderful, claimable);
}

void TProcessorWonderfulActivity::Turn(qint32 tabs) {
    const auto count = qint32(ShownGroups().size());
    FFirst = std::clamp(FFirst + tabs, 0, std::max(count - 1, 0));
    UpdateTabs();
}

void TProcessorWonderfulActivity::UpdateTabs() {
    const auto shown = ShownGroups();
    const auto count = qint32(shown.size());
    bool selected = false;
    for (qint32 i = 0; i < CAPACITY_Tabs; ++i) {
        const bool there = FFirst + i < count;
        if (!there) {
            FTab->SetTabHideByIndex(i);
            FTab->StopTabShowGlowByIndex(i);
            continue;
        }
        const TActivityAtoms& group = *shown[size_t(FFirst + i)];
        FTab->SetTabShowByIndex(i);
        FTab->SetTabCaptionByIndex(group.LeftCaption, i);
        if (IsClaimable(group)) FTab->StartTabShowGlowByIndex(i);
        else FTab->StopTabShowGlowByIndex(i);
        if (group.Identifier() != FSelected) continue;
        FTab->SetTabIndex(i);
        selected = true;
    }
    FLeft->SetVisible(FFirst > 0);
    FRight->SetVisible(FFirst < count - CAPACITY_Tabs);
    if (selected || count == 0) UpdatePage();
    else FTab->SwithTagManual(0);
}

void TProcessorWonderfulActivity::TabOnSwitch(qint32 index) {
    const auto shown = ShownGroups();
    if (FFirst + index >= qint32(shown.size())) return;
    FSelected = shown[size_t(FFirst + index)]->Identifier();
    UpdatePage();
}

void TProcessorWonderfulActivity::UpdatePage() {
    const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(FSelected);
    const auto row = FindRow<TActivity>(FSelected);
    FTitle->SetText(row ? row->Name : QString());
    FDescription->SetText(row ? row->Desc : QString());
    FRanking->SetText(FRankings.value(FSelected));
    FGoto->SetVisible(bool(group));
    FStages->Show(group.Get());
}

void TProcessorWonderfulActivity::ButtonOnGoto() {
    const auto* page = std::ranges::find(Pages, FSelected, [](const auto& each) { return each.Activity; });
    if (page != std::end(Pages)) GotoShortcut(page->Position, page->Type);
}

void TProcessorWonderfulActivity::OnReceiveAwards(quint32 atom) {
    SNetworkCore->PacketSend(PACKETID_CS_Activity_ReceiveAwardsReq, atom);
}

void TProcessorWonderfulActivity::PerformPacket_PowerRankRet(TPacket& packet) {
    constexpr quint32 rankings[] = {0, Activity_PowerRanking, Activity_LevelRanking, Activity_HFPowerRanking};
    const auto type = packet.Read<qint8>();
    if (type < 1 || type >= qint8(std::size(rankings))) return;
    QString text;
    qint32 place = 0;
    for (const TActivityRank& rank : packet.Read<QList<TActivityRank>>())
        text += u"%1.  %2   %3\n"_s.arg(++place).arg(rank.Name).arg(rank.Value);
    FRankings[rankings[type]] = text;
    if (FClip && Visible()) UpdatePage();
}

void TProcessorWonderfulActivity::PerformPacket_RechageRankRet(TPacket& packet) {
    if (NotifyFNotifyPayRank) NotifyFNotifyPayRank(packet);
}
