#pragma once

#include "Resources/FixedList.h"

// The star maps.
namespace CONST_GENERAL_STAR {
// The place of the formation that a bonus strengthens, by its target 1 to 4.
inline constexpr FixedList Location{0, 0, 0, 1, 2};
} // namespace CONST_GENERAL_STAR
