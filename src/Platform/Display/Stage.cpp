/*
 * Turns raw input into events on the display tree and drives its frames. Every pointer entry but
 * PointerLeave() starts with PointerMove(), which sets the point, carries a dragged node along and
 * brings the hover list up to date, so the later steps look at the present state. Press, focus and
 * hover are held weakly, and strong references are taken before listeners run, since these may
 * discard nodes or send more input. Keys go to the focused node, or to the stage without one.
 */
#include "Platform/Display/Stage.h"

#include "Platform/Display/Painter.h"
#include "Platform/Display/SimpleButton.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"
#include "Platform/Tween.h"

#include <QScopeGuard>

namespace {
Ref<Stage>& TheStage() {
    static Ref<Stage> stage;
    return stage;
}

void Describe(KeyEvent& event, int keyCode, int charCode, int modifiers) {
    event.KeyCode = keyCode;
    event.CharCode = charCode;
    event.Shift = modifiers & Stage::ShiftKey;
    event.Ctrl = modifiers & Stage::CtrlKey;
    event.Alt = modifiers & Stage::AltKey;
}

// One at least: then the wheel scrolls it.
bool HidesLines(const TextField& field) {
    // Compares the text with both gutters to the height of the field; an overhang of less than the
    // first character's height counts as fitting.
    return field.TextHeight() + 2 * TextField::Gutter - field.ContentBounds().height() >=
           field.CharacterBounds(0).height();
}
} // namespace

Stage& Stage::Main() {
    if (!TheStage()) TheStage() = Create<Stage>();
    return *TheStage();
}

void Stage::EndMain() {
    Tweens::EndAll();
    // The place is emptied first, so Main() would make a new stage from here on, while the local
    // reference keeps the old one alive through Discard().
    if (const Ref<Stage> stage = std::exchange(TheStage(), nullptr)) stage->Discard();
}

// Both are defined here and not in the header, because the unique_ptr needs the complete Painter
// to destroy it.
Stage::Stage() = default;
Stage::~Stage() = default;

void Stage::RunFrame() {
    Broadcast(Frame::Start);
    TimelineClip::AdvanceAll();
    Tweens::RunFrame();
    Broadcast(Frame::Enter);
    if (OnGameFrame) Guarded("Frame", OnGameFrame);
    Broadcast(Frame::End);
    // Comes last because clips, tweens and listeners may have moved nodes under a resting pointer.
    // No modifiers are known here, so these events tell of none.
    UpdateHover(0);
}

void Stage::SetFrameRate(double rate) { FFrameRate = std::clamp(rate, 1.0, 120.0); }

void Stage::SetQuality(Qualities quality) {
    if (FQuality == quality) return;
    FQuality = quality;
    // Painter::Update doesn't compare the quality itself, so the change has to be reported as
    // changed content.
    ContentChanged();
}

void Stage::SetShownSize(QSize size) {
    if (FShownSize == size) return;
    FShownSize = size;
    Raise(App::Resize);
}

void Stage::SetDisplay(Displays display) {
    if (FDisplay == display) return;
    FDisplay = display;
    if (OnDisplayWanted) OnDisplayWanted(display);
    Raise(App::FullScreen);
}

DisplayNode* Stage::NodeUnder(QPointF point) {
    bool surface = false;
    DisplayNode* target = PointerTarget(point, surface);
    // The stage itself counts as nothing hit; RaisePointer() turns null back into the stage.
    return target == this ? nullptr : target;
}

void Stage::RaisePointer(const EventType& type, DisplayNode* target, int modifiers, int delta, DisplayNode* related) {
    PointerEvent event(type);
    event.StagePoint = FPointer;
    event.ButtonDown = FPointerDown;
    event.Shift = modifiers & ShiftKey;
    event.Ctrl = modifiers & CtrlKey;
    event.Alt = modifiers & AltKey;
    event.Delta = delta;
    event.Related = related;
    (target ? target : this)->Raise(event);
}

// Tells the nodes that the pointer has left or reached since the last look, also when they moved and it did not.
void Stage::UpdateHover(int modifiers) {
    const Ref<DisplayNode> target = FPointerInside ? NodeUnder(FPointer) : nullptr;
    const Ref<DisplayNode> before = FHover.empty() ? nullptr : FHover.front().Get();
    // A filled list whose innermost node is gone goes on even when nothing is under the pointer
    // now: its surviving parents still have to hear RollOut.
    if (target == before && !(FHover.size() && !before)) return;

    // The list is replaced before any event, and the loops run over copies, because a listener may
    // cause another UpdateHover(). From A to its sibling B in P, the list goes from A, P to B, P:
    // A gets Out and RollOut, B gets RollOver and Over, and P neither roll.
    const auto left = std::exchange(FHover, {});
    for (DisplayNode* node = target; node && node != this; node = node->Parent()) FHover.emplace_back(node);
    const auto entered = FHover;

    if (before) RaisePointer(Pointer::Out, before, modifiers, 0, target);
    for (const auto& node : left)
        if (node && !(target && target->IsInside(node.Get())))
            RaisePointer(Pointer::RollOut, node.Get(), modifiers, 0, target);
    // Lists run from the inside out, so counting down tells parents before their children.
    for (size_t i = entered.size(); i-- > 0;) {
        const auto was = [&](const auto& each) { return each.Get() == entered[i].Get(); };
        if (entered[i] && std::none_of(left.begin(), left.end(), was))
            RaisePointer(Pointer::RollOver, entered[i].Get(), modifiers, 0, before);
    }
    if (target) RaisePointer(Pointer::Over, target, modifiers, 0, before);
    if (FCursor == Auto && OnCursorChange) OnCursorChange();
}

void Stage::PointerMove(QPointF point, int modifiers) {
    FPointerInside = true;
    const bool moved = FPointer != point;
    FPointer = point;
    CarryDragged();
    UpdateHover(modifiers);
    // Hover is looked at even for the same point, since nodes may have changed under it; only Move
    // needs a real movement.
    if (!moved) return;
    // The field that was pressed keeps hearing moves after the pointer has left it.
    if (auto* field = dynamic_cast<TextField*>(FPressed.Get())) field->PointerMoved(field->FromStage(point));
    RaisePointer(Pointer::Move, NodeUnder(point), modifiers);
}

void Stage::PointerDown(QPointF point, int modifiers, bool again) {
    PointerMove(point, modifiers);
    // The flag is set by ClickCounts() while the first click is told. Since FPressed stays null
    // here, the PointerUp() that follows raises Up but no Click.
    if (again && FClickCounts) return; // even its press would close what the first half has opened
    FPressedAgain = again;
    FClickCounts = false;
    FPointerDown = true;
    const Ref<DisplayNode> target = NodeUnder(point);
    FPressed = target.Get();
    DisplayNode* focus = target;
    while (focus && !focus->TakesFocus()) focus = focus->Parent();
    // When neither the target nor a parent takes the focus, this is null and the old focus is
    // lost.
    SetFocus(focus);
    if (auto* field = dynamic_cast<TextField*>(target.Get()))
        field->PointerPressed(field->FromStage(point), modifiers & ShiftKey);
    RaisePointer(Pointer::Down, target, modifiers);
}

void Stage::PointerUp(QPointF point, int modifiers) {
    PointerMove(point, modifiers);
    FPointerDown = false;
    const Ref<DisplayNode> target = NodeUnder(point);
    const Ref<DisplayNode> pressed = FPressed.Get();
    // Cleared before Up is raised, so input sent by a listener doesn't find the old press.
    FPressed = nullptr;
    RaisePointer(Pointer::Up, target, modifiers);
    // A click needs the same node at press and release. Bare stage gives null for both, so it gets
    // Down and Up but no Click.
    if (!pressed || pressed != target) return;
    FTellsClick = true;
    // A guard, so that the flag falls even if a listener throws; otherwise ClickCounts() would
    // work outside a click.
    const auto over = qScopeGuard([this] { FTellsClick = false; });
    if (auto* field = dynamic_cast<TextField*>(target.Get())) field->PointerClicked(field->FromStage(point));
    RaisePointer(Pointer::Click, target, modifiers);
}

void Stage::PointerWheel(QPointF point, int lines, int modifiers) {
    PointerMove(point, modifiers);
    DisplayNode* target = NodeUnder(point);
    if (auto* field = dynamic_cast<TextField*>(target); field && HidesLines(*field))
        return field->SetScrollLine(field->ScrollLine() - lines);
    RaisePointer(Pointer::Wheel, target, modifiers, lines);
}

void Stage::PointerLeave() {
    FPointerInside = false;
    UpdateHover(0);
}

void Stage::ClickAt(QPointF point) {
    PointerDown(point);
    PointerUp(point);
}

void Stage::Toggle(DisplayNode& node) {
    node.SetVisible(!node.Visible());
    ClickCounts();
}

void Stage::CarryDragged() {
    DisplayNode* node = FDrag.Node.Get();
    if (!node || !node->Parent()) return;
    QPointF place = node->Parent()->FromStage(FPointer) + FDrag.Offset;
    // Offset and limits are in the parent's coordinates. Null limits leave the node free, but zero
    // width with some height holds x still; negative sizes would break the clamp.
    if (!FDrag.Limits.isNull()) {
        place.setX(std::clamp(place.x(), FDrag.Limits.left(), FDrag.Limits.right()));
        place.setY(std::clamp(place.y(), FDrag.Limits.top(), FDrag.Limits.bottom()));
    }
    node->Move(place.x(), place.y());
}

bool Stage::KeyDown(int keyCode, int charCode, int modifiers) {
    KeyEvent event(Key::Down);
    Describe(event, keyCode, charCode, modifiers);
    const Ref<DisplayNode> focus = FFocus.Get();
    const bool goesOn = (focus ? focus.Get() : this)->Raise(event);
    // Listeners come first: the field gets the key only if none prevented it and the focus hasn't
    // moved meanwhile.
    if (auto* field = dynamic_cast<TextField*>(focus.Get()); goesOn && field && FFocus.Get() == field)
        field->KeyPressed(event);
    return goesOn;
}

bool Stage::KeyUp(int keyCode, int charCode, int modifiers) {
    KeyEvent event(Key::Up);
    Describe(event, keyCode, charCode, modifiers);
    const Ref<DisplayNode> focus = FFocus.Get();
    return (focus ? focus.Get() : this)->Raise(event);
}

void Stage::Type(const QString& text) {
    if (auto* field = dynamic_cast<TextField*>(FFocus.Get())) field->Insert(text);
}

void Stage::SetFocus(DisplayNode* node) {
    const Ref<DisplayNode> before = FFocus.Get(), now = node;
    if (before == now) return;
    FFocus = node;
    if (before) before->Raise(Focus::Out);
    // A listener to Out may have moved the focus on, and then this node must not be told that it
    // has it.
    if (now && FFocus.Get() == now) now->Raise(::Focus::In);
}

void Stage::SetCursor(Cursors cursor) {
    if (std::exchange(FCursor, cursor) != cursor && OnCursorChange) OnCursorChange();
}

void Stage::ShowCursor(bool shown) {
    if (std::exchange(FCursorShown, shown) != shown && OnCursorChange) OnCursorChange();
}

Stage::Cursors Stage::CursorNow() const {
    if (FCursor != Auto) return FCursor;
    const DisplayNode* under = FHover.empty() ? nullptr : FHover.front().Get();
    if (const auto* field = dynamic_cast<const TextField*>(under)) {
        if (field->HasLinkAt(field->FromStage(FPointer))) return Hand;
        if (field->Selectable()) return Beam;
    }
    // Reached also from a field without link or selection. A plain child inside a button thus
    // shows the button's hand.
    for (const DisplayNode* node = under; node; node = node->Parent())
        if (node->HandCursor() && (node->ButtonMode() || dynamic_cast<const SimpleButton*>(node))) return Hand;
    return Arrow;
}

Painter& Stage::GetPainter() {
    if (!FPainter) FPainter = std::make_unique<Painter>(*this);
    return *FPainter;
}
