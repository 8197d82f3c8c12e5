#pragma once

#include "Platform/Text.h"

namespace STRING_RECHARGE {
inline constexpr Text STRING_Recharge = u"Para este presente ainda falta recarregar.";
} // namespace STRING_RECHARGE
