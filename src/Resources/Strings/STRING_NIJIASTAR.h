/*
 * Holds the texts for lighting star points one after another, for what they give and cost, and for
 * two heroes trading their stars.
 */
#pragma once

#include "Platform/Text.h"

// The heroes' stars.
namespace STRING_NIJIASTAR {
inline constexpr Text STRING_LelvelUp = u"O ponto acendeu!";
inline constexpr Text STRING_Exchange = u"Os heróis trocaram as estrelas.";
inline constexpr Text STRING_NijiaStarActivated = u"Este ponto já está aceso.";
inline constexpr Text STRING_NijiaStarCannotActivated = u"Acenda antes o ponto anterior.";

inline constexpr Text FORMAT_Points = u"%1/%2";
inline constexpr Text FORMAT_HeroPoints = u"Pontos acesos: %1";
inline constexpr Text FORMAT_Gain = u"%1 +%2";
// A value after a colon, where FORMAT_Gain shows an increase with a plus.
inline constexpr Text FORMAT_Final = u"%1: %2";
// %2 is the cost and %3 the stock: 5 and 8 end in "5 (você tem 8)".
inline constexpr Text FORMAT_CostOwned = u"%1: %2 (você tem %3)";
inline constexpr Text STRING_Activated = u"Aceso";
inline constexpr Text STRING_ChooseTwo = u"Escolha dois heróis diferentes.";
// Closes with a line break, as TIP_Gain does, so that a title and its gains can be joined into one
// tip.
inline constexpr Text TIP_Title = u"<font color='#ffd97a' size='14'><b>%1</b></font><br>";
inline constexpr Text TIP_Gain = u"<font color='#9cf07a'>%1</font><br>";
} // namespace STRING_NIJIASTAR
