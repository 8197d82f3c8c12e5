#pragma once

#include "Components/HyperStrings/TUIHyperStringMarquee.h"
#include "Components/Standard/TEffectBaseGlow.h"
#include "Platform/Clock.h"
#include "Processors/Game/Common/TProcessorOverView.h"

// Broadcasts that players pay for: the newest stands for five seconds.
class TProcessorTyphon : public TProcessorOverView {
public:
    void Construct(TUIComponent* parent);
    void LogicsPerform() override;

    void StartMarquee(const THyperString* message); // in place of the one before; none: nothing
    void SetBelow(bool below);                      // as announcements, above the first of them

protected:
    void ResourcesPerform_UIRequest() override;
    void ResourcesPerform_UIDispatch() override;

private:
    void TimerOnTimer() { StartMarquee(nullptr); }

    Ref<TUIHyperStringMarquee> FUIHyperStringMarquee;
    TEffectBaseGlow EffectBaseGlow;
    BitmapNode* FBitmap = nullptr; // beside the text
    Clock::Handle FTimerThree = 0;
};
