#pragma once

#include "Platform/Object.h"

#include <limits>

// A fish of the spring festival. It swims along a straight line, which the game lays out before it starts.
class TFish : public Object {
public:
    static constexpr double Unset = std::numeric_limits<double>::quiet_NaN();

    quint32 Identify = 0; // its looks
    qint32 Type = 0;
    qint64 BirthTime = 0;        // when it is at x = 0, on the process's clock
    double Speed = Unset;        // pixels to the right for each millisecond
    double A = Unset, B = Unset; // y = A·x + B
    double Rotation = Unset;
    double CurX = 0, CurY = 0;
    // For the game itself.
    bool IsMoving = false, IsCaptured = false, CanTurning = false, HasShown = false;

    void Move();               // to where it is by now
    bool IsOutOfScree() const; // can it no longer be seen, wherever on the stage it started?
};
