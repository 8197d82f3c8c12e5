#include "Processors/Loading/TProcessorLoading.h"

#include "Externals/TExternalCore.h"
#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Numbers.h"
#include "Platform/Tween.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

void TProcessorLoading::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FBackground = Create<TUIImage>(this);
}

void TProcessorLoading::ResourcesPerform_UIDispatch() {
    ShowBackground();
    FMC_Loading = dynamic_cast<DisplayContainer*>(
        TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading).Get());
    if (FMC_Loading) ShowArtwork();
    SLoaderProgress->OnChange = Bind<&TProcessorLoading::ProcessorOnChange>(this);
    SLoaderProgress->OnComplete = Bind<&TProcessorLoading::ProcessorOnComplete>(this);
    FFollows = true;

    // Character creation follows at once: what it needs comes along.
    if (SParametersCore->IsNewUser()) {
        SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
        SResourcesCore->TexturesSwfCommon()->LoadPrimary(RESOURCESID_Swf_Common);
        SResourcesCore->TexturesSwfCreateChar()->LoadPrimary(CONST_ACCOUNT::RESOURCESID_Swf_Account);
    }
    FIsLoadCompleted = true;
    TProcessor::ResourcesPerform_UIDispatch();
}

void TProcessorLoading::ShowBackground() {
    const auto texture = SResourcesCore->TexturesLobby()->GetTextureByIdentifier(FLoadingPictureId);
    if (!texture) return;
    FBackground->SetSequence(texture->GetAnimationSequenceByIndex(0));
    FBackground->Move((STAGE_Width - FBackground->Width()) / 2, (STAGE_Height - FBackground->Height()) / 2);
}

void TProcessorLoading::ShowArtwork() {
    AddChild(FMC_Loading);
    FMC_Loading->Move((STAGE_Width - FMC_Loading->Width()) / 2 + 150, (STAGE_Height - FMC_Loading->Height()) / 2 + 260);

    const Skin skin(FMC_Loading, this), panel = skin.In(RESOURCE_Link_MC_LoadingSmallPanel);
    FUIGaugeHorizontal.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FUIGaugeHorizontal.SetTypeLabel(TUIGauge::TYPE_LABLE_PERCENTAGE);
    FUIGaugeHorizontal.SetIsLoadMode(true);
    FUIGaugeHorizontal.SetResource(&skin.Part<TimelineClip>(RESOURCE_Link_MC_ProgressBigBar01));
    skin.Part<DisplayContainer>(RESOURCE_Link_MC_Head).SetVisible(false);
    skin.Clip(RESOURCE_Link_MC_Effect, FMC_Effect);
    panel.Clip(RESOURCE_Link_MC_Fading, FMC_Fading);
    panel.Text(RESOURCE_Link_TF_ProgressSmall, FTF_ProgressSmall);
    if (SParametersCore->AgentID() != CONST_PLATE::PLATE_ID_82)
        panel.Part<TextField>(RESOURCE_Link_TF_LoadingTips)
            .SetText(STRING_LOADING::STRING_LoadingTips[qint64(TUtilityMath::RandomRange(0, 9))]);
    PlayEffects(true);
}

void TProcessorLoading::PlayEffects(bool play) {
    for (TimelineClip* clip : {FMC_Effect.Get(), FMC_Fading.Get()}) {
        if (!clip) continue;
        if (play) clip->Play();
        else clip->Stop();
    }
}

void TProcessorLoading::LogicsPerform() {
    TProcessor::LogicsPerform();
    if (Visible() && FIsLoadCompleted) LogicsPerform_ProgressPercentage();
}

void TProcessorLoading::LogicsPerform_ProgressPercentage() {
    const qint32 pending = SResourcesCore->PrimaryCount();
    SLoaderProgress->SetPendings(quint32(pending));
    if (pending > 0) {
        if (FCurrent == 0) SLoaderProgress->Start();
        FMax = std::max(FMax, pending);
        FCurrent = pending;
        if (!std::exchange(FIsSendLoadStartStatistical, true))
            SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_LoadStart);
    } else if (FMax != 0) {
        FMax = FCurrent = 0;
        ProcessorLoadingCompleted();
    }

    if (!FTF_ProgressSmall) return;
    if (FMax != 0) {
        SLoaderProgress->SetMax(quint32(FMax));
        FTF_ProgressSmall->SetText(
            SLoaderProgress->Retries()
                ? QString(STRING_LOADING::STRING_Retrying)
                : TUtilityString::Format(STRING_LOADING::STRING_ResourcesLoad, FMax - FCurrent + 1, FMax));
    } else if (!std::exchange(FIsSendLoadEndStatistical, true)) {
        SExternalCore->GameStatistical(CONST_ACCOUNT::STATISTICALSETP_LoadEnd);
    }
}

void TProcessorLoading::ProcessorLoadingCompleted() {
    if (OnLoadingCompleted) OnLoadingCompleted(this);
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(this, 0, FTweenTick);
}

void TProcessorLoading::ProcessorOnChange() {
    if (!FMC_Loading) return;
    FUIGaugeHorizontal.SetValue(Numbers::ToInt(double(SLoaderProgress->BytesLoaded())));
    FUIGaugeHorizontal.SetMaximum(Numbers::ToInt(double(SLoaderProgress->BytesTotal())));
    FUIGaugeHorizontal.Update();
}

// Others follow the progress from now on.
void TProcessorLoading::ProcessorOnComplete() {
    if (!std::exchange(FFollows, false)) return;
    SLoaderProgress->Clear();
    SLoaderProgress->OnChange = nullptr;
    SLoaderProgress->OnComplete = nullptr;
}

void TProcessorLoading::Dispose() {
    ProcessorOnComplete(); // it didn't come when a download failed
    PlayEffects(false);
    FMC_Effect = FMC_Fading = nullptr;
    FTF_ProgressSmall = nullptr;
    FBackground->RemoveFromParent();
    FBackground->Dispose();
    FUIGaugeHorizontal.Dispose();
    if (FMC_Loading) FMC_Loading->RemoveFromParent();
    FMC_Loading = nullptr;
    SResourcesCore->PerformAutoReleaseResources(CONST_MODULES::MODULE_Loading);
    TProcessor::Dispose();
}
