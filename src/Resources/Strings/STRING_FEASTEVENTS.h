/*
 * Portuguese wording for festive events: their dates, the points a reward requires and the
 * player's own place.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_FEASTEVENTS {
using STRING_PHRASES::FORMAT_Points;
inline constexpr Text FORMAT_OnlyTime = u"De %1 a %2";
inline constexpr Text FORMAT_Reward = u"%1*%2";
inline constexpr Text FORMAT_Needs = u"Requer %1 pontos";
inline constexpr Text FORMAT_Own = u"O seu lugar: %1";
} // namespace STRING_FEASTEVENTS
