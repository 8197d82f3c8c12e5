#pragma once

#include <QRandomGenerator>

// The one source of chance. A test seeds it.
namespace Random {
double Next();        // from 0 up to, not including, 1
int Below(int bound); // from 0 to bound - 1; 0 for a bound below 2
void Seed(quint32 seed);
QRandomGenerator& Source(); // for whatever else one draws
} // namespace Random
