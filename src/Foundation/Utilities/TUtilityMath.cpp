/*
 * Scales a random number to a range and rounds it on request.
 */
#include "Foundation/Utilities/TUtilityMath.h"

#include "Platform/Random.h"

#include <cmath>

double TUtilityMath::RandomRange(double minimum, double maximum, bool round) {
    const double value = minimum + Random::Next() * (maximum - minimum);
    // Halves go up, below zero too: 2.5 gives 3 and -2.5 gives -2.
    return round ? std::floor(value + 0.5) : value;
}
