#pragma once

#include "Resources/FixedList.h"

namespace STRING_TRANSMIGRATIONACCESSORY {
inline constexpr Text STRENGTHEPRIFIX_NAME = u"Reforço +";
} // namespace STRING_TRANSMIGRATIONACCESSORY
