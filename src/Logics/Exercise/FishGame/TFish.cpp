/*
 * Places a fish by the time since its birth, so that skipped frames don't change its path.
 */
#include "Logics/Exercise/FishGame/TFish.h"

#include "Platform/Clock.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <cmath>

namespace {
constexpr double LargestFish = 200; // its picture begins at its place
}

void TFish::Move() {
    CurX = double(Clock::Now() - BirthTime) * Speed;
    CurY = A * CurX + B;
}

// Negated so that NaN, from a line not laid out, counts as out.
bool TFish::IsOutOfScree() const {
    return !(std::abs(CurX) < CONST_COMMON::STAGE_Width + LargestFish &&
             std::abs(CurY) < CONST_COMMON::STAGE_Height + LargestFish);
}
