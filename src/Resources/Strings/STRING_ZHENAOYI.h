#pragma once

#include "Platform/Text.h"

namespace STRING_ZHENAOYI {
inline constexpr Text FORMAT_Level = u"Nv. %1";
inline constexpr Text FORMAT_Ask = u"Trocar %1 por %2?";
inline constexpr Text FORMAT_Tip = u"%1%n%Nível %2, %3 almas despertas.";
inline constexpr Text FORMAT_Highest = u"%1%n%Nível máximo.";
inline constexpr Text STRING_Highest = u"Este caminho já está no nível máximo.";
} // namespace STRING_ZHENAOYI
