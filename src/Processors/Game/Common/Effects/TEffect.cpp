/*
 * Keeps an effect's clock and decides in each frame whether it waits, is drawn or has ended. Both
 * the resources and the movement must be set up before the first Render, and again after each
 * Reset.
 */
#include "Processors/Game/Common/Effects/TEffect.h"

#include "Foundation/Timing/TTimingCore.h"

void TEffect::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetTakesPointer(false);
    SetChildrenTakePointer(false);
    SetVisible(false);
}

void TEffect::Reset() {
    SetTag(0);
    SetVisible(false);
    FSetupResources = FSetupMovement = FForciblyTerminate = false;
}

void TEffect::SetupTiming(qint32 referenceTick, qint32 lastTick, qint32 pauseTicks, qint32 pauseSustainTicks) {
    FTimingReferenceTick = referenceTick;
    FTimingLastTick = lastTick;
    FPauseTicks = pauseTicks;
    FPauseSustainTicks = pauseSustainTicks;
    FSetupMovement = true;
}

qint32 TEffect::ElapsedTicks() const { return STimingCore->TickCount() - FTimingReferenceTick; }

void TEffect::TimingPerform() {
    FTimingTick = ElapsedTicks();
    // With a pause of 200 at tick 300, 400 elapsed gives max(200, 300) = 300 and 600 gives 400:
    // the clock holds, then goes on without a jump.
    if (FTimingTick > FPauseTicks) FTimingTick = std::max(FTimingTick - FPauseSustainTicks, FPauseTicks);
}

bool TEffect::Render() {
    if (!FSetupResources || !FSetupMovement || FForciblyTerminate) return false;
    TimingPerform();
    if (FTimingTick > FTimingLastTick) return false;
    if (FTimingTick < 0) return true;
    MovementPerform();
    RenderingPerform();
    SetVisible(true);
    return true;
}
