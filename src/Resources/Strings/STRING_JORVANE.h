/*
 * Holds the texts for training at gates, with its levels of hardness, chests, runes and doubled
 * rewards. Several entries are pieces of rich text: bold headings, and lines that start with a
 * break so that they can be appended to what stands before. The lists are plain arrays, indexed
 * from 0.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_JORVANE {
// What opens a gate: the level, and the gate before it.
inline constexpr Text str3 = u"Abre no nível %0, depois de %1";
// For a gate that asks for a level alone; str3 also names the gate before it.
inline constexpr Text str4 = u"Abre no nível %0";
inline constexpr Text str5[] = {u"Treino leve", u"Treino duro", u"Treino infernal"};
inline constexpr Text str6[] = {u"Prata", u"Ouro"};
inline constexpr Text str7[] = {u"Dobro comum", u"Dobro garantido"};
inline constexpr Text str8 = u"Mais uma tentativa!";
inline constexpr Text str9 = u"Treino concluído!";
inline constexpr Text str10 = u"A recompensa dobrou!";
inline constexpr Text str11 = u"A recompensa não dobrou.";
inline constexpr Text str12 = u"<b>%0</b>";
inline constexpr Text str13 = u"<br>%0 x%1";
// Shows a gain with a plus where str13 counts with an x: 50 gives "+50" here and "x50" there.
inline constexpr Text str14 = u"<br>%0 +%1";
inline constexpr Text str15 = u"<b>%0</b>";
inline constexpr Text str18[] = {u"Primeiro baú", u"Segundo baú", u"Terceiro baú", u"Quarto baú"};
inline constexpr Text str19 = u"%0: o treino traz dois, e com sorte até quatro";
inline constexpr Text STRING_AllRunes = u"<br>Com todas as runas:";
inline constexpr Text STRING_Attempts = u"Tentativas: %0";
// Starts with a separator so that it can follow STRING_Attempts: 3 and 20 give "Tentativas: 3 · a
// próxima runa custa 20".
inline constexpr Text STRING_NextCosts = u" · a próxima runa custa %0";
inline constexpr Text STRING_Points = u"Pontos do portão: %0";
inline constexpr Text STRING_Talent = u"<br>%0: %1";
} // namespace STRING_JORVANE
