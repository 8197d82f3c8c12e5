/*
 * Shows a loading panel over the lobby and blocks it with a barrier meanwhile. Once the skin is
 * built and Start was called, each pass of LogicsPerform counts what is loading and fades the
 * panel in or out. Show and Hide check the visibility first, so that barrier and animation are
 * switched on and off in pairs.
 */
#include "Processors/Game/Lobby/Shell/ModuleLoader/TProcessorModuleLoader.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Agent/TParametersCore.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

namespace {
constexpr double TIME_Fade = 300;
}

void TProcessorModuleLoader::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SetVisible(false);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorModuleLoader::ResourcesPerform_UIRequest() {
    // The clip is created by its class name later, so the file is loaded here unless the class is
    // already there.
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_Loading))
        SResourcesCore->TexturesSwfVital()->LoadPrimary(RESOURCESID_SwfVital_Loading);
    TProcessorLobbyModule::ResourcesPerform_UIRequest();
}

void TProcessorModuleLoader::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading);
    FLoading = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FLoading);
    // Centred, then moved 150 to the right and 80 down: a clip 200 wide on a stage of 1000 would
    // stand at 550.
    FLoading->Move((STAGE_Width - FLoading->Width()) / 2 + 150, (STAGE_Height - FLoading->Height()) / 2 + 80);

    FPanel.SetSkin({FLoading, this});
    FLoaded = true;
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorModuleLoader::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    if (FLoaded && FStarted) LogicsPerform_Progress();
}

void TProcessorModuleLoader::LogicsPerform_Progress() {
    // Taken before Count, to be compared with the value after it. Only a step from zero to
    // something fades in: 0 then 3 does, 3 then 2 does not.
    const bool loaded = FPanel.Left() != 0;
    if (FPanel.Count(STRING_LOADING::STRING_ModuleLoad)) return Fade(0);
    if (loaded || FPanel.Left() == 0) return;
    FPanel.Reset();
    Fade(1);
}

// After a wait: what has loaded by then was never seen. The barrier is there at once.
void TProcessorModuleLoader::Fade(double alpha) {
    // The motion before is halted, or two of them would pull at the same alpha.
    if (FFading) FFading->Halt();
    Show();
    const auto fade = Create<Tween>(TIME_Fade, Curves::CubicInOut);
    fade->To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, alpha);
    FFading = Create<MotionSequence>();
    FFading->Append(Create<Tween>(TIME_Fade));
    FFading->Append(fade);
    // The barrier goes only when the fade is over, 300 of waiting and 300 of fading after the
    // call.
    if (alpha == 0) FFading->OnEnd = Bind<&TProcessorModuleLoader::Hide>(this);
    FFading->Start();
}

void TProcessorModuleLoader::Show() {
    if (Visible()) return;
    FPanel.Play(true);
    if (SParametersCore->AgentID() != CONST_PLATE::PLATE_ID_82) FPanel.ShowTip();
    BarrierActuate(this);
    SetVisible(true);
}

void TProcessorModuleLoader::Hide() {
    if (!Visible()) return;
    FPanel.Play(false);
    BarrierDeactuate(this);
    SetVisible(false);
}
