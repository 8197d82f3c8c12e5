/*
 * Portuguese texts for meditating under a tree and for a treasure game with puppets. Experience is
 * explained by source: online time, privilege, VIP level and purchase. The str texts count their
 * places from %0 and the FORMAT_ patterns defined here from %1, so arguments must follow the
 * pattern in hand.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_THEWORLDTREE {
using STRING_PHRASES::FORMAT_Exp, STRING_PHRASES::FORMAT_Level, STRING_PHRASES::STRING_Get,
    STRING_PHRASES::STRING_Taken;
inline constexpr Text str1 = u"Medite debaixo da árvore";
inline constexpr Text str8 = u"Pare de meditar antes de sair.";
// Only %0 is a place, the second percent sign is literal: 10 reads "+10%".
inline constexpr Text str20 = u"Online: +%0% de experiência";
inline constexpr Text str21 = u"O seu privilégio ainda não traz experiência.";
inline constexpr Text str22 = u"Privilégio de nível %0: +%1% de experiência. Próximo nível: +%2%";
inline constexpr Text str23 = u"Um nível VIP traz mais experiência.";
// Shows the present bonus and the next one. At the highest VIP level there is no next one to name,
// which is what str43 is for.
inline constexpr Text str24 = u"VIP %0: +%1% de experiência. Próximo nível: +%2%";
inline constexpr Text str25 = u"Experiência comprada: +%0%";
inline constexpr Text str26 = u"Itens comprados: +%0% de chance";
inline constexpr Text str40 = u"Compra feita!";
inline constexpr Text str41 = u"A árvore ganhou %0 de experiência!";
inline constexpr Text str43 = u"VIP %0: +%1% de experiência, o máximo.";
inline constexpr Text FORMAT_Clock = u"%1 de %2";
inline constexpr Text FORMAT_Left = u"Mais experiência: %1. Mais itens: %2";
inline constexpr Text FORMAT_Over = u"Você meditou por %1. Veja o que ganhou!";
inline constexpr Text FORMAT_Time = u"Tempo: %1\n";
// Each line ends in a break, so one line per source can be strung together. The captions from
// STRING_Base to STRING_All fit %1, as in "Meditação: 100 para o herói, 20 para a árvore".
inline constexpr Text FORMAT_Source = u"%1: %2 para o herói, %3 para a árvore\n";
inline constexpr Text STRING_Base = u"Meditação";
inline constexpr Text STRING_Online = u"Online";
inline constexpr Text STRING_Vip = u"VIP";
inline constexpr Text STRING_Gold = u"Comprada";
inline constexpr Text STRING_Privilege = u"Privilégio";
inline constexpr Text STRING_All = u"Total";
inline constexpr Text FORMAT_Mode = u"%1/%2 jogos, %3 de ouro";
// Starts with a line break so that it can follow FORMAT_Mode as a second line.
inline constexpr Text FORMAT_ModeReward = u"\nPrêmio: %1 a %2 de prata";
inline constexpr Text FORMAT_Tickets = u"%1: %2 (cada uma paga um jogo)\n";
inline constexpr Text FORMAT_Game = u"%1: %2 de prata\n";
// A plain array, unlike the FixedList tables elsewhere: only indexes 0 to 2 are valid and nothing
// checks them.
inline constexpr Text STRING_Modes[] = {u"Fácil", u"Normal", u"Difícil"};
inline constexpr Text STRING_Begin = u"Comece o jogo e escolha um boneco.";
inline constexpr Text STRING_Pick = u"Qual boneco esconde o tesouro?";
inline constexpr Text STRING_Result = u"Veja o que ele trouxe!";
// The player gets the larger of the two values: with 300 for his puppet and 500 for the tree's, he
// wins 500.
inline constexpr Text FORMAT_Bids = u"O seu boneco vale %1 de prata, o da árvore %2: o maior valor é seu.";
inline constexpr Text FORMAT_Reward = u"Você ganhou %1 de prata!";
} // namespace STRING_THEWORLDTREE
