/*
 * Portuguese wording for a dice game in which the player guesses whether the second throw totals
 * less or more than the first, and may buy back a wrong guess.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_DICE {
inline constexpr Text FORMAT_FREE_WRONG = u"Comprar a rodada de volta? Esta é grátis. Sem ela a série acaba.";
// The paid twin of the free question above; its price is %0, whereas FORMAT_Price takes %1.
inline constexpr Text FORMAT_BUY_WRONG = u"Comprar a rodada de volta por %0 de ouro? Sem ela a série acaba.";
inline constexpr Text FORMAT_GET = u"As caixas são suas!";
inline constexpr Text FORMAT_TIME = u"Acaba em %0";
// The table.
inline constexpr Text FORMAT_Free = u"Rodadas grátis: %1";
inline constexpr Text FORMAT_Price = u"Uma rodada: %1 de ouro";
inline constexpr Text FORMAT_Sum = u"Soma %1";
inline constexpr Text STRING_Start = u"Jogar";
inline constexpr Text STRING_Continue = u"Continuar";
inline constexpr Text STRING_Next = u"Nova rodada";
inline constexpr Text HINT_Second = u"Diga se este lance soma menos ou mais que o primeiro.";
// The bar and the ranking.
inline constexpr Text FORMAT_Wins = u"Vitórias seguidas: %1";
} // namespace STRING_DICE
