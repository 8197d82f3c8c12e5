/*
 * Shows a loading panel over the lobby while primary resources are pending. Once the skin is bound
 * and the loader started, each LogicsPerform reads the pending count, passes it to SLoaderProgress
 * and fades the panel in or out; the bytes come back through ProgressOnChange into the gauge. FMax
 * and FCurrent carry the state from pass to pass, and both are 0 when idle. Show and Hide keep the
 * barrier in step with the panel's visibility.
 */
#include "Processors/Game/Lobby/ModuleLoader/TProcessorModuleLoader.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

namespace {
// Fade uses it twice, for the wait and for the fade itself, so a change takes 600 in all.
constexpr double TIME_Fade = 300;
}

void TProcessorModuleLoader::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    // Has to start hidden, since Show takes a visible panel to mean that the barrier is already
    // up.
    SetVisible(false);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorModuleLoader::ResourcesPerform_UIRequest() {
    if (!TUtilityReflection::GetClass(RESOURCE_ClassName_MC_Loading))
        SResourcesCore->TexturesSwfVital()->LoadPrimary(RESOURCESID_SwfVital_Loading);
    TProcessorLobbyModule::ResourcesPerform_UIRequest();
}

void TProcessorModuleLoader::ResourcesPerform_UIDispatch() {
    const auto clip = TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading);
    // The cast is to a reference, so a clip that is no container throws std::bad_cast instead of
    // giving null.
    FLoading = &dynamic_cast<DisplayContainer&>(*clip);
    AddChild(FLoading);
    // Centred by the size the clip has at this moment, then moved 150 right and 80 down.
    FLoading->Move((STAGE_Width - FLoading->Width()) / 2 + 150, (STAGE_Height - FLoading->Height()) / 2 + 80);

    const Skin skin(FLoading, this), panel = skin.In(RESOURCE_Link_MC_LoadingSmallPanel);
    FUIGauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FUIGauge.SetTypeLabel(TUIGauge::TYPE_LABLE_PERCENTAGE);
    FUIGauge.SetIsLoadMode(true);
    FUIGauge.SetResource(skin.Clip(RESOURCE_Link_MC_ProgressBigBar01));
    skin.Clip(RESOURCE_Link_MC_Effect, FMC_Effect);
    panel.Clip(RESOURCE_Link_MC_Fading, FMC_Fading);
    panel.Text(RESOURCE_Link_TF_ProgressSmall, FTF_ProgressSmall);
    panel.Text(RESOURCE_Link_TF_LoadingTips, FTF_LoadingTips);
    // Set only after the parts are bound, because LogicsPerform_Progress uses the gauge and the
    // texts without checking them.
    FLoaded = true;
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorModuleLoader::LogicsPerform() {
    TProcessorLobbyModule::LogicsPerform();
    if (FLoaded && FStarted) LogicsPerform_Progress();
}

// Other loading screens take the callbacks while they run, and leave them empty.
void TProcessorModuleLoader::LogicsPerform_Progress() {
    // Looked at on every pass, so this screen gets the callbacks back once another has emptied
    // them. If just one is empty, both are replaced.
    if (!SLoaderProgress->OnChange || !SLoaderProgress->OnComplete) {
        SLoaderProgress->OnChange = Bind<&TProcessorModuleLoader::ProgressOnChange>(this);
        SLoaderProgress->OnComplete = [] { SLoaderProgress->Clear(); };
    }
    const qint32 pending = SResourcesCore->PrimaryCount();
    SLoaderProgress->SetPendings(quint32(pending));
    if (pending == 0) {
        // Tests the old maximum and clears it in one step, so the fade out begins once when the
        // queue runs empty and not on each idle pass.
        if (std::exchange(FMax, 0) != 0) Fade(0);
        FCurrent = 0;
        return;
    }
    // FCurrent is still 0 from the idle state, so this is the first pass of a new batch.
    if (FCurrent == 0) {
        FUIGauge.Reset();
        FUIGauge.Update();
        SLoaderProgress->Start();
        Fade(1);
    }
    // Keeps the highest count of the batch, as more may be queued while it loads. With 3, then 5,
    // then 2 pending, the maximum is 5 and the text gets 5 - 2 + 1 = 4 of 5.
    FMax = std::max(FMax, pending);
    FCurrent = pending;
    SLoaderProgress->SetMax(quint32(FMax));
    FTF_ProgressSmall->SetText(
        SLoaderProgress->Retries()
            ? QString(STRING_LOADING::STRING_Retrying)
            : TUtilityString::Format(STRING_LOADING::STRING_ModuleLoad, FMax - FCurrent + 1, FMax));
}

void TProcessorModuleLoader::ProgressOnChange() {
    FUIGauge.SetValue(Numbers::ToInt(double(SLoaderProgress->BytesLoaded())));
    FUIGauge.SetMaximum(Numbers::ToInt(double(SLoaderProgress->BytesTotal())));
    FUIGauge.Update();
}

// After a wait: what has loaded by then was never seen. The barrier is there at once.
void TProcessorModuleLoader::Fade(double alpha) {
    // Otherwise the old fade and the new one would both drive Alpha.
    if (FFading) FFading->Halt();
    // Before a fade to 0 the panel is normally visible already, and Show returns at once.
    Show();
    const auto fade = Create<Tween>(TIME_Fade, Curves::CubicInOut);
    fade->To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, alpha);
    FFading = Create<MotionSequence>();
    // A tween without a target serves as the wait.
    FFading->Append(Create<Tween>(TIME_Fade));
    FFading->Append(fade);
    // The barrier therefore stays up through the wait and the whole fade out.
    if (alpha == 0) FFading->OnEnd = Bind<&TProcessorModuleLoader::Hide>(this);
    FFading->Start();
}

void TProcessorModuleLoader::Show() {
    // Keeps the barrier calls in pairs: a second Show without a Hide between them must not actuate
    // it again. Hide has the matching check.
    if (Visible()) return;
    FMC_Effect->Play();
    FMC_Fading->Play();
    // For this one agent the tip is not set, and the text field keeps what it has.
    if (SParametersCore->AgentID() != CONST_PLATE::PLATE_ID_82) {
        const auto& tips = STRING_LOADING::STRING_LoadingTips;
        FTF_LoadingTips->SetText(tips[qint64(TUtilityMath::RandomRange(0, tips.Count() - 1))]);
    }
    BarrierActuate(this);
    SetVisible(true);
}

void TProcessorModuleLoader::Hide() {
    if (!Visible()) return;
    FMC_Effect->Stop();
    FMC_Fading->Stop();
    BarrierDeactuate(this);
    SetVisible(false);
}
