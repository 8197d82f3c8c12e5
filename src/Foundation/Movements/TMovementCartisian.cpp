/*
 * Works out each position from the start values and the time, not from the last position, so times
 * may be skipped or go back. Both setups end in Move(0), so X and Y are valid at once.
 */
#include "Foundation/Movements/TMovementCartisian.h"

#include "Platform/Numbers.h"

void TMovementCartisian::FlushCoordinate(TCoordinate& coordinate) const {
    coordinate.SetX(Numbers::ToInt(FX));
    coordinate.SetY(Numbers::ToInt(FY));
}

void TMovementLinear::SetupRay(double sourceX, double sourceY, double velocityX, double velocityY) {
    FSourceX = sourceX;
    FSourceY = sourceY;
    FVelocityX = velocityX;
    FVelocityY = velocityY;
    Move(0);
}

void TMovementLinear::Move(qint32 tick) {
    FX = FSourceX + FVelocityX * tick / 1000;
    FY = FSourceY + FVelocityY * tick / 1000;
}

void TMovementBallistic::Setup(const TCoordinate& destination, const TCoordinate& source, qint32 ticks,
                               double velocityX, double velocityY) {
    FDestination = destination;
    FSource = source;
    FTicks = ticks;
    FVelocityX = velocityX;
    FVelocityY = velocityY;
    Move(0);
}

// The pull towards the destination is constant, as gravity is.
void TMovementBallistic::Move(qint32 tick) {
    // With no ticks the part is 1: nothing is divided by 0, and the destination is reached at
    // once.
    const double part = tick < FTicks ? double(tick) / FTicks : 1, seconds = FTicks / 1000.0;
    const auto along = [&](double from, double to, double velocity) {
        const double thrown = velocity * seconds;
        // From 0 to 100 in 1000 ticks at velocity 200, halfway gives 100 - 25 = 75, and the end
        // 200 - 100 = 100.
        return from + thrown * part + (to - from - thrown) * part * part;
    };
    FX = along(FSource.X(), FDestination.X(), FVelocityX);
    FY = along(FSource.Y(), FDestination.Y(), FVelocityY);
}
