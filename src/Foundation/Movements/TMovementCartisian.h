#pragma once

#include "Foundation/Common/TCoordinate.h"

// Where something is at a time, in milliseconds since it set out. Velocities are pixels a second; up is negative.
class TMovementCartisian {
public:
    virtual ~TMovementCartisian() = default;
    virtual void Move(qint32 tick) = 0;
    double X() const { return FX; }
    double Y() const { return FY; }
    void FlushCoordinate(TCoordinate& coordinate) const;

protected:
    double FX = 0, FY = 0;
};

// Along a straight line.
class TMovementLinear : public TMovementCartisian {
public:
    void SetupRay(double sourceX, double sourceY, double velocityX, double velocityY);
    double SourceY() const { return FSourceY; }
    void SetSourceY(double y) { FSourceY = y; } // moves the whole line
    void Move(qint32 tick) override;

private:
    double FSourceX = 0, FSourceY = 0, FVelocityX = 0, FVelocityY = 0;
};

// From a point to another in a given time. The velocity with which it sets out bends its way.
class TMovementBallistic : public TMovementCartisian {
public:
    void Setup(const TCoordinate& destination, const TCoordinate& source, qint32 ticks, double velocityX,
               double velocityY);
    void Move(qint32 tick) override; // stays at the destination

private:
    TCoordinate FDestination, FSource;
    double FVelocityX = 0, FVelocityY = 0;
    qint32 FTicks = 0;
};
