#pragma once

#include "Platform/Text.h"

namespace STRING_TAVERN {
inline constexpr Text BuySuccessful = u"Compra feita!";
} // namespace STRING_TAVERN
