/*
 * Turns clicks and a held button on the ground into walks of the player's figure. The pointer
 * handlers walk at once, or start and end the count of held frames; LogicsPerform advances that
 * count and walks again while the button stays down. Each way ends in WalkTo, which needs both a
 * ground and a figure and otherwise does nothing.
 */
#include "Processors/Game/Lobby/Common/Scenes/TLayerLittleScript.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Platform/Display/TimelineClip.h"
#include "Processors/Game/Lobby/Common/Scenes/TLayerBackGround.h"
#include "Resources/Constants/CONST_MainScene.h"

using namespace CONST_MainScene;

namespace {
constexpr qint32 FRAMES_LongClick = 12, FRAMES_Follow = 6;
} // namespace

void TLayerLittleScript::Construct(TUIComponent* scene) {
    TProcessorGame::Construct(scene);
    // Heard on the whole stage and in the capture phase, so letting go over something else ends
    // the following too.
    Stage::Main().On<&TLayerLittleScript::StageOnUp>(Pointer::Up, this, {.Capture = true});
}

void TLayerLittleScript::SetMouseEventObject(TLayerBackGround* ground) {
    FGround = ground;
    ground->On<&TLayerLittleScript::GroundOnDown>(Pointer::Down, this);
    ground->On<&TLayerLittleScript::GroundOnClick>(Pointer::Click, this);
}

void TLayerLittleScript::SetMainRole(IRole* role) {
    FMainRole = role;
    // The weak figure tells WalkTo whether the raw FMainRole can still be used; a role that is no
    // TUIComponent gives null here, and clicks then do nothing.
    FMainRoleFigure = dynamic_cast<TUIComponent*>(role);
}

void TLayerLittleScript::ResourcesPerform_UIRequest() {
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_ClickMark))
        SResourcesCore->TexturesSwfLobby()->LoadPrimary(RESOURCESID_SWF_MainScene);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TLayerLittleScript::ResourcesPerform_UIDispatch() {
    const auto mark = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_ClickMark);
    FMark = dynamic_cast<TimelineClip*>(mark.Get());
    if (FMark) {
        FMark->SetTakesPointer(false);
        FMark->SetChildrenTakePointer(false);
        FMark->SetVisible(false);
    }
    TProcessorGame::ResourcesPerform_UIDispatch();
}

// What stands on the ground has clicks of its own.
void TLayerLittleScript::GroundOnDown(PointerEvent& event) {
    if (event.Target == FGround.Get()) FHeldFrames = 1;
}

void TLayerLittleScript::GroundOnClick(PointerEvent& event) {
    if (event.Target == FGround.Get()) WalkTo(event.StagePoint);
}

void TLayerLittleScript::LogicsPerform() {
    TProcessorGame::LogicsPerform();
    if (FMark && FMark->Visible()) {
        // FTarget is in map coordinates, the mark in screen ones: target 500 with the map scrolled
        // by 300 puts it at 200, and at 150 once the scroll is 350.
        FMark->SetX(FTarget.x() - SLogicsCore->ScreenMapX());
        FMark->SetVisible(FMark->IsPlaying());
    }
    if (FHeldFrames == 0 || !LongClickMove) return;
    // The count starts at 1 on the press, so the first walk comes at 18, then at 24, 30 and so on;
    // 12 itself isn't enough.
    if (++FHeldFrames > FRAMES_LongClick && FHeldFrames % FRAMES_Follow == 0) WalkTo(Stage::Main().PointerPoint());
}

void TLayerLittleScript::WalkTo(QPointF stage) {
    if (!FMainRoleFigure || !FGround) return;
    FTarget = FGround->OnGround(FGround->FromStage(stage) + QPointF(SLogicsCore->ScreenMapX(), 0));
    FMainRole->SetupTargetPosition(FTarget.x(), FTarget.y(), RoleMoveSpeed);
    if (FMark) {
        FGround->AddChildAt(FMark, 1); // on the picture, beneath all feet
        FMark->Move(FTarget.x() - SLogicsCore->ScreenMapX(), FTarget.y());
        FMark->SetVisible(true);
        FMark->GoToAndPlay(1);
    }
    if (ChangeRolePositionByMouse) ChangeRolePositionByMouse();
}
