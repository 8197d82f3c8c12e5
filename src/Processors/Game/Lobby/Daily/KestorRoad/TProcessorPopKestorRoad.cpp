/*
 * Slides a small panel in from the right edge to show the current growth road task, and opens the
 * road at that task on a click. The task comes from CurrShowTaskId in the shared road data, so
 * that must be set before Show is called. UpdateUI copies it and redraws, while Show and Hide move
 * the panel and swap the open and close buttons.
 */
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorPopKestorRoad.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"
#include "Logics/KestorRoad/TKestorRoadData.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorKestorRoad.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_KESTORROAD.h"
#include "Utilities/GreyLook.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

namespace {
constexpr double INIT_SCENE_WIDTH = 207, INIT_SCENE_HEIGHT = 340, X_Hidden = 1222, TIME_Slide = 500;
} // namespace

void TProcessorPopKestorRoad::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    Load();
}

void TProcessorPopKestorRoad::ResourcesPerform_UIDispatch() {
    const auto made = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_GrowRoadTip);
    FPanel = &dynamic_cast<TimelineClip&>(*made);
    const Skin skin(FPanel, this);
    skin.Clip(u"MC_View"_s, FView);
    const Skin view = skin.In(u"MC_View"_s);
    view.Clip(u"MC_Effect"_s, FEffect);
    view.Clip(u"MC_Icon"_s, FIcon);
    view.Text(u"TF_Title"_s, FTitle);
    view.Text(u"TF_Context"_s, FContext);
    skin.Button<&TProcessorPopKestorRoad::Hide>(u"MC_Close"_s, FClose);
    skin.Button<&TProcessorPopKestorRoad::Show>(u"MC_Open"_s, FOpen);
    FView->SetHandCursor(true);
    FView->SetButtonMode(true);
    FView->On<&TProcessorPopKestorRoad::ViewOnClick>(Pointer::Click, this);
    FView->On<&TProcessorPopKestorRoad::ViewOnOver>(Pointer::RollOver, this);
    FView->On<&TProcessorPopKestorRoad::ViewOnOut>(Pointer::RollOut, this);
    // Starts with its origin at the right edge of the stage, from where Show slides it in.
    FPanel->Move(STAGE_Width, INIT_SCENE_HEIGHT);
    AddChild(FPanel);
    // The task or the visibility may have been set before the panel existed, so they are applied
    // now.
    UpdateUI();
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorPopKestorRoad::SetViewVisible(bool visible) {
    FViewVisible = visible;
    UpdateUI();
}

void TProcessorPopKestorRoad::UpdateUI() {
    // Copied before the panel check, so FMission is current even while there is nothing to draw.
    FMission = SLogicsCore->KestorRoadData()->CurrShowTaskId;
    if (!FPanel) return;
    const auto row = FindRow<TKestorRoadTask>(FMission);
    FPanel->SetVisible(FViewVisible && row);
    if (!row) return;
    const TKestorRoadMission* mission = SLogicsCore->KestorRoadData()->GetMissionById(FMission);
    // A task without stored state counts as locked, which turns the panel grey below.
    const quint8 status = mission ? mission->MissionStatus : quint8(TKestorRoadMission::TASK_Lock);
    const bool finished = status == TKestorRoadMission::TASK_FINISH;
    FIcon->GoToAndStop(int(row->Picture));
    FTitle->SetText(row->Name);
    FContext->SetText(finished ? row->Description + STRING_KESTORROAD::STRING_COMPLETE : row->Description);
    FEffect->SetVisible(finished);
    if (finished) FEffect->GoToAndPlay(1);
    else FEffect->Stop();
    SetGrey(FPanel, status == TKestorRoadMission::TASK_Lock);
}

void TProcessorPopKestorRoad::Show() {
    UpdateUI();
    if (!FPanel) return;
    FOpen->SetVisible(false);
    FClose->SetVisible(true);
    // The panel slides in only for a task and in the main city; it stops 207 short of the stage
    // width, so that its own width fits.
    if (FMission && SLogicsCore->Character()->RoleSencePosition == SCENEPOSITION_MAINCITY)
        SlideTo(STAGE_Width - INIT_SCENE_WIDTH);
}

void TProcessorPopKestorRoad::Hide() {
    FOpen->SetVisible(true);
    FClose->SetVisible(false);
    SlideTo(X_Hidden);
}

void TProcessorPopKestorRoad::SlideTo(double x) {
    // The tween works through accessors of DisplayNode, hence the cast to that base.
    Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(static_cast<DisplayNode*>(FPanel.Get()), x, TIME_Slide);
}

void TProcessorPopKestorRoad::ViewOnClick() {
    const auto row = FindRow<TKestorRoadTask>(FMission);
    // The order matches what MountPerform reads: tab, page, task. Passing more than the tab makes
    // the window keep to this task.
    if (row)
        Open<TProcessorKestorRoad>(quint32(TProcessorKestorRoad::TAB_TYPE_Kestor_ROAD), quint32(row->Type), FMission);
}
