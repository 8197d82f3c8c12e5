#pragma once

#include <QtGlobal>

namespace CONST_ARENA {
inline constexpr qint32 ColdDown_BoxMax = 24 * 60 * 60; // from one reward box to the next
} // namespace CONST_ARENA
