/*
 * Short texts for rankings: server 12 reads "S12", and 100 reads "100+".
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_RANK {
inline constexpr Text STRING_NoMoreToday = u"今日次数已用完";
inline constexpr Text FORMAT_Server = u"S%1";
inline constexpr Text FORMAT_Beyond = u"%1+";
} // namespace STRING_RANK
