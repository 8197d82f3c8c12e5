/*
 * Runs a row of clips as tabs: FTabIndex says which is chosen, and a clip's current frame says
 * whether it can be. A click finds its tab with IndexOf and goes through SwithTagManual, which
 * changes the frames and then calls OnSwitch. Hovering changes frames only on enabled tabs other
 * than the chosen one. Glows run beside this: once started, FrameOnEnter keeps them going until
 * they are stopped.
 */
#include "Components/Standard/TUITab.h"

#include "Utilities/TGameUtil.h"

namespace {
constexpr double ALPHA_Glow = 0.6; // a whole one outshines what the tab says
}

void TUITab::SetTabByIndex(TimelineClip* tab, qint32 index) {
    if (!tab || index < 0) return;
    // Tabs may come in any order. Index 3 on an empty row makes four entries, and those without a
    // clip are skipped through GetTabByIndex.
    if (index >= Count()) FTabs.resize(index + 1);
    FTabs[index].Clip = tab;
    tab->SetButtonMode(true);
    tab->SetChildrenTakePointer(false);
    tab->On<&TUITab::TabOnClick>(Pointer::Click, this);
    tab->On<&TUITab::TabOnOver>(Pointer::RollOver, this);
    tab->On<&TUITab::TabOnOut>(Pointer::RollOut, this);
    // FTabIndex starts at 0, so the first tab looks selected as soon as it is set.
    Show(index, index == FTabIndex ? RENDERINGSTATE_Select : RENDERINGSTATE_UnSelect);
}

Ptr<TimelineClip> TUITab::GetTabByIndex(qint32 index) const {
    return index >= 0 && index < Count() ? FTabs[index].Clip : nullptr;
}

void TUITab::Show(qint32 index, int state) {
    if (const auto tab = GetTabByIndex(index)) tab->GoToAndStop(state);
}

bool TUITab::EnabledByIndex(qint32 index) const {
    const auto tab = GetTabByIndex(index);
    return tab && tab->CurrentFrame() != RENDERINGSTATE_Disabled;
}

void TUITab::SetTabIndex(qint32 index) {
    // A disabled tab keeps its frame, as the unselected one would enable it.
    if (EnabledByIndex(FTabIndex)) Show(FTabIndex, RENDERINGSTATE_UnSelect);
    FTabIndex = index;
    // Also enables a disabled tab, since only the frame tells them apart.
    Show(index, RENDERINGSTATE_Select);
}

void TUITab::SwithTagManual(qint32 index) {
    // Before the callback, so that TabIndex already gives the new tab there.
    SetTabIndex(index);
    if (OnSwitch) OnSwitch(index);
}

void TUITab::SetTabCaptionByIndex(const QString& caption, qint32 index) {
    TGameUtil::ChangeBtnContent(GetTabByIndex(index), caption);
}

void TUITab::SetTabEnabledByIndex(qint32 index, bool enabled) {
    const auto tab = GetTabByIndex(index);
    if (!tab) return;
    tab->SetButtonMode(enabled);
    // Enabling changes the frame of a disabled tab only; one that is already enabled keeps its
    // hovering or selected look.
    if (!enabled) Show(index, RENDERINGSTATE_Disabled);
    else if (!EnabledByIndex(index)) Show(index, index == FTabIndex ? RENDERINGSTATE_Select : RENDERINGSTATE_UnSelect);
}

void TUITab::SetTabShowByIndex(qint32 index) {
    if (const auto tab = GetTabByIndex(index)) tab->SetVisible(true);
}

void TUITab::SetTabHideByIndex(qint32 index) {
    if (const auto tab = GetTabByIndex(index)) tab->SetVisible(false);
}

void TUITab::SetTabHideByIndexCopy(qint32 index) {
    // Shows all first, so an index without a tab, such as -1, leaves every tab visible.
    for (qint32 i = 0; i < Count(); ++i) SetTabShowByIndex(i);
    SetTabHideByIndex(index);
}

void TUITab::StartTabShowGlowByIndex(qint32 index) {
    const auto tab = GetTabByIndex(index);
    // IsRunOver is used throughout this class as "the glow is running": a second start changes
    // nothing, not even the colour.
    if (!tab || FTabs[index].Glow.IsRunOver()) return;
    FTabs[index].Glow.SetParameters(tab, FFilterColor, ALPHA_Glow);
    FTabs[index].Glow.Run();
    On<&TUITab::FrameOnEnter>(Frame::Enter, this);
}

void TUITab::StopTabShowGlowByIndex(qint32 index) {
    if (GetTabByIndex(index) && FTabs[index].Glow.IsRunOver()) FTabs[index].Glow.Stop();
}

void TUITab::StopGlow() {
    for (qint32 i = 0; i < Count(); ++i) StopTabShowGlowByIndex(i);
}

void TUITab::FrameOnEnter() {
    for (TTab& tab : FTabs)
        if (tab.Glow.IsRunOver()) tab.Glow.Run();
}

qint32 TUITab::IndexOf(const Event& event) const {
    const auto found = std::find_if(FTabs.begin(), FTabs.end(),
                                    [&](const TTab& tab) { return tab.Clip.Get() == event.CurrentTarget; });
    // Gives Count() when no tab matches, and EnabledByIndex is false for that.
    return qint32(found - FTabs.begin());
}

void TUITab::TabOnClick(Event& event) {
    const qint32 index = IndexOf(event);
    // A click on the chosen tab does nothing, unlike a call of SwithTagManual with the same index.
    if (index != FTabIndex && EnabledByIndex(index)) SwithTagManual(index);
}

void TUITab::TabOnOver(Event& event) {
    const qint32 index = IndexOf(event);
    const bool enabled = EnabledByIndex(index);
    FTabs[index].Clip->SetButtonMode(enabled); // the screen may have put it on another frame
    if (enabled && index != FTabIndex) Show(index, RENDERINGSTATE_Hovering);
    if (OnOver) OnOver(index, enabled);
}

void TUITab::TabOnOut(Event& event) {
    const qint32 index = IndexOf(event);
    const bool enabled = EnabledByIndex(index);
    if (enabled && index != FTabIndex) Show(index, RENDERINGSTATE_UnSelect);
    if (OnOut) OnOut(index, enabled);
}
