/*
 * Formats the entries of a ranking: class and star levels, servers, single places and ranges.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_MARRYRANK {
inline constexpr Text FORMAT_Class = u"%1(Lv.%2)", FORMAT_Stars = u"(Lv.%1)";
inline constexpr Text FORMAT_Server = u"S.%1";
inline constexpr Text FORMAT_Place = u"%1º lugar", FORMAT_Places = u"%1º a %2º lugar";
} // namespace STRING_MARRYRANK
