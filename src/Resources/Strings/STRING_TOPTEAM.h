#pragma once

#include "Platform/Text.h"

namespace STRING_TOPTEAM {
inline constexpr Text STRING_ChargeSuccess = u"Troca feita! Confira a mochila.";
} // namespace STRING_TOPTEAM
