#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Common/Effects/TEffectLinear.h"

// Plays an animation sequence. Without one there is nothing to show, and it ends.
class TEffectAnimation : public TEffect {
public:
    void Construct(TUIComponent* parent);
    void SetupResources(TAnimationSequence* sequence);
    void Reset() override;

protected:
    void RenderingPerform() override;
    void Show(Ptr<TAnimationFrame> frame); // or nothing

private:
    BitmapNode* FImage = nullptr;
    Ref<TAnimationSequence> FSequence;
};

class TEffectAnimationLinear : public TEffectLinear<TEffectAnimation> {};
class TEffectAnimationLinearCrossfade : public TEffectLinearCrossfade<TEffectAnimation> {};

// An icon that flies to its place. Its texture's three sequences play as it sets out, on its way, and where it arrives.
class TEffectPuzzleBallistic : public TEffectAnimation {
public:
    void SetupResources(TTexture* texture);
    void SetupMovement(const TCoordinate& destination, const TCoordinate& source, qint32 startTick, qint32 flightTicks,
                       double velocityX, double velocityY);
    void Reset() override;

protected:
    void MovementPerform() override;
    void RenderingPerform() override;

private:
    enum { LAUNCH, FLIGHT, ARRIVAL };
    qint32 Duration(qint32 sequence) const;

    TMovementBallistic FMovementBallistic;
    Ref<TTexture> FTexture;
    qint32 FFlightTicks = 0;
};
