/*
 * Shows the guild contests as tabs, with one page that is refilled for the selected tab. The
 * activities live in the logics core, not in the window: AskServer requests them,
 * PacketPerform_LoadInfo replaces the stored list, and UpdateUI draws from it. The answer and the
 * skin may come in either order, since the packet handler stores the list even when there is
 * nothing to draw on yet and SkinDispatch ends by drawing what is stored.
 */
#include "Processors/Game/Lobby/Guild/SystemActivity/TProcessorSystemActivity.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/NewActivity/TSystemActivities.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SYSTEMACTIVITY.h"

using namespace CONST_NETWORK;
using namespace STRING_SYSTEMACTIVITY;

namespace {
constexpr quint32 RESOURCESID_Swf_SystemActivity = 0x070000A7;
constexpr double HEIGHT_Results = 210;
} // namespace

void TProcessorSystemActivity::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, CONST_SHORTCUTS::TYPE_NewActiveList_SystemActivity);
    SetLooks(RESOURCESID_Swf_SystemActivity, u"MC_SystemActivity"_s);
}

TSystemActivities& TProcessorSystemActivity::Activities() { return *SLogicsCore->SystemActivities(); }

void TProcessorSystemActivity::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorSystemActivity;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(PACKETID_SC_SystemActivity_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_SystemActivity_OpenActivityRet, this);
}

void TProcessorSystemActivity::SkinDispatch(const Skin& skin) {
    using T = TProcessorSystemActivity;
    FTab = Create<TUITab>(this);
    // The clips are named from MC_Tab0 to MC_Tab3, so the skin needs as many of them as
    // TOTAL_ACTIVITY_COUNT says.
    for (int i = 0; i < TOTAL_ACTIVITY_COUNT; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab%1"_s.arg(i)), i);
    // FResults is made further down, so the tab must not switch before SkinDispatch is through.
    // The list is shared by the tabs; without ToTop the next contest would open at the scroll
    // position of the last one.
    FTab->OnSwitch = [this](qint32 index) {
        FResults->ToTop();
        ShowActivity(index);
    };
    const Skin page = skin.In(u"MC_Activity"_s);
    page.Text(u"TF_Name"_s, FName);
    page.Text(u"TF_Desc"_s, FDesc);
    page.Text(u"TF_Period"_s, FPeriod);
    FRewards = MakeShowItems(page.Clip(u"MC_ShowItems"_s), CAPACITY_Rewards);
    FResults = Create<TUIList>(this, page.Clip(u"mc_list"_s), u"MC_SystemActivityResult"_s, HEIGHT_Results);
    page.Button<&T::ButtonOnGoto>(u"Btn_Goto"_s);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    // Draws what an earlier answer left in the logics core; an answer that came before the skin
    // did not draw by itself.
    UpdateUI();
}

void TProcessorSystemActivity::AskServer() { SNetworkCore->PacketSend(PACKETID_CS_SystemActivity_LoadInfoReq); }

void TProcessorSystemActivity::UpdateUI() {
    const auto& activities = Activities().SystemActivity;
    for (int i = 0; i < TOTAL_ACTIVITY_COUNT; ++i) {
        // With two activities, tabs 0 and 1 show and tabs 2 and 3 hide. Activities beyond the
        // fourth get no tab.
        if (i >= activities.size()) {
            FTab->SetTabHideByIndex(i);
            continue;
        }
        FTab->SetTabShowByIndex(i);
        FTab->SetTabCaptionByIndex(activities[i].ActivityTabName, i);
    }
    // A new list can be shorter than the one before: if tab 3 was selected and two activities are
    // left, the selection has to be reset before the page is drawn.
    if (FTab->TabIndex() >= activities.size()) FTab->Reset();
    ShowActivity(FTab->TabIndex());
}

void TProcessorSystemActivity::ShowActivity(qint32 index) {
    // value() gives a default activity for an index outside the list, so an empty list needs no
    // check of its own here.
    const TSystemActivity activity = Activities().SystemActivity.value(index);
    FName->SetText(activity.ActivityName);
    FDesc->SetText(activity.ActivityDesc);
    // An activity whose Identify is zero has no period to show, and the text is emptied so that
    // the previous tab's dates don't stay.
    FPeriod->SetText(activity.Identify ? FORMAT_Period.Arg(TUtilityDate::AtServer(activity.BeginTime),
                                                           TUtilityDate::AtServer(activity.EndTime))
                                       : QString());
    FRewards->UpdateUI(RowItems::Make(activity.Inventories, activity.Count));
    FResults->Show(activity.ActivityData, [](const TUIList::Row& row, qsizetype, const auto& result) {
        row.Show(u"TF_Organization"_s, FORMAT_Organization.Arg(result.OrganzationName, result.OrganzationLevel));
        row.Show(u"TF_Leader"_s, result.OrganzationLeader);
        // FamilyType is used as the index itself, so the order of the names must follow the
        // numbers in the packet.
        row.Show(u"TF_Family"_s, STRING_COMMON::FamilyNames[result.FamilyType]);
        row.Show(u"TF_Date"_s, TUtilityDate::AtServer(result.ActivityDate));
        row.Show(u"TF_Score"_s, result.HurtScore);
        row.Show(u"TF_Result"_s, result.FightResult ? STRING_Won : STRING_Lost);
    });
}

void TProcessorSystemActivity::ButtonOnGoto() { GotoPanel(CONST_POPTIPS::POPTIP_Goto_OrganiZation); }

void TProcessorSystemActivity::PacketPerform_LoadInfo(TPacket& packet) {
    // A refusal closes the window before anything is read, and the stored activities stay as they
    // were.
    if (!Succeeded(packet)) return ProcessorClose();
    Activities().SystemActivity = packet.Read<TSystemActivities>().SystemActivity;
    // The tabs and texts exist only once the skin is there; until then storing the list is enough.
    if (IsResourcesLoadCompleted()) UpdateUI();
}
