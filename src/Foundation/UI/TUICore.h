#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Platform/Display/Stage.h"

class TUIComponent;

// The input and stage state that all components share. The root object makes it before the root component.
class TUICore : public DisplayContainer {
public:
    void Construct(Stage* stage);

    Stage* UIStage() const { return FUIStage; }
    quint32 StageWidth() const { return FStageWidth; }
    quint32 StageHeight() const { return FStageHeight; }
    void UpdateStageSize(); // from the stage, within the limits of the layout

    // The pointer on the stage, as of this frame.
    const TCoordinate& MouseCoordinate() const { return FMouseCoordinate; }
    void Update();

    // The component with the capture draws its own cursor in place of the system's.
    TUIComponent* MouseCapturingComponent() const { return FMouseCapturingComponent.Get(); }
    void MouseCaptureSet(TUIComponent* component);
    void MouseCaptureRelease(const TUIComponent* component); // by its holder only
    // The first one wins until it is released.
    TUIComponent* MouseHoveringComponent() const { return FMouseHoveringComponent.Get(); }
    void MouseHoverSet(TUIComponent* component);
    void MouseHoverRelease() { FMouseHoveringComponent = nullptr; }
    bool MouseHovering(const TUIComponent* component) const {
        return component && MouseHoveringComponent() == component;
    }

    TUIComponent* ModalComponent() const; // the top one
    void ModalSet(TUIComponent* component);
    void ModalRelease(const TUIComponent* component);
    qint32 OverlayCount() const { return 0; }

    // A drag picture shows only while it is dragged.
    void MouseStartDrag(TUIComponent* component, bool lockCentre = false);
    void MouseStopDrag(TUIComponent* component);
    void MouseSetCursor(Stage::Cursors style);

    TUIComponent* DragSource() const { return FDragSource.Get(); }
    void SetDragSource(TUIComponent* source);
    const Ref<Object>& DragObject() const { return FDragObject; }
    void SetDragObject(Ref<Object> object) { FDragObject = std::move(object); }
    bool DragAccept() const { return FDragAccept; }
    void SetDragAccept(bool accept) { FDragAccept = accept; }

    bool ShiftKey() const { return FShiftKey; }
    bool CtrlKey() const { return FCtrlKey; }
    void SetShiftKey(bool down) { FShiftKey = down; }
    void SetCtrlKey(bool down) { FCtrlKey = down; }

private:
    void StageOnKey(KeyEvent& event);

    Stage* FUIStage = nullptr;
    TCoordinate FMouseCoordinate;
    Weak<TUIComponent> FMouseCapturingComponent, FMouseHoveringComponent, FDragSource;
    std::vector<Weak<TUIComponent>> FModalComponents;
    Ref<Object> FDragObject;
    quint32 FStageWidth = 0, FStageHeight = 0;
    bool FDragAccept = false, FShiftKey = false, FCtrlKey = false;
};
