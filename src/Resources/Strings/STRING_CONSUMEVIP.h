#pragma once

#include "Platform/Text.h"

namespace STRING_CONSUMEVIP {
inline constexpr Text FORMAT_Level = u"Nível %1";
inline constexpr Text FORMAT_Exp = u"%1/%2";
inline constexpr Text FORMAT_Cost = u"%1 Ouro";
inline constexpr Text FORMAT_Page = u"Vantagens do nível %1";
inline constexpr Text FORMAT_Price = u"Preço: %1 de ouro";
inline constexpr Text FORMAT_Today = u"Hoje: %1";
} // namespace STRING_CONSUMEVIP
