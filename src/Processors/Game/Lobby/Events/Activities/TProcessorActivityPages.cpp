/*
 * Shows the activities that are on as tabs and puts the steps and ranking of the selected one
 * under them. News comes by the signal given in Construct: LogicsPerform hands the group to
 * Changed, checks the icon and, if the window is open, rebuilds the tabs. UpdateTabs and
 * TabOnSwitch both end in UpdatePage, which draws whatever FSelected names. FFirst counts within
 * the list of ShownGroups, so both must be read against a fresh list.
 */
#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityPages.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

namespace {
// What waits to be taken. The fund's steps are bought.
bool IsClaimable(const TActivityAtoms& group) {
    if (group.Identifier() == CONST_ACTIVITY_MODE::Activity_InvestmentFunds) return false;
    // One step with a status above 0 is enough, and a group without steps gives false.
    for (qint32 i = 0; i < group.Count(); ++i)
        if (group.GetActivityAtomByIndex(i)->ActiveStatus > 0) return true;
    return false;
}
} // namespace

void TProcessorActivityPages::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 signal,
                                        quint32 button, const QList<quint32>& activities) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    FSignal = signal;
    FButton = button;
    // Activities that are off stay in this list and are filtered out at each use, so a tab's index
    // is not an index into it.
    FActivities = activities;
}

void TProcessorActivityPages::SkinDispatch(const Skin& skin) {
    using T = TProcessorActivityPages;
    FTab = Create<TUITab>(this);
    for (int i = 0; i < CAPACITY_Tabs; ++i) FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&T::TabOnSwitch>(this);
    skin.Text(u"TF_Title"_s, FTitle);
    skin.Text(u"TF_Description"_s, FDescription);
    skin.Text(u"TF_Ranking"_s, FRanking);
    skin.Clip(u"MC_Standing"_s, FStanding);
    FStages = Create<TUIActivityStages>(this, skin.Clip(u"mc_list"_s), 294);
    FStages->OnReceiveAwards = Bind<&T::OnReceiveAwards>(this);
    FStages->OnItemOver = Bind<&T::UIComponentsHintOnOver>(this);
    FStages->OnItemOut = Bind<&T::UIComponentsHintOnOut>(this);
    skin.Button<&T::ButtonOnLeft>(u"Btn_Left"_s, FLeft);
    skin.Button<&T::ButtonOnRight>(u"Btn_Right"_s, FRight);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorActivityPages::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // No group has the identifier 0, so UpdateTabs finds no selected tab and falls back to the
    // first one.
    FFirst = 0;
    FSelected = 0;
    UpdateTabs();
}

void TProcessorActivityPages::Unmount() {
    TProcessorLobbyWindows::Unmount();
    // The tabs exist only once SkinDispatch has run, hence the test.
    if (FTab) FTab->StopGlow();
    CheckIcon();
}

std::vector<TActivityAtoms*> TProcessorActivityPages::ShownGroups() const {
    // The pointers are borrowed, as each group's own handle ends with its pass of the loop. Use
    // the list at once and don't store it.
    std::vector<TActivityAtoms*> shown;
    for (const quint32 activity : FActivities)
        if (const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(activity);
            group && group->IsOn())
            shown.push_back(group.Get());
    return shown;
}

void TProcessorActivityPages::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    const auto signal = SLogicsCore->SignalRetrieve(FSignal);
    if (!signal) return;
    // Changed comes first, so that what a derived class does with the group already counts for the
    // icon and the tabs. A signal without a group still refreshes both.
    if (const auto group = signal->UserData<Ref<TActivityAtoms>>()) Changed(*group);
    CheckIcon();
    // The controls are made in SkinDispatch, so nothing may be drawn before there is a clip. A
    // closed window catches up in MountPerform.
    if (FClip && Visible()) UpdateTabs();
}

void TProcessorActivityPages::CheckIcon() {
    // This goes over the full list, so a step on a tab that is paged out of sight lights the
    // button too.
    const bool claimable = std::ranges::any_of(FActivities, [](quint32 activity) {
        const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(activity);
        return group && IsClaimable(*group);
    });
    ProcessorOnCheckIconStatus(POSITION_ActiveList, FButton, claimable);
}

void TProcessorActivityPages::Turn(qint32 tabs) {
    const auto count = qint32(ShownGroups().size());
    // With 13 groups a turn to the right goes from 0 to 10, and one to the left back to 0. The
    // inner max keeps the upper bound from falling below the lower one when nothing runs, which
    // std::clamp does not allow.
    FFirst = std::clamp(FFirst + tabs, 0, std::max(count - 1, 0));
    UpdateTabs();
}

void TProcessorActivityPages::UpdateTabs() {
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
        // The selection is matched by identifier and not by position, so it stays with its
        // activity when others before it come or go.
        if (group.Identifier() != FSelected) continue;
        FTab->SetTabIndex(i);
        selected = true;
    }
    FLeft->SetVisible(FFirst > 0);
    // With 13 groups the right button shows at 0, since 0 < 3, and goes at 10. With ten or fewer
    // it doesn't show.
    FRight->SetVisible(FFirst < count - CAPACITY_Tabs);
    // After a turn the selected activity is usually on another page, so the first tab of this one
    // is chosen and TabOnSwitch moves FSelected. With no groups the page is still drawn, to empty
    // it.
    if (selected || count == 0) UpdatePage();
    else FTab->SwithTagManual(0);
}

void TProcessorActivityPages::TabOnSwitch(qint32 index) {
    const auto shown = ShownGroups();
    if (FFirst + index >= qint32(shown.size())) return;
    FSelected = shown[size_t(FFirst + index)]->Identifier();
    UpdatePage();
}

void TProcessorActivityPages::UpdatePage() {
    const auto group = SLogicsCore->ActivityModes()->GetActivityAtomsByIdentifier(FSelected);
    const auto row = FindRow<TActivity>(FSelected);
    FTitle->SetText(row ? row->Name : QString());
    FDescription->SetText(row ? row->Desc : QString());
    // The player's own text and the ranking are joined without a separator, so a text given to
    // SetOwn has to bring its own line break. A missing entry counts as empty.
    FRanking->SetText(FOwn.value(FSelected) + FRankings.value(FSelected));
    FStanding->SetVisible(!FRanking->Text().isEmpty());
    FStages->Show(group.Get());
}

void TProcessorActivityPages::SetRanking(quint32 activity, const QList<TActivityRank>& ranking) {
    const bool byLevel = activity == CONST_ACTIVITY_MODE::Activity_LevelRanking;
    // The entry is emptied first, or each new ranking would be added below the old one.
    QString& text = FRankings[activity] = QString();
    qint32 place = 0;
    // Places follow the order of the list, so equal values still get different numbers. The name
    // and the value are filled in by one call to arg, which keeps a name that contains %3 from
    // being taken for a placeholder.
    for (const TActivityRank& rank : ranking)
        text += u"%1.  %2   %3\n"_s.arg(++place).arg(rank.Name, byLevel ? THero::GetOnlyLevelStrByLevel(rank.Value)
                                                                        : QString::number(rank.Value));
    if (FClip && Visible()) UpdatePage();
}

void TProcessorActivityPages::SetOwn(quint32 activity, const QString& text) {
    FOwn[activity] = text;
    if (FClip && Visible()) UpdatePage();
}

void TProcessorActivityPages::OnReceiveAwards(quint32 atom) {
    // This only sends the request. The steps keep their status until the group itself is changed.
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Activity_ReceiveAwardsReq, atom);
}
