/*
 * Shows an event about buying gold on up to three tabs: an introduction, the rewards for a single
 * purchase and those for the total. The packet handlers write into the shared TCommonRecharge that
 * Event() returns, and the pages are drawn from it, so packets may come while the window is
 * closed. MountPerform() then draws everything. A change of tab goes through TabOnSwitch(), which
 * stores the index before ShowPage() and ShowRewards() work from it.
 */
#include "Processors/Game/Lobby/Events/CommonRecharge/TProcessorCommonRecharge.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Exercise/CommonRecharge/TCommonRecharge.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_COMMONRECHARGE.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_COMMONRECHARGE;

namespace {
constexpr quint32 RESOURCESID_SWF_CommonRecharge = 0x07003300;
constexpr double HEIGHT_List = 264;
// Filled in this order by UpdateTabs(), with one place for each tab there can be.
constexpr double PLACES_Tabs[] = {531, 427, 324}; // from the right

// Stands for no icon. Construct() starts with it, because which event is running is known only
// from the server's packet.
constexpr quint32 ICON_None = ~0u;

// Maps the numbers ACTIVITY_ID_1 to ACTIVITY_ID_7 onto as many icons in a row, starting at
// TYPE_NewActiveList_DragonBoat. The third number gives that constant plus 2; a number outside the
// range gives ICON_None. Both sets of constants must therefore stay without gaps and in the same
// order.
quint32 IconOf(qint32 identify) {
    const bool known = identify >= TCommonRecharge::ACTIVITY_ID_1 && identify <= TCommonRecharge::ACTIVITY_ID_7;
    return known ? TYPE_NewActiveList_DragonBoat + quint32(identify - TCommonRecharge::ACTIVITY_ID_1) : ICON_None;
}
} // namespace

void TProcessorCommonRecharge::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorEventWindow::Construct(parent, parameters, ICON_None);
    SetLooks(RESOURCESID_SWF_CommonRecharge, u"MC_CommonRecharge"_s);
}

// An event of the third bar has the same number as one of these.
quint32 TProcessorCommonRecharge::Bar() const { return POSITION_NewActiveList; }

TCommonRecharge& TProcessorCommonRecharge::Event() { return *SLogicsCore->CommonRecharge(); }

void TProcessorCommonRecharge::PacketRegisterRoutines() {
    TProcessorEventWindow::PacketRegisterRoutines();
    using T = TProcessorCommonRecharge;
    FPacketRoutines.Register<&T::PerformPacket_SC_OpenActivityRet>(PACKETID_SC_DragonBoat_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_ChangeStatusRet>(PACKETID_SC_DragonBoat_ChangeStatusRet, this);
}

void TProcessorCommonRecharge::SkinDispatch(const Skin& skin) {
    using T = TProcessorCommonRecharge;
    skin.Part(u"MC_Introduce"_s, FIntroduce);
    skin.Clip(u"MC_Introduce/MC_Picture"_s, FPicture);
    // The boat is optional: a picture without one is shown as it is.
    if (const auto boat = FPicture->PartAs<TimelineClip>(u"MC_Boat"_s)) boat->Play();
    skin.Button<&T::ButtonOnGoto>(u"MC_Introduce/BTN_Goto"_s, FGoto);
    skin.Part(u"MC_SingleRecharge"_s, FSingle);
    skin.Text(u"MC_SingleRecharge/TF_Gold"_s, FGold);
    FRewards =
        Create<TUIList>(this, skin.Clip(u"MC_SingleRecharge/mc_list"_s), u"MC_CommonRechargeReward"_s, HEIGHT_List);
    FRewards->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FRewards->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; const QString& tab : {u"Btn_TabIntroduce"_s, u"Btn_TabSingle"_s, u"Btn_TabAccumulate"_s})
        FTab->SetTabByIndex(skin.Clip(tab), i++);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Text(u"MC_Tittle/TF_Title"_s, FTitle);
    skin.Text(u"MC_Time/TF_Time"_s, FTime);
    skin.Part(u"MC_Date"_s, FDateLine);
    skin.Text(u"MC_Date/TF_Date"_s, FDate);
    skin.Text(u"TF_Rate"_s, FRate);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorCommonRecharge::MountPerform(ByteBuffer& arguments) {
    TProcessorEventWindow::MountPerform(arguments);
    // Packets that came while the window was closed have changed only the data, so the title, page
    // and tabs are all drawn here.
    UpdateUI();
}

void TProcessorCommonRecharge::LogicsPerform() {
    TProcessorEventWindow::LogicsPerform();
    if (!FClip || !Visible()) return;
    FTime->SetText(TGameUtil::fomatTime(double(qint64(Event().EndTime) - STimingCore->GetServerTick())));
}

void TProcessorCommonRecharge::UpdateUI() {
    FTitle->SetMarkedUpText(Event().Title);
    ShowPage();
    UpdateTabs();
}

// Those that have something to show, as far to the right as they go. The one that is chosen stays so.
void TProcessorCommonRecharge::UpdateTabs() {
    // The introduction is there at all times; the other two depend on the event having such
    // rewards.
    const bool shown[COUNT_Tabs] = {true, !Event().SingleInventories.isEmpty(),
                                    !Event().AccumulateInventories.isEmpty()};
    // Goes from the last tab to the first, while place moves on only for tabs that are shown. With
    // all three they stand at 531, 427 and 324. Without single rewards, the total takes 531 and
    // the introduction 427, leaving no gap.
    for (qint32 i = COUNT_Tabs, place = 0; i-- > 0;) {
        const auto tab = FTab->GetTabByIndex(i);
        tab->SetVisible(shown[i]);
        if (shown[i]) tab->SetX(PLACES_Tabs[place++]);
    }
}

void TProcessorCommonRecharge::ShowPage() {
    const bool introduces = FTab->TabIndex() == TCommonRecharge::TAB_Introduce;
    for (const Ptr<DisplayNode> part :
         {Ptr<DisplayNode>(FIntroduce), Ptr<DisplayNode>(FDateLine), Ptr<DisplayNode>(FRate)})
        part->SetVisible(introduces);
    FSingle->SetVisible(!introduces);
    // Both reward tabs share one part and one list, so what follows is for the introduction alone.
    if (!introduces) return ShowRewards();
    // The server's number is kept within the frames there are: with 4 frames, 0 shows the first
    // and 9 the fourth.
    FPicture->GoToAndStop(std::clamp(Event().PicID, 1, FPicture->TotalFrames()));
    FGoto->SetVisible(!Event().GotoURL.isEmpty());
    // EndTime is the first moment after the event. Taking 1 off makes an event that ends exactly
    // at midnight fall on its last day, not the next.
    FDate->SetText(STRING_BASEACTIVITY::FormatString_OnlyTime.Arg(TUtilityDate::AtServer(Event().BeginTime),
                                                                  TUtilityDate::AtServer(Event().EndTime - 1)));
    FRate->SetMarkedUpText(Event().Rate);
}

void TProcessorCommonRecharge::ShowRewards() {
    // Decides everything below: the heading, the list, the wording of a need and whether the mark
    // can show.
    const bool single = Event().ChangeTabIndex == TCommonRecharge::TAB_Single;
    FGold->SetText(single ? QString(STRING_Single) : FORMAT_Bought.Arg(Event().Gold));
    FRewards->Show(single ? Event().SingleInventories : Event().AccumulateInventories,
                   [single](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& reward) {
                       // A single purchase has to lie between two bounds, while the total has to
                       // reach one price.
                       row.Show(u"TF_Needs"_s, single ? FORMAT_Between.Arg(reward->Min, reward->Max)
                                                      : FORMAT_Needs.Arg(reward->Price));
                       row.Items(u"MC_ShowItems"_s, reward->Inventories);
                       // With 500 bought, a reward at 500 is marked and one at 501 is not. Single
                       // rewards are never marked, as Gold is held against the price of the total
                       // only.
                       row.SetVisible(u"MC_Reached"_s, !single && Event().Gold >= reward->Price);
                   });
}

void TProcessorCommonRecharge::TabOnSwitch(qint32 index) {
    // Choosing the same tab again keeps the place in the list. The index is stored first, since
    // ShowRewards() reads it to tell the two lists apart.
    if (std::exchange(Event().ChangeTabIndex, index) == index) return;
    FRewards->ToTop();
    ShowPage();
}

// ShowPage() hides the button when there is no address.
void TProcessorCommonRecharge::ButtonOnGoto() { SExternalCore->NavigateToUrl(Event().GotoURL); }

// It shows when the window is next opened.
void TProcessorCommonRecharge::PerformPacket_SC_OpenActivityRet(TPacket& packet) {
    // The flag stands ahead of the event's fields and has to be read before ReadFields() takes the
    // rest. The icon and the end come out of those fields, so they are set last.
    const bool open = packet.Read<quint8>() != 0;
    ReadFields(packet.Data(), Event());
    SetIcon(IconOf(Event().Identify));
    SetOpenUntil(open, Event().EndTime);
}

void TProcessorCommonRecharge::PerformPacket_SC_ChangeStatusRet(TPacket& packet) {
    Event().Gold = packet.Read<qint32>();
    // The new sum is kept in any case. A window that isn't open needs no drawing, because
    // MountPerform() does it.
    if (IsResourcesLoadCompleted() && Visible()) UpdateUI();
}
