/*
 * Two Portuguese texts: when a battle opens, and that it's won today.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_CHALLENGECAMP {
inline constexpr Text FORMAT_OpensAfter = u"A partir do nível %0, depois da batalha anterior";
inline constexpr Text STRING_DoneToday = u"Vencida hoje";
} // namespace STRING_CHALLENGECAMP
