#pragma once

#include "Platform/Text.h"

namespace STRING_ACTIVITYINNER {
inline constexpr Text STREING_REWARD_SUCCEED = u"Recompensa resgatada! Confira a mochila.";
inline constexpr Text FormatString_MyPetLevel = u"Nível: %0";
} // namespace STRING_ACTIVITYINNER
