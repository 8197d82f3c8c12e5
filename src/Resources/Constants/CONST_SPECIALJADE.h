#pragma once

#include "Resources/FixedList.h"

namespace CONST_SPECIALJADE {
// The picture that a player with the jade wears, by its stage.
inline constexpr FixedList RESOURCE_SpecialJade_textureIDS{1u, 2u, 3u, 4u, 5u, 6u, 7u, 8u, 9u, 10u};
} // namespace CONST_SPECIALJADE
