#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// Covers the lobby while something loads for which the player waits, and tells him how far it is.
class TProcessorModuleLoader : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

    void Start() { FStarted = true; }
    void Stop() { FStarted = false; } // a battle has its own: what shows stays until the next start

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void LogicsPerform_Progress();
    void ProgressOnChange();
    void Fade(double alpha);
    void Show();
    void Hide();

    qint32 FMax = 0, FCurrent = 0; // files of this batch: at most, and left
    bool FStarted = false, FLoaded = false;
    TUIGaugeHorizontal FUIGauge;
    Ref<DisplayContainer> FLoading;
    Ptr<TimelineClip> FMC_Effect, FMC_Fading;
    Ptr<TextField> FTF_ProgressSmall, FTF_LoadingTips;
    Ref<MotionSequence> FFading;
};
