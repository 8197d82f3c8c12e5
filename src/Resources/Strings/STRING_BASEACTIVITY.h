#pragma once

#include "Platform/Text.h"

namespace STRING_BASEACTIVITY {
inline constexpr Text FORMAT_ConfirmGold = u"Gastar %0 de ouro?";
} // namespace STRING_BASEACTIVITY
