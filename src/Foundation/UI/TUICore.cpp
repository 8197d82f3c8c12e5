/*
 * Holds the input and stage state that components share: size, pointer, modifier keys, and who has
 * the capture, the hover, the modal places and the drag. Construct has to run first, because the
 * rest reaches the stage through FUIStage. Key events then arrive by themselves, while the pointer
 * and the size are read from the stage only when Update and UpdateStageSize are called. Components
 * are kept as weak references, so one that is gone reads as none.
 */
#include "Foundation/UI/TUICore.h"

#include "Foundation/UI/TUIComponent.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_COMMON.h"

void TUICore::Construct(Stage* stage) {
    FUIStage = stage;
    FStageWidth = CONST_COMMON::STAGE_Width;
    FStageHeight = CONST_COMMON::STAGE_Height;
    stage->AddChild(this);
    stage->On<&TUICore::StageOnKey>(Key::Down, this);
    stage->On<&TUICore::StageOnKey>(Key::Up, this);
}

// Runs for each key that goes down or up, not for Shift and Ctrl alone, so the flags follow the
// latest key event.
void TUICore::StageOnKey(KeyEvent& event) {
    FShiftKey = event.Shift;
    FCtrlKey = event.Ctrl;
}

void TUICore::UpdateStageSize() {
    const QSize shown = FUIStage->ShownSize();
    // The cap comes first and the floor last, so a stage smaller than the minimum still reports
    // the minimum.
    FStageWidth = std::max<quint32>(std::min<quint32>(shown.width(), CONST_COMMON::STAGE_Max_Width),
                                    CONST_COMMON::STAGE_Min_Width);
    FStageHeight = std::max<quint32>(std::min<quint32>(shown.height(), CONST_COMMON::STAGE_Max_Height),
                                     CONST_COMMON::STAGE_Min_Height);
}

void TUICore::Update() {
    const QPointF pointer = FUIStage->PointerPoint();
    FMouseCoordinate = {Numbers::ToInt(pointer.x()), Numbers::ToInt(pointer.y())};
}

// Takes the capture over without telling a former holder, whose later release then changes
// nothing.
void TUICore::MouseCaptureSet(TUIComponent* component) {
    FMouseCapturingComponent = component;
    FUIStage->ShowCursor(false);
}

// Once the holder is gone the reference is empty, and a call from anyone brings the system's
// cursor back. Otherwise the cursor would stay hidden after a holder that was discarded.
void TUICore::MouseCaptureRelease(const TUIComponent* component) {
    // A holder that is being discarded is already out of reach.
    if (FMouseCapturingComponent && FMouseCapturingComponent.Get() != component) return;
    FMouseCapturingComponent = nullptr;
    FUIStage->ShowCursor(true);
}

void TUICore::MouseHoverSet(TUIComponent* component) {
    if (!FMouseHoveringComponent) FMouseHoveringComponent = component;
}

TUIComponent* TUICore::ModalComponent() const {
    // The test comes before the decrement, so the unsigned index stops at 0 without wrapping.
    // Entries whose component is gone are passed over, and the latest living one is on top.
    for (size_t i = FModalComponents.size(); i-- > 0;)
        if (FModalComponents[i]) return FModalComponents[i].Get();
    return nullptr;
}

// A component that is already listed keeps its place and isn't raised to the top.
void TUICore::ModalSet(TUIComponent* component) {
    for (const auto& each : FModalComponents)
        if (each.Get() == component) return;
    FModalComponents.emplace_back(component);
}

void TUICore::ModalRelease(const TUIComponent* component) {
    // Also sweeps out the entries whose component is gone.
    std::erase_if(FModalComponents, [&](const auto& each) { return !each || each.Get() == component; });
}

void TUICore::MouseStartDrag(TUIComponent* component, bool lockCentre) {
    component->StartDrag(lockCentre);
    component->SetVisible(true);
}

void TUICore::MouseStopDrag(TUIComponent* component) {
    component->StopDrag();
    component->SetVisible(false);
}

void TUICore::MouseSetCursor(Stage::Cursors style) { FUIStage->SetCursor(style); }
void TUICore::SetDragSource(TUIComponent* source) { FDragSource = source; }
