/*
 * Adds a path, and in the second class a fade, to the effect class given as TShown. SetupMovement
 * stores the way and hands the time span to TEffect; Render then calls MovementPerform before each
 * drawing.
 */
#pragma once

#include "Foundation/Movements/TMovementCartisian.h"
#include "Foundation/Movements/TMovementCrossfade.h"
#include "Processors/Game/Common/Effects/TEffect.h"

// Whatever TShown shows, along a straight line for a given time.
template <class TShown> class TEffectLinear : public TShown {
public:
    void SetupMovement(const TCoordinate& source, qint32 referenceTick, qint32 durationTicks, double velocityX,
                       double velocityY, qint32 pauseTicks = 0, qint32 pauseSustainTicks = 0) {
        FMovementLinear.SetupRay(source.X(), source.Y(), velocityX, velocityY);
        // The base class depends on TShown, so its members are found only through this->.
        this->SetupTiming(referenceTick, durationTicks, pauseTicks, pauseSustainTicks);
    }
    double SourceY() const { return FMovementLinear.SourceY(); }
    void SetSourceY(double y) { FMovementLinear.SetSourceY(y); }

protected:
    void MovementPerform() override {
        FMovementLinear.Move(this->TimingTick());
        this->Move(FMovementLinear.X(), FMovementLinear.Y());
    }

private:
    TMovementLinear FMovementLinear;
};

// The same, fading in at first and out in the end.
template <class TShown> class TEffectLinearCrossfade : public TEffectLinear<TShown> {
public:
    void SetupMovement(const TCoordinate& source, qint32 referenceTick, qint32 fadeInTicks, qint32 fadeOutTicks,
                       qint32 sustainTicks, double velocityX, double velocityY, qint32 pauseTicks,
                       qint32 pauseSustainTicks, bool scales) {
        // This comes first, because TerminationTick below is read from what it sets up.
        FMovementCrossfade.Setup(fadeInTicks, fadeOutTicks, sustainTicks, scales);
        TEffectLinear<TShown>::SetupMovement(source, referenceTick,
                                             FMovementCrossfade.TerminationTick() + pauseSustainTicks, velocityX,
                                             velocityY, pauseTicks, pauseSustainTicks);
    }

protected:
    void MovementPerform() override {
        // Path and fade run on the same tick, so a pause holds both of them still.
        TEffectLinear<TShown>::MovementPerform();
        FMovementCrossfade.Move(this->TimingTick());
        // Alpha counts up to 255 while the node takes a fraction: 51 becomes 0.2.
        this->SetAlpha(FMovementCrossfade.Alpha() / 255.0);
        this->SetScaleX(FMovementCrossfade.Scale());
        this->SetScaleY(FMovementCrossfade.Scale());
    }

private:
    TMovementCrossfade FMovementCrossfade;
};
