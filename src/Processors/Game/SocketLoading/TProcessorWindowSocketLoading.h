#pragma once

#include "Platform/Display/TimelineClip.h"
#include "Processors/TProcessorGame.h"

// Tells the player that the client waits for the server. It moves only while it shows.
class TProcessorWindowSocketLoading : public TProcessorGame {
public:
    void Construct(TUIComponent* parent);

    void ShowLoading();
    void HideLoading();
    void PlayEffects(bool play = true);

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIWait() override;
    void ResourcesPerform_UIDispatch() override;

private:
    Ptr<TimelineClip> FMC_Effect, FMC_KestorAnim;
};
