#pragma once

// Chance.
class TUtilityMath {
public:
    TUtilityMath() = delete;
    // From the minimum up to the maximum. Rounded, both ends come up half as often as what lies between.
    static double RandomRange(double minimum, double maximum, bool round = true);
};
