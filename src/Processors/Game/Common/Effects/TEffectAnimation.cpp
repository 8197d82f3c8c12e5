/*
 * Draws the frame of an animation that belongs to the present tick. TEffectAnimation plays one
 * sequence, while TEffectPuzzleBallistic chooses among three of a texture by how far its flight
 * has come, and both end in Show.
 */
#include "Processors/Game/Common/Effects/TEffectAnimation.h"

void TEffectAnimation::Construct(TUIComponent* parent) {
    TEffect::Construct(parent);
    const auto image = Create<BitmapNode>();
    AddChild(image);
    FImage = image;
}

void TEffectAnimation::SetupResources(TAnimationSequence* sequence) {
    FSequence = sequence;
    FSetupResources = sequence;
}

void TEffectAnimation::Reset() {
    TEffect::Reset();
    FSequence = nullptr;
    Show(nullptr);
}

// The animation goes on while its movement pauses.
void TEffectAnimation::RenderingPerform() { Show(FSequence->GetAnimationFrameByTick(ElapsedTicks())); }

void TEffectAnimation::Show(Ptr<TAnimationFrame> frame) {
    FImage->SetPicture(frame ? frame->Surface() : nullptr);
    // The picture is shifted back by its pivot, so the pivot lies on the effect's own position,
    // whatever the size of the frame.
    if (frame) FImage->Move(-frame->Pivot().X(), -frame->Pivot().Y());
}

void TEffectPuzzleBallistic::SetupResources(TTexture* texture) {
    FTexture = texture;
    FSetupResources = texture;
}

void TEffectPuzzleBallistic::SetupMovement(const TCoordinate& destination, const TCoordinate& source, qint32 startTick,
                                           qint32 flightTicks, double velocityX, double velocityY) {
    FMovementBallistic.Setup(destination, source, flightTicks, velocityX, velocityY);
    FFlightTicks = flightTicks;
    // The arrival plays after the flight: 500 of flight and a sequence of 200 make 700.
    // SetupResources has to come first, since without the texture Duration gives 0.
    SetupTiming(startTick, flightTicks + Duration(ARRIVAL));
}

void TEffectPuzzleBallistic::Reset() {
    TEffectAnimation::Reset();
    FTexture = nullptr;
}

qint32 TEffectPuzzleBallistic::Duration(qint32 sequence) const {
    const auto found = FTexture ? FTexture->GetAnimationSequenceByIndex(sequence) : nullptr;
    return found ? found->Duration() : 0;
}

void TEffectPuzzleBallistic::MovementPerform() {
    FMovementBallistic.Move(TimingTick());
    Move(FMovementBallistic.X(), FMovementBallistic.Y());
}

void TEffectPuzzleBallistic::RenderingPerform() {
    const qint32 tick = TimingTick(), arrived = tick - FFlightTicks;
    // With a flight of 500 and a launch of 120, tick 100 is LAUNCH, 300 FLIGHT and 500 ARRIVAL.
    // Arrival is tested first, so a short flight cuts the launch off.
    const qint32 playing = arrived >= 0 ? ARRIVAL : tick < Duration(LAUNCH) ? LAUNCH : FLIGHT;
    const auto sequence = FTexture->GetAnimationSequenceByIndex(playing);
    Show(sequence ? sequence->GetAnimationFrameByTick(playing == ARRIVAL ? arrived : tick) : nullptr);
}
