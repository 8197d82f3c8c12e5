#pragma once

#include <QtGlobal>

// Shows something little by little, holds it, and lets it go again. Times are milliseconds.
class TMovementCrossfade {
public:
    void Setup(qint32 fadeInTicks, qint32 fadeOutTicks, qint32 sustainTicks, bool scales);
    void Move(qint32 tick);
    quint32 Alpha() const { return FAlpha; } // 0 to 255
    double Scale() const { return FScale; }  // half the size at first and in the end, when it scales at all
    qint32 TerminationTick() const { return FFadeInTicks + FSustainTicks + FFadeOutTicks; }

private:
    qint32 FFadeInTicks = 0, FFadeOutTicks = 0, FSustainTicks = 0;
    bool FScales = false;
    quint32 FAlpha = 0;
    double FScale = 1;
};
