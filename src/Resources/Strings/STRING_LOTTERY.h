/*
 * Gives the texts of a draw and its exchange for points: costs, experience, the dates of the event
 * and the prices.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_LOTTERY {
inline constexpr Text FORMAT_EXCHANGE_ITEM = u"Você trocou pontos por %0";
inline constexpr Text FORMAT_Item = u"%1*%2";
inline constexpr Text FORMAT_Point = u"Pontos: %1";
inline constexpr Text FORMAT_Exp = u"Experiência: %1";
inline constexpr Text FORMAT_Draws = u"%1x: %2";
inline constexpr Text STRING_Free = u"Sortear";
inline constexpr Text FORMAT_Day = u"%1/%2 %3";
inline constexpr Text FORMAT_Event = u"%1 · de %2 até %3";
inline constexpr Text FORMAT_Price = u"%1 pontos";
// Adds a count to the plain price: 50, 1 and 3 give "50 pontos, 1/3".
inline constexpr Text FORMAT_PriceLimited = u"%1 pontos, %2/%3";
} // namespace STRING_LOTTERY
