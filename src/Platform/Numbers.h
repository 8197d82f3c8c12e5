#pragma once

#include "Platform/Text.h"

#include <algorithm>

// Numbers as the game counts them: 32 bits that wrap, and doubles.
namespace Numbers {
// The one way from a real to a whole number: cuts the fraction, wraps at 32 bits, not-a-number is 0.
qint32 ToInt(double value);
quint32 ToUInt(double value);

// Whole numbers plain, others the shortest form that reads back.
QString ToText(double value);
// A fixed count of decimals, halves away from zero.
QString ToFixed(double value, int decimals);
QString ToRadix(qint64 value, int radix);
double Rounded(double value, int decimals);

// How much of all is there, from 0 to 1: what fills a bar.
inline double Share(double part, double all, double ofNothing = 0) {
    return all > 0 ? std::clamp(part / all, 0.0, 1.0) : ofNothing;
}

// A whole text as a number: blanks around it are allowed, "" is 0, "0x1F" is read, anything else is not-a-number.
double FromText(QStringView text);
// The digits that a text begins with ("12px" is 12); none: `otherwise`.
double LeadingNumber(QStringView text, int radix = 10, double otherwise = 0);
// The whole number that a text begins with: "443x" is 443, "0x4B" is 75, "012" is 12.
double LeadingWhole(QStringView text);
} // namespace Numbers
