/*
 * Two Portuguese texts, one for a received reward, one for a level.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_ACTIVITYINNER {
inline constexpr Text STREING_REWARD_SUCCEED = u"Recompensa recebida!";
inline constexpr Text FormatString_MyPetLevel = u"Nível: %0";
} // namespace STRING_ACTIVITYINNER
