#pragma once

#include "Platform/Text.h"

namespace STRING_ZHENAOYI {
inline constexpr Text FORMAT_Level = u"Nv. %1";
inline constexpr Text FORMAT_Ask = u"Trocar %1 por %2?\n%3";
inline constexpr Text FORMAT_AskLevel = u"Melhorar %1?\n%2";
inline constexpr Text FORMAT_Tip = u"%1%n%Exige o nível %2.%n%%3";
inline constexpr Text FORMAT_Souls = u"Almas despertas: %1 (tem %2)";
inline constexpr Text FORMAT_Item = u"%1: %2 (tem %3)";
inline constexpr Text FORMAT_Highest = u"%1%n%Nível máximo.";
inline constexpr Text STRING_Highest = u"Este caminho já está no nível máximo.";
} // namespace STRING_ZHENAOYI
