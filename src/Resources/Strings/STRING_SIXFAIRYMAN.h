/*
 * Words practice with six fairies, its grades and its challenges. A practice message is built in
 * two steps: the count is worded first, in the singular or plural, and then set into one of the
 * tips. The tips count their arguments from %0, the other formats from %1.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_SIXFAIRYMAN {
using STRING_PHRASES::FORMAT_Attribute, STRING_PHRASES::FORMAT_Level, STRING_PHRASES::STRING_Fight;
// How many practices, those with double and triple success, the experience.
inline constexpr Text STRING_PracticedOnce = u"1 prática", FORMAT_Practiced = u"%1 práticas";
// %0 is the worded count, not a bare number: "10 práticas", 2, 1 and 500 read "10 práticas, 2 em
// dobro e 1 em triplo: 500 de experiência."
inline constexpr Text PracticeTip1 = u"%0, %1 em dobro e %2 em triplo: %3 de experiência.";
// Takes the experience alone, as %0.
inline constexpr Text PracticeTip2 = u"Você ganhou %0 de experiência.";
// With only one kind of success to tell of, the experience moves from %3 to %2, here and in
// PracticeTip4.
inline constexpr Text PracticeTip3 = u"%0, %1 em dobro: %2 de experiência.";
inline constexpr Text PracticeTip4 = u"%0, %1 em triplo: %2 de experiência.";

inline constexpr Text FORMAT_Step = u"%1 · grau %2";
inline constexpr Text FORMAT_Practices = u"Práticas: %1";
inline constexpr Text FORMAT_Challenges = u"Desafios perdidos hoje: %1/%2";
inline constexpr Text FORMAT_Drop = u"%1 *%2";
inline constexpr Text STRING_HighestGrade = u"Não há grau mais alto.";
} // namespace STRING_SIXFAIRYMAN
