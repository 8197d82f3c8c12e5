/*
 * Turns a time into an alpha and a scale, which rise, hold and fall with the same share.
 */
#include "Foundation/Movements/TMovementCrossfade.h"

#include <algorithm>

void TMovementCrossfade::Setup(qint32 fadeInTicks, qint32 fadeOutTicks, qint32 sustainTicks, bool scales) {
    FFadeInTicks = fadeInTicks;
    FFadeOutTicks = fadeOutTicks;
    FSustainTicks = sustainTicks;
    FScales = scales;
    FAlpha = 0;
    FScale = 1;
}

void TMovementCrossfade::Move(qint32 tick) {
    const qint32 left = TerminationTick() - tick;
    double shown = 1;
    if (tick < FFadeInTicks) shown = double(tick) / FFadeInTicks;
    else if (left < FFadeOutTicks) shown = double(left) / FFadeOutTicks;
    // Past the end the share falls below 0, which can't be turned into an unsigned alpha.
    shown = std::clamp(shown, 0.0, 1.0);
    FAlpha = quint32(255 * shown);
    FScale = FScales ? (1 + shown) / 2 : 1;
}
