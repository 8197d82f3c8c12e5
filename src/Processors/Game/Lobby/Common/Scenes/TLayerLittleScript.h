#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/Scenes/Role/TUIRole.h"
#include "Processors/TProcessorGame.h"

class TLayerBackGround;

// Walks the player to where the ground is clicked, and marks the place. He follows the pointer while it is held down.
class TLayerLittleScript : public TProcessorGame {
public:
    void Construct(TUIComponent* scene);
    void LogicsPerform() override;

    void SetMouseEventObject(TLayerBackGround* ground);
    void SetMainRole(IRole* role);                   // a figure
    std::function<void()> ChangeRolePositionByMouse; // he is on his way
    bool LongClickMove = true;

    double TargetMapX() const { return FTarget.x(); }
    double TargetMapY() const { return FTarget.y(); }

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void GroundOnDown(PointerEvent& event);
    void GroundOnClick(PointerEvent& event);
    void StageOnUp() { FHeldFrames = 0; }
    void WalkTo(QPointF stage);

    Weak<TLayerBackGround> FGround;
    Weak<TUIComponent> FMainRoleFigure;
    IRole* FMainRole = nullptr; // good as long as its figure is there
    Ref<TimelineClip> FMark;
    QPointF FTarget;
    qint32 FHeldFrames = 0; // since the button went down; 0: it is up
};
