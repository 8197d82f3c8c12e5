#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/UI/TUIComponent.h"

// Something short-lived that is drawn over a screen: a floating text, a small animation, a flying icon. It comes from a
// TPoolEffect, is told what to show and how to move, and lives on a TEffectLayer until its time is over.
class TEffect : public TPooled<TUIComponent> {
public:
    void Construct(TUIComponent* parent);

    bool Render(); // one frame; false: it has ended, or lacks something to show or its way
    virtual void Reset();
    // Whether it makes room for those that come after it.
    bool IsParallelOutput() const { return FIsParallelOutput; }
    void SetIsParallelOutput(bool parallel) { FIsParallelOutput = parallel; }
    // Its own time in milliseconds: it stands still for `pauseSustainTicks` once it has reached `pauseTicks`.
    qint32 TimingTick() const { return FTimingTick; }

protected:
    // The way is known. Before the reference tick the effect waits, unseen; it ends behind the last tick of its time.
    void SetupTiming(qint32 referenceTick, qint32 lastTick, qint32 pauseTicks = 0, qint32 pauseSustainTicks = 0);
    qint32 ElapsedTicks() const; // without the pause
    virtual void MovementPerform() = 0;
    virtual void RenderingPerform() = 0;

    bool FSetupResources = false;
    bool FForciblyTerminate = false;

private:
    void TimingPerform();

    qint32 FTimingReferenceTick = 0, FTimingTick = 0, FTimingLastTick = 0, FPauseTicks = 0, FPauseSustainTicks = 0;
    bool FSetupMovement = false, FIsParallelOutput = false;
};
