#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"

// Shows one frame of an animation sequence.
class TUIImage : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void Dispose() override;

    TAnimationSequence* Sequence() const { return FSequence; }
    void SetSequence(TAnimationSequence* sequence); // with its first frame; none: nothing
    void SetRegistrationPoint(double x, double y) { FImage->Move(x, y); }
    // The frame for the present moment. A sequence that has come to its end keeps the one that shows.
    void SetAnimationFrameByTick();
    TAnimationFrame* Frame() const { return FFrame; }

private:
    void Show(Ptr<TAnimationFrame> frame);

    BitmapNode* FImage = nullptr;
    Ref<TAnimationFrame> FFrame;
    Ref<TAnimationSequence> FSequence; // others may show it too
};
