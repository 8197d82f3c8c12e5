#pragma once

#include "Components/Standard/TLoadingPanel.h"
#include "Components/Standard/TUIImage.h"
#include "Processors/TProcessor.h"

// The loading screen of the start. It follows the primary downloads of the whole client, and fades out when none is
// left. Without its artwork it shows nothing, but still tells when the game can be shown.
class TProcessorLoading : public TProcessor {
public:
    void Construct(TUIComponent* parent);
    void SetLoadingPictureId(quint32 texture) { FLoadingPictureId = texture; } // it is there by now
    void SetTweenTick(quint32 milliseconds) { FTweenTick = milliseconds; }     // of the fade
    std::function<void(TProcessorLoading*)> OnLoadingCompleted; // again when more had to be loaded meanwhile

    bool ResourcesLoading() const { return FPanel.Left() != 0; }
    void LogicsPerform() override;
    void Dispose() override;

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    void ShowBackground();
    void ShowArtwork();
    void LogicsPerform_ProgressPercentage();
    void ProcessorLoadingCompleted();

    quint32 FLoadingPictureId = 0, FTweenTick = 1900;
    bool FIsSendLoadStartStatistical = false, FIsSendLoadEndStatistical = false;
    bool FIsLoadCompleted = false; // the screen has been built

    Ref<TUIImage> FBackground;
    Ref<DisplayContainer> FMC_Loading;
    TLoadingPanel FPanel;
};
