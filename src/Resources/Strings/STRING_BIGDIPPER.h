/*
 * Star training texts, numbered from %1: levels, values, gains and the hints for stars that can't
 * grow for now.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_BIGDIPPER {
using STRING_PHRASES::FORMAT_Exp;
inline constexpr Text STRING_ArrivalMaxLevel = u"Todas as estrelas chegaram ao nível máximo.";
inline constexpr Text STRING_StarMapFirst = u"As estrelas crescem de novo quando o mapa estelar avançar.";
// %1 is the level, %2 the upper one: "Nv. 3/10".
inline constexpr Text FORMAT_Level = u"Nv. %1/%2";
inline constexpr Text FORMAT_Value = u"%1 +%2";
inline constexpr Text FORMAT_Gain = u"+%1";
inline constexpr Text STRING_Highest = u"máximo";
inline constexpr Text STRING_Free = u"grátis";
inline constexpr Text FORMAT_NeedsVip = u"O treino de 50 vezes começa no VIP %1.";
} // namespace STRING_BIGDIPPER
