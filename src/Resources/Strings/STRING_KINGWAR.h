/*
 * Supplies the texts of a knockout tournament: its rounds, fighters and results, bets in silver on
 * a fighter's next victory, and a medal shop.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_KINGWAR {
using STRING_PHRASES::FORMAT_Won;
// In playing order, from the first phase at 0 to the final at 4.
inline constexpr Text ROUNDS[] = {u"1ª fase", u"Oitavas", u"Quartas", u"Semifinal", u"Final"};
inline constexpr Text STRING_YouWon = u"Vitória: ";
inline constexpr Text STRING_YouLost = u"Derrota: ";
// Four values on three lines: the power shares the last line with %3.
inline constexpr Text FORMAT_Player = u"%1\n%2\n%3, poder %4";
inline constexpr Text STRING_Undecided = u"Ainda não se sabe quem chega até aqui.";
inline constexpr Text FORMAT_AskBet = u"Apostar %1 de prata na próxima vitória de %2?";
inline constexpr Text FORMAT_Bet = u"%1: %2";
inline constexpr Text STRING_NoFighter = u"Só se aposta em quem ainda luta.";
inline constexpr Text TITLE_MedalMall = u"Loja dos reis";
inline constexpr Text STRING_Medals = u"Medalhas dos reis";
} // namespace STRING_KINGWAR
