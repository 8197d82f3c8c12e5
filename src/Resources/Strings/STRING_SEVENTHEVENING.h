/*
 * Words an event with balloons, a ranking and a shop that is paid in magpies. The messages about
 * gains count their arguments from %0, the tooltip, ranking and shop from %1.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_SEVENTHEVENING {
// Begins with a space because it is attached to what stands before it, such as a count.
inline constexpr Text FORMAT_COUNTS_NAME = u" grátis";
inline constexpr Text FORMAT_NONE_NAME = u"Ninguém ainda";
inline constexpr Text FORMAT_GET_HEART_SCORE = u"Coração +%0";
inline constexpr Text FORMAT_GET_MAGPIE = u"Pegas +%0";
// Ends in a space so that the things received can follow directly.
inline constexpr Text FORMAT_GET_STRING = u"Você recebeu: ";
inline constexpr Text FORMAT_EXCHANGE_STRING = u"Troca feita!";
// A balloon's tooltip.
inline constexpr Text FORMAT_BalloonPrice = u"Balão por %1 de ouro";
inline constexpr Text STRING_FreeBalloon = u"Balão grátis";
// Two ranges, each with its lower end first: 1, 5, 2 and 4 read "Coração: 1 a 5" and "Pegas: 2 a
// 4". The last line introduces a list but doesn't end in a line break.
inline constexpr Text FORMAT_Gives = u"Coração: %1 a %2\nPegas: %3 a %4\nE um destes:";
inline constexpr Text FORMAT_InBalloon = u"%1 x%2";
// Ranking and shop.
inline constexpr Text FORMAT_Place = u"%1º lugar";
inline constexpr Text FORMAT_Places = u"%1º a %2º lugar";
inline constexpr Text FORMAT_Cost = u"%1 pegas";
inline constexpr Text FORMAT_Bought = u"Trocado %1 de %2";
} // namespace STRING_SEVENTHEVENING
