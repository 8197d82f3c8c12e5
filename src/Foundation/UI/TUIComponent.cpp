/*
 * Maintains the component tree and sends notifications down it, so that the core pointer, the
 * effective enabled state and the mouse capture follow changes further up. A component handles a
 * notification itself before its children do. Joining links first and notifies afterwards; leaving
 * notifies first and unlinks afterwards, because the handlers need the links.
 */
#include "Foundation/UI/TUIComponent.h"

#include "Foundation/UI/TUICore.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_CURSOR.h"

#include <QScopeGuard>

void TUIComponent::Construct(TUIComponent* parent) {
    FParent = parent;
    if (parent) parent->AddChild(this);
    SetEnabled(true);
    SetVisible(true);
    if (!parent) return;
    parent->FComponents.emplace_back(this);
    // Sent last, since its handler reads the core and the enabled state through FParent.
    NotificationProcess(NOTIFICATIONID_Add);
}

void TUIComponent::OnDiscard() {
    // Walks a copy, because a discarded child takes itself out of FComponents.
    for (const auto& component : std::vector(FComponents))
        if (component) component->Discard();
    // Must come before the pointers are cleared: the Remove handler still needs FUICore to release
    // the mouse capture.
    if (FParent) FParent->ComponentRemove(this);
    FParent = nullptr;
    FUICore = nullptr;
    DisplayContainer::OnDiscard();
}

void TUIComponent::ComponentRemove(TUIComponent* component) {
    const auto found = std::find(FComponents.begin(), FComponents.end(), component);
    if (!component || found == FComponents.end()) return;
    // Keeps the component alive when its slot, perhaps the last reference, is given up.
    const Ref<TUIComponent> alive = component;
    // An index, because a handler that adds a component could invalidate the iterator.
    const auto place = found - FComponents.begin();
    component->NotificationProcess(NOTIFICATIONID_Remove);
    // During a walk the slot is only blanked, so the indices of the other children do not shift
    // under it.
    if (FComponentsTraversing) FComponents[place] = nullptr;
    else FComponents.erase(FComponents.begin() + place);
}

bool TUIComponent::IsParentOf(const TUIComponent* component) const {
    // Starts at the parent, so a component is not its own ancestor, and null gives false.
    for (component = component ? component->FParent : nullptr; component; component = component->FParent)
        if (component == this) return true;
    return false;
}

double TUIComponent::X() const { return Numbers::ToInt(DisplayContainer::X()); }
double TUIComponent::Y() const { return Numbers::ToInt(DisplayContainer::Y()); }
double TUIComponent::Width() const { return Numbers::ToInt(DisplayContainer::Width()); }
double TUIComponent::Height() const { return Numbers::ToInt(DisplayContainer::Height()); }

void TUIComponent::SetX(double x) {
    // The display object receives the same whole number that is noted, so the two agree after a
    // set.
    FBoundsClient.SetX(Numbers::ToInt(x));
    DisplayContainer::SetX(FBoundsClient.X());
}

void TUIComponent::SetY(double y) {
    FBoundsClient.SetY(Numbers::ToInt(y));
    DisplayContainer::SetY(FBoundsClient.Y());
}

void TUIComponent::SetWidth(double width) {
    FBoundsClient.SetWidth(Numbers::ToInt(width));
    DisplayContainer::SetWidth(FBoundsClient.Width());
}

void TUIComponent::SetHeight(double height) {
    FBoundsClient.SetHeight(Numbers::ToInt(height));
    DisplayContainer::SetHeight(FBoundsClient.Height());
}

void TUIComponent::SetVisible(bool visible) {
    if (visible == Visible()) return;
    // Changed before the notification, so that handlers already see the new state.
    DisplayContainer::SetVisible(visible);
    NotificationProcess(visible ? NOTIFICATIONID_Show : NOTIFICATIONID_Hide);
}

void TUIComponent::SetEnabled(bool enabled) {
    if (enabled == FEnabled) return;
    // Must precede the notification, whose handlers recompute the effective state from FEnabled.
    FEnabled = enabled;
    NotificationProcess(enabled ? NOTIFICATIONID_Enable : NOTIFICATIONID_Disable);
}

quint32 TUIComponent::Cursor() const { return CONST_CURSOR::CURSORID_Default; }

void TUIComponent::ComponentsProcess() {
    ProcessorResize();
    // Goes by index and rereads the size, so a resize step may add components; blank slots are
    // skipped.
    for (size_t i = 0; i < FComponents.size(); ++i)
        if (FComponents[i]) FComponents[i]->ProcessorResize();
}

// Without a parent the component keeps the core it has, which is how the root's own pointer
// survives.
void TUIComponent::BacktrackCores() { FUICore = FParent ? FParent->FUICore : FUICore; }
void TUIComponent::RevokeCores() { FUICore = nullptr; }

void TUIComponent::BacktrackEnabled() {
    // Reads the ancestors' own flags and stops at the first disabled one. FEnabled itself is
    // untouched, so a child returns to its own setting when the ancestor is enabled again.
    FBacktrackedEnabled = FEnabled;
    for (const TUIComponent* each = FParent; each && FBacktrackedEnabled; each = each->FParent)
        FBacktrackedEnabled = each->FEnabled;
}

bool TUIComponent::BacktrackedVisible() const {
    const TUIComponent* each = this;
    while (each && each->Visible()) each = each->FParent;
    // Null means that the walk passed the root without meeting a hidden component.
    return !each;
}

void TUIComponent::RevokeInteraction() {
    if (FUICore) FUICore->MouseCaptureRelease(this);
}

bool TUIComponent::CoordinateHitTest(const TCoordinate& point) const {
    // The far edges are outside: with X 10 and width 5, columns 10 to 14 hit and 15 does not.
    return point.X() >= FBoundsScreen.X() && point.X() < FBoundsScreen.XEnd() && point.Y() >= FBoundsScreen.Y() &&
           point.Y() < FBoundsScreen.YEnd();
}

void TUIComponent::NotificationProcess(quint32 notification) {
    NotificationPerform(notification);
    // The parent bit leaves the identifier intact: Hide, 3, reaches the children as 0x80000003 and
    // is still masked to 3.
    if (!(notification & NOTIFICATIONMASK_Singlecast)) NotificationTraverse(notification | NOTIFICATIONMASK_Parent);
}

// The child added last hears of it first. One that is removed meanwhile leaves an empty slot until the walk is over.
void TUIComponent::NotificationTraverse(quint32 notification) {
    // A nested walk finds the flag already set and leaves the cleanup to the outermost one, whose
    // indices would otherwise go wrong.
    const bool outermost = !std::exchange(FComponentsTraversing, true);
    // A scope guard, so the flag is reset and the blank slots are erased even if a handler throws.
    const auto over = qScopeGuard([&] {
        if (!outermost) return;
        FComponentsTraversing = false;
        std::erase(FComponents, nullptr);
    });
    // Counting down from the initial size passes over children that are appended during the walk.
    for (size_t i = FComponents.size(); i-- > 0;)
        if (const Ref<TUIComponent> component = FComponents[i]) component->NotificationProcess(notification);
}

void TUIComponent::NotificationPerform(quint32 notification) {
    switch (notification & NOTIFICATIONMASK_Identifier) {
    case NOTIFICATIONID_Add:
        return NotificationPerform_Add();
    case NOTIFICATIONID_Remove:
        return NotificationPerform_Remove();
    case NOTIFICATIONID_Show:
        return NotificationPerform_Show();
    case NOTIFICATIONID_Hide:
        return NotificationPerform_Hide();
    case NOTIFICATIONID_Enable:
        return NotificationPerform_Enable();
    case NOTIFICATIONID_Disable:
        return NotificationPerform_Disable();
    case NOTIFICATIONID_DragQuery:
        return NotificationPerform_DragQuery();
    case NOTIFICATIONID_DragDrop:
        return NotificationPerform_DragDrop();
    }
}

void TUIComponent::NotificationPerform_Add() {
    BacktrackCores();
    BacktrackEnabled();
}

void TUIComponent::NotificationPerform_Remove() {
    // Has to run before RevokeCores, because the capture is released through FUICore.
    RevokeInteraction();
    RevokeCores();
}

void TUIComponent::NotificationPerform_Hide() { RevokeInteraction(); }

void TUIComponent::NotificationPerform_Enable() { BacktrackEnabled(); }

// Children are notified too, so a capture held deeper in the branch is also given up.
void TUIComponent::NotificationPerform_Disable() {
    RevokeInteraction();
    BacktrackEnabled();
}
