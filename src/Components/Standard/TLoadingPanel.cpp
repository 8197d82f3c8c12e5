/*
 * Joins two sources of progress: Count polls the number of pending downloads, while the loader's
 * events bring the bytes for the bar. Count also feeds the loader its pending number and its
 * maximum, and tells the caller once when a wave has ended. The skin can come and go in the
 * meantime; the clips and texts are checked before use, and counting goes on without them.
 */
#include "Components/Standard/TLoadingPanel.h"

#include "Foundation/LoaderQueue/TLoaderProgress.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_LOADING.h"
#include "Resources/Strings/STRING_LOADING.h"

using namespace CONST_LOADING;

TLoadingPanel::TLoadingPanel() {
    SLoaderProgress->OnChange += Bind<&TLoadingPanel::ProgressOnChange>(this);
    SLoaderProgress->OnComplete += Bind<&TLoadingPanel::ProgressOnComplete>(this);
}

void TLoadingPanel::SetSkin(const Skin& skin) {
    const Skin panel = skin.In(RESOURCE_Link_MC_LoadingSmallPanel);
    FGauge.SetModeGauge(TUIGauge::MODE_PROGRESS_PERCENTAGE);
    FGauge.SetTypeLabel(TUIGauge::TYPE_LABLE_PERCENTAGE);
    FGauge.SetIsLoadMode(true);
    FGauge.SetResource(skin.Clip(RESOURCE_Link_MC_ProgressBigBar01));
    skin.Clip(RESOURCE_Link_MC_Effect, FMC_Effect);
    panel.Clip(RESOURCE_Link_MC_Fading, FMC_Fading);
    panel.Text(RESOURCE_Link_TF_ProgressSmall, FTF_ProgressSmall);
    panel.Text(RESOURCE_Link_TF_LoadingTips, FTF_LoadingTips);
    // Play may have been called before there was a skin, so its state is applied to the new clips.
    Play(FPlays);
}

void TLoadingPanel::Release() {
    // Stops the clips while they are still held. It also clears the playing state, so a later skin
    // stands still until Play(true).
    Play(false);
    FGauge.Dispose();
    FMC_Effect = FMC_Fading = nullptr;
    FTF_ProgressSmall = FTF_LoadingTips = nullptr;
}

void TLoadingPanel::Play(bool play) {
    FPlays = play;
    for (TimelineClip* clip : {FMC_Effect.Get(), FMC_Fading.Get()}) {
        if (!clip) continue;
        if (play) clip->Play();
        else clip->Stop();
    }
}

void TLoadingPanel::ShowTip() {
    const auto& tips = STRING_LOADING::STRING_LoadingTips;
    if (FTF_LoadingTips) FTF_LoadingTips->SetText(tips[qint64(TUtilityMath::RandomRange(0, double(tips.Count() - 1)))]);
}

void TLoadingPanel::Reset() {
    // The effect clip stands for the whole skin: without it the gauge has no resource to draw on.
    if (!FMC_Effect) return;
    FGauge.Reset();
    FGauge.Update(); // the bar too
}

bool TLoadingPanel::Count(const Text& line) {
    const qint32 pending = SResourcesCore->PrimaryCount();
    SLoaderProgress->SetPendings(quint32(pending));
    if (pending == 0) {
        FCurrent = 0;
        // Hands back the old maximum and clears it in one step, so only the first count of zero
        // after a wave is true; further ones are false.
        return std::exchange(FMax, 0) != 0;
    }
    // The last count was zero, so this is the start of a new wave.
    if (FCurrent == 0) SLoaderProgress->Start();
    // The maximum only grows within a wave. With 3 pending the text gets 1 and 3, with 2 left it
    // gets 2 and 3; if 5 are then pending, it goes back to 1, now of 5.
    FMax = std::max(FMax, pending);
    FCurrent = pending;
    SLoaderProgress->SetMax(quint32(FMax));
    if (FTF_ProgressSmall)
        FTF_ProgressSmall->SetText(SLoaderProgress->Retries()
                                       ? QString(STRING_LOADING::STRING_Retrying)
                                       : TUtilityString::Format(line, FMax - FCurrent + 1, FMax));
    return false;
}

void TLoadingPanel::ProgressOnChange() {
    // A panel that isn't playing ignores the bytes, though the loader keeps reporting them.
    if (!FPlays || !FMC_Effect) return;
    FGauge.SetValue(Numbers::ToInt(double(SLoaderProgress->BytesLoaded())));
    FGauge.SetMaximum(Numbers::ToInt(double(SLoaderProgress->BytesTotal())));
    FGauge.Update();
}

void TLoadingPanel::ProgressOnComplete() { SLoaderProgress->Clear(); }
