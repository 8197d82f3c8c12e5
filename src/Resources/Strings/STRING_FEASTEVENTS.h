#pragma once

#include "Platform/Text.h"

namespace STRING_FEASTEVENTS {
inline constexpr Text FORMAT_OnlyTime = u"De %1 a %2";
inline constexpr Text FORMAT_Reward = u"%1*%2";
inline constexpr Text FORMAT_Points = u"%1 pontos";
inline constexpr Text FORMAT_Needs = u"Requer %1 pontos";
inline constexpr Text FORMAT_Own = u"O seu lugar: %1";
} // namespace STRING_FEASTEVENTS
