#include "Processors/Game/Battle/TProcessorBattleLoading.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Agent/TParametersCore.h"
#include "Platform/Numbers.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Constants/CONST_PLATE.h"
#include "Resources/Strings/STRING_LOADING.h"
#include "Resources/Strings/STRING_LOBBY.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;
using namespace CONST_LOADING;

namespace {
Ptr<TTexture> Background(quint32 texture) { return SResourcesCore->TexturesLobby()->GetTextureByIdentifier(texture); }

void Play(TimelineClip* clip, bool play) {
    if (!clip) return;
    if (play) clip->Play();
    else clip->Stop();
}
} // namespace

void TProcessorBattleLoading::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FBackground = Create<TUIImage>(this);
    SetVisible(false);
}

void TProcessorBattleLoading::LoadNextBackground() {
    const int index = Random::Below(int(STRING_LOBBY::RESOURCESID_Textures_BattleLoadingBackgroudVec.Count()));
    FCurTextureId = quint32(CONST_PLATE::GetBattleLoadingID(index, SParametersCore->AgentID()));
    SResourcesCore->TexturesLobby()->LoadPrimary(FCurTextureId);
}

void TProcessorBattleLoading::ShowBackground(Ptr<TTexture> texture) {
    const auto sequence = texture ? texture->GetAnimationSequenceByIndex(0) : nullptr;
    if (!sequence || !sequence->GetAnimationFrameByTick(0)) return;
    FBackground->SetSequence(sequence);
    FBackground->Move((STAGE_Width - FBackground->Width()) / 2, (STAGE_Height - FBackground->Height()) / 2);
}

void TProcessorBattleLoading::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfVital()->LoadPrimary(RESOURCESID_SwfVital_Loading);
    LoadNextBackground();
    TProcessor::ResourcesPerform_UIRequest();
}

void TProcessorBattleLoading::ResourcesPerform_UIWait() {
    if (!SResourcesCore->Loading()) TProcessor::ResourcesPerform_UIWait();
}

void TProcessorBattleLoading::ResourcesPerform_UIDispatch() {
    ShowBackground(Background(FCurTextureId));
    FSkin = dynamic_cast<DisplayContainer*>(
        TUtilityReflection::CreateDisplayObjectInstance(RESOURCE_ClassName_MC_Loading).Get());
    AddChild(FSkin);
    FSkin->Move((STAGE_Width - FSkin->Width()) / 2 + 150, (STAGE_Height - FSkin->Height()) / 2 + 260);

    const Skin skin(FSkin, this), panel = skin.In(RESOURCE_Link_MC_LoadingSmallPanel);
    FGauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FGauge.SetTypeLabel(TUIGauge::TYPE_LABLE_PERCENTAGE);
    FGauge.SetIsLoadMode(true);
    FGauge.SetResource(skin.Clip(RESOURCE_Link_MC_ProgressBigBar01));
    FGauge.Update();
    skin.Clip(RESOURCE_Link_MC_Head)->SetVisible(false);
    skin.Clip(RESOURCE_Link_MC_Effect, FMC_Effect);
    panel.Clip(RESOURCE_Link_MC_Fading, FMC_Fading);
    FMC_Fading->SetVisible(false);
    panel.Text(RESOURCE_Link_TF_ProgressSmall, FTF_ProgressSmall);
    panel.Text(RESOURCE_Link_TF_LoadingTips, FTF_LoadingTips);
    TProcessor::ResourcesPerform_UIDispatch();
}

void TProcessorBattleLoading::StartLoading() {
    SLoaderProgress->OnChange = Bind<&TProcessorBattleLoading::ProcessorOnChange>(this);
    SLoaderProgress->OnComplete = Bind<&TProcessorBattleLoading::ProcessorOnComplete>(this);
    PlayEffects(true);
    SetVisible(true);
    FStartLoading = true;
}

void TProcessorBattleLoading::EndLoading() {
    PlayEffects(false);
    SLoaderProgress->Clear();
    SLoaderProgress->OnChange = nullptr;
    if (FSkin) {
        FGauge.Reset();
        FGauge.Update(); // the bar too
    }
    SetVisible(false);
    FStartLoading = false;
}

// Each start shows the background that the one before it has loaded, and loads one for the next.
void TProcessorBattleLoading::PlayEffects(bool play) {
    Play(FMC_Effect, play);
    Play(FMC_Fading, play);
    if (!play) return;
    if (std::exchange(FIsRandom, false)) LoadNextBackground();
    if (const auto next = Background(FCurTextureId)) {
        ShowBackground(next);
        LoadNextBackground();
    }
    const auto& tips = STRING_LOADING::STRING_LoadingTips;
    if (FTF_LoadingTips) FTF_LoadingTips->SetText(tips[qint64(TUtilityMath::RandomRange(0, double(tips.Count() - 1)))]);
}

void TProcessorBattleLoading::LogicsPerform() {
    TProcessor::LogicsPerform();
    if (!Visible() || !FStartLoading) return;
    const qint32 pending = SResourcesCore->PrimaryCount();
    SLoaderProgress->SetPendings(quint32(pending));
    if (pending == 0) {
        FMax = FCurrent = 0;
        if (OnLoadingCompleted) OnLoadingCompleted(this);
        return;
    }
    if (FCurrent == 0) SLoaderProgress->Start();
    FMax = std::max(FMax, pending);
    FCurrent = pending;
    if (!FTF_ProgressSmall) return;
    SLoaderProgress->SetMax(quint32(FMax));
    FTF_ProgressSmall->SetText(
        SLoaderProgress->Retries()
            ? QString(STRING_LOADING::STRING_Retrying)
            : TUtilityString::Format(STRING_LOADING::STRING_ModuleLoad, FMax - FCurrent + 1, FMax));
}

void TProcessorBattleLoading::ProcessorOnChange() {
    if (!FSkin) return;
    FGauge.SetValue(Numbers::ToInt(double(SLoaderProgress->BytesLoaded())));
    FGauge.SetMaximum(Numbers::ToInt(double(SLoaderProgress->BytesTotal())));
    FGauge.Update();
}

void TProcessorBattleLoading::ProcessorOnComplete() { SLoaderProgress->OnComplete = nullptr; }

void TProcessorBattleLoading::Dispose() {
    PlayEffects(false);
    FBackground->Dispose();
    FGauge.Dispose();
    if (FSkin) FSkin->RemoveFromParent();
    FSkin = nullptr;
    FMC_Effect = FMC_Fading = nullptr;
    FTF_ProgressSmall = FTF_LoadingTips = nullptr;
    TProcessor::Dispose();
}
