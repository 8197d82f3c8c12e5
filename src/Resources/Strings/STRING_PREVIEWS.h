#pragma once

#include "Platform/Text.h"

namespace STRING_PREVIEWS {
inline constexpr Text FORMAT_Cost = u"Custa %1 %2"; // how many, of which souls
inline constexpr Text STRING_Power = u"Poder de luta";
} // namespace STRING_PREVIEWS
