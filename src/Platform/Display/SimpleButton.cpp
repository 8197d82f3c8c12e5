/*
 * Swaps the look that is painted as the pointer comes, presses, lets go and leaves. Construct()
 * ties four pointer events to handlers that end in Show(), which reports changed content only when
 * the look is another. Bounds follow the shown look, hits the hit area.
 */
#include "Platform/Display/SimpleButton.h"

void SimpleButton::Construct() {
    SetButtonMode(true);
    On<&SimpleButton::PointerOnOver>(Pointer::RollOver, this);
    On<&SimpleButton::PointerOnOut>(Pointer::RollOut, this);
    On<&SimpleButton::PointerOnDown>(Pointer::Down, this);
    On<&SimpleButton::PointerOnUp>(Pointer::Up, this);
}

void SimpleButton::OnDiscard() {
    for (auto& look : FLooks) look = nullptr;
    DisplayNode::OnDiscard();
}

void SimpleButton::SetLook(Look look, Ref<DisplayNode> node) {
    FLooks[look] = std::move(node);
    ContentChanged();
}

void SimpleButton::SetEnabled(bool enabled) {
    FEnabled = enabled;
    SetButtonMode(enabled);
    // Enabling has no counterpart: the button stays up until the next pointer event, even with the
    // pointer over it.
    if (!enabled) Show(Up);
}

void SimpleButton::Show(Look look) {
    if (std::exchange(FShown, look) != look) ContentChanged();
}

void SimpleButton::PointerOnOver() { Show(FEnabled ? Over : Up); }
void SimpleButton::PointerOnOut() { Show(Up); }
void SimpleButton::PointerOnDown() { Show(FEnabled ? Down : Up); }
void SimpleButton::PointerOnUp() { Show(FEnabled ? Over : Up); }

QRectF SimpleButton::ContentBounds() const {
    const DisplayNode* node = ShownNode();
    return node ? node->Matrix().mapRect(node->OwnBounds()) : QRectF();
}

bool SimpleButton::ContentContains(QPointF own) const {
    const DisplayNode* node = FLooks[HitArea] ? FLooks[HitArea].Get() : FLooks[Up].Get();
    // A look isn't asked through a parent, so its own matrix has to be undone here.
    return node && node->ContentContains(node->Matrix().inverted().map(own));
}
