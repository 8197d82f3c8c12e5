/*
 * Shows an animation in the middle of the stage while the game waits for the server. Construct
 * starts the resource steps: request the module, wait for it, then build the clip and link its two
 * moving parts. ShowLoading and HideLoading switch visibility and movement together.
 */
#include "Processors/Game/SocketLoading/TProcessorWindowSocketLoading.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Platform/Display/Module.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Utilities/Skin.h"

using namespace CONST_LOADING;

void TProcessorWindowSocketLoading::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorWindowSocketLoading::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfVital()->LoadPrimary(RESOURCESID_SwfVital_SocketLoading);
    TProcessorGame::ResourcesPerform_UIRequest();
}

// It is there before anything else is.
void TProcessorWindowSocketLoading::ResourcesPerform_UIWait() {
    if (!SResourcesCore->TexturesSwfVital()->Loading()) SetResourcesState(RESOURCESSTATE_UIDispatch);
}

void TProcessorWindowSocketLoading::ResourcesPerform_UIDispatch() {
    const auto made = SModules->Make(RESOURCE_ClassName_MC_SocketLoading);
    // If the module doesn't yield a container, the window stays empty, but the base step below
    // still runs and the resource steps can finish.
    if (auto* clip = dynamic_cast<DisplayContainer*>(made.Get())) {
        AddChild(clip);
        clip->SetX((CONST_COMMON::STAGE_Width - clip->Width()) / 2);
        clip->SetY((CONST_COMMON::STAGE_Height - clip->Height()) / 2);
        const Skin skin(clip, this);
        skin.Clip(RESOURCE_Link_MC_Effect, FMC_Effect);
        skin.Clip(RESOURCE_Link_MC_KestorAnim, FMC_KestorAnim);
        PlayEffects();
    }
    TProcessorGame::ResourcesPerform_UIDispatch();
}

void TProcessorWindowSocketLoading::PlayEffects(bool play) {
    for (TimelineClip* clip : {FMC_Effect.Get(), FMC_KestorAnim.Get()}) {
        // Both pointers are null until the dispatch step has linked them, and ShowLoading may be
        // called earlier than that. PlayEffects in the dispatch step then makes up for the missed
        // start.
        if (!clip) continue;
        if (play) clip->Play();
        else clip->Stop();
    }
}

void TProcessorWindowSocketLoading::ShowLoading() {
    PlayEffects();
    SetVisible(true);
}

void TProcessorWindowSocketLoading::HideLoading() {
    PlayEffects(false);
    SetVisible(false);
}
