#pragma once

#include "Components/Standard/TLoadingPanel.h"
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
    void Fade(double alpha);
    void Show();
    void Hide();

    bool FStarted = false, FLoaded = false;
    TLoadingPanel FPanel;
    Ref<DisplayContainer> FLoading;
    Ref<MotionSequence> FFading;
};
