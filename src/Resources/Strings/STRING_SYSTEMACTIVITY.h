/*
 * Portuguese patterns for a period and for a name with its level, plus battle outcomes.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_SYSTEMACTIVITY {
inline constexpr Text FORMAT_Period = u"De %1 a %2";
inline constexpr Text FORMAT_Organization = u"%1 (Nv. %2)";
inline constexpr Text STRING_Won = u"Vitória";
inline constexpr Text STRING_Lost = u"Derrota";
} // namespace STRING_SYSTEMACTIVITY
