/*
 * Portuguese wording for the VIP levels, their benefits and their prices in gold, with the
 * experience and level formats borrowed from STRING_PHRASES.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_CONSUMEVIP {
using STRING_PHRASES::FORMAT_Exp, STRING_PHRASES::FORMAT_Level;
inline constexpr Text FORMAT_Cost = u"%1 Ouro";
inline constexpr Text FORMAT_Page = u"Vantagens do nível %1";
inline constexpr Text FORMAT_Price = u"Preço: %1 de ouro";
inline constexpr Text FORMAT_Today = u"Hoje: %1";
} // namespace STRING_CONSUMEVIP
