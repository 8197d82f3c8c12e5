/*
 * Supplies the Portuguese questions and tips about swapping something or raising its level.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_ZHENAOYI {
using STRING_PHRASES::FORMAT_ShortLevel;
inline constexpr Text FORMAT_Ask = u"Trocar %1 por %2?\n%3";
inline constexpr Text FORMAT_AskLevel = u"Melhorar %1?\n%2";
// Its line breaks are the marker %n%, which has to be turned into real ones, while FORMAT_Ask has
// "\n" itself.
inline constexpr Text FORMAT_TipLocked = u"%1%n%Exige o nível %2.%n%%3";
inline constexpr Text FORMAT_Souls = u"Almas despertas: %1 (tem %2)";
inline constexpr Text FORMAT_Item = u"%1: %2 (tem %3)";
inline constexpr Text FORMAT_Highest = u"%1%n%Nível máximo.";
inline constexpr Text STRING_PathEnds = u"Este caminho já está no nível máximo.";
} // namespace STRING_ZHENAOYI
