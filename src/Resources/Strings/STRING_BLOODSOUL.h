/*
 * Words two things: the circles of fights that are opened one after another, and the soul that
 * grows by practice paid in silver or gold.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_BLOODSOUL {
inline constexpr Text FORMAT_Circle = u"%1º círculo";
inline constexpr Text STRING_Closed = u"Vença antes o círculo anterior.";
inline constexpr Text FORMAT_Level = u"Exige nível %1.";
// Fights won first, then their total: "Vencidas: 2 de 5".
inline constexpr Text FORMAT_Passed = u"Vencidas: %1 de %2";
inline constexpr Text STRING_Fight = u"Desafiar";
inline constexpr Text STRING_Done = u"Vencida";
inline constexpr Text STRING_Won = u"Vitória! O caminho segue.";
inline constexpr Text STRING_Lost = u"Você perdeu. Treine e volte!";

inline constexpr Text FORMAT_Soul = u"%1 nível %2";
inline constexpr Text FORMAT_Life = u"+%1 de vida";
inline constexpr Text FORMAT_Exp = u"Experiência: %1/%2";
inline constexpr Text STRING_Highest = u"Não há nível mais alto.";
inline constexpr Text FORMAT_NeedsStage = u"Vença primeiro: %1.";
inline constexpr Text FORMAT_SilverLeft = u"Práticas com prata: restam %1";
inline constexpr Text FORMAT_PriceSilver = u"Custa %1 de prata.";
// Unlike the silver price, this also takes the number of practices, as %2.
inline constexpr Text FORMAT_PriceGold = u"Custa %1 de ouro. Práticas: %2.";
inline constexpr Text FORMAT_Gained = u"+%1 de experiência para a alma";

inline constexpr Text FORMAT_Owned = u"Você tem %1.";
// Describes a single exchange, each name followed by its count; the question asks how many times
// to repeat it.
inline constexpr Text FORMAT_HowMany = u"%1 x%2 por %3 x%4: quantas vezes?";
} // namespace STRING_BLOODSOUL
