#pragma once

#include "Components/Standard/TLoadingPanel.h"
#include "Components/Standard/TUIImage.h"
#include "Processors/TProcessor.h"

// The curtain that covers a battle while its pictures download. A battle's screen keeps one for all its battles:
//
//     curtain->StartLoading();     // then it queues its downloads
//     curtain->OnLoadingCompleted  // every frame in which none is left, until the screen calls EndLoading
class TProcessorBattleLoading : public TProcessor {
public:
    std::function<void(TProcessorBattleLoading*)> OnLoadingCompleted;

    void Construct(TUIComponent* parent);
    void StartLoading();
    void EndLoading();
    bool ResourcesLoading() const { return FPanel.Left() != 0; }
    void LogicsPerform() override;
    void Dispose() override;

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIWait() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void LoadNextBackground();
    void ShowBackground(Ptr<TTexture> texture);
    void TurnBackground();

    bool FStartLoading = false, FIsRandom = true; // it has not been started yet
    quint32 FCurTextureId = 0;                    // the background of the next start

    Ref<TUIImage> FBackground;
    Ref<DisplayContainer> FSkin;
    TLoadingPanel FPanel;
};
