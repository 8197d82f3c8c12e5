/*
 * Shows the loading screen and follows the progress until everything is there. The dispatch step
 * puts up the picture and the artwork and then sets FIsLoadCompleted, which lets LogicsPerform
 * count. When the panel's count is done, the owner is told and the screen fades out. The start and
 * the end of loading are each reported once.
 */
#include "Processors/Loading/TProcessorLoading.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

void TProcessorLoading::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FBackground = Create<TUIImage>(this);
}

void TProcessorLoading::ResourcesPerform_UIDispatch() {
    ShowBackground();
    // Null if the class is missing or is no container; the screen then goes on without the
    // artwork.
    FMC_Loading = dynamic_cast<DisplayContainer*>(
        TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading).Get());
    if (FMC_Loading) ShowArtwork();

    // Character creation follows at once: what it needs comes along.
    if (SParametersCore->IsNewUser()) {
        // Asked for before FIsLoadCompleted is set, thus before this screen begins to count.
        SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
        SResourcesCore->TexturesSwfCommon()->LoadPrimary(RESOURCESID_Swf_Common);
        SResourcesCore->TexturesSwfCreateChar()->LoadPrimary(CONST_ACCOUNT::RESOURCESID_Swf_Account);
    }
    FIsLoadCompleted = true;
    TProcessor::ResourcesPerform_UIDispatch();
}

void TProcessorLoading::ShowBackground() {
    // Without the texture the background stays empty, which does not hold up the loading.
    const auto texture = SResourcesCore->TexturesLobby()->GetTextureByIdentifier(FLoadingPictureId);
    if (!texture) return;
    FBackground->SetSequence(texture->GetAnimationSequenceByIndex(0));
    // Centred on the stage. A picture wider or higher than the stage gets a negative position and
    // sticks out equally on both sides.
    FBackground->Move((STAGE_Width - FBackground->Width()) / 2, (STAGE_Height - FBackground->Height()) / 2);
}

void TProcessorLoading::ShowArtwork() {
    AddChild(FMC_Loading);
    // Placed 150 to the right of the centre and 260 below it.
    FMC_Loading->Move((STAGE_Width - FMC_Loading->Width()) / 2 + 150, (STAGE_Height - FMC_Loading->Height()) / 2 + 260);

    const Skin skin(FMC_Loading, this);
    FPanel.SetSkin(skin);
    skin.Part<DisplayContainer>(RESOURCE_Link_MC_Head).SetVisible(false);
    // This one platform gets no tip.
    if (SParametersCore->AgentID() != CONST_PLATE::PLATE_ID_82) FPanel.ShowTip();
    FPanel.Play(true);
}

void TProcessorLoading::LogicsPerform() {
    TProcessor::LogicsPerform();
    // Before the dispatch step the panel has no skin, and a hidden screen need not count.
    if (Visible() && FIsLoadCompleted) LogicsPerform_ProgressPercentage();
}

void TProcessorLoading::LogicsPerform_ProgressPercentage() {
    if (FPanel.Count(STRING_LOADING::STRING_ResourcesLoad)) ProcessorLoadingCompleted();
    if (ResourcesLoading()) {
        // The exchange sets the flag and returns its old value, so only the first pass sends the
        // report, though this runs again and again.
        if (!std::exchange(FIsSendLoadStartStatistical, true))
            SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_LoadStart);
    } else if (FMC_Loading && !std::exchange(FIsSendLoadEndStatistical, true)) {
        SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_LoadEnd);
    }
}

void TProcessorLoading::ProcessorLoadingCompleted() {
    // The owner hears of it before the fade begins, so what comes next can already stand behind
    // the screen.
    if (OnLoadingCompleted) OnLoadingCompleted(this);
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, 0, FTweenTick);
}

void TProcessorLoading::Dispose() {
    // The panel lets go first, while the clip it was skinned with is still there.
    FPanel.Release();
    FBackground->RemoveFromParent();
    FBackground->Dispose();
    if (FMC_Loading) FMC_Loading->RemoveFromParent();
    FMC_Loading = nullptr;
    // Released only after the picture and the artwork have left the screen, since they may still
    // draw from these resources.
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::MODULE_Loading);
    TProcessor::Dispose();
}
