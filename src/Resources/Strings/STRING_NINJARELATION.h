/*
 * Words the bonds between heroes: whether one is active, how far it has grown, its effect now and
 * at the next level, and what its growth costs.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

// Bonds between heroes.
namespace STRING_NINJARELATION {
using STRING_PHRASES::FORMAT_Level;
// Counts from %0, while the formats below count from %1.
inline constexpr Text FORMAT_GetExpricence = u"O laço ganhou %0 de experiência!";

inline constexpr Text STRING_Active = u"Ativo";
// Kept apart from STRING_NotTogether: here heroes are lacking, there they are just not in the
// formation.
inline constexpr Text STRING_Missing = u"Faltam heróis";
inline constexpr Text STRING_NotTogether = u"Fora da formação";
inline constexpr Text FORMAT_Steps = u"%1 de %2 passos";
inline constexpr Text FORMAT_Now = u"Agora: %1";
inline constexpr Text FORMAT_Next = u"Próximo nível: %1";
// Fits where FORMAT_Next has no next level to describe.
inline constexpr Text STRING_Highest = u"Este laço não fica mais forte.";
inline constexpr Text FORMAT_Opens = u"Cresce a partir do seu nível %1.";
inline constexpr Text STRING_RedSoul = u"Alma Ninja Vermelha"; // as the tavern calls it
inline constexpr Text FORMAT_Have = u"%1: você tem %2";
inline constexpr Text FORMAT_Price = u"Custa %1";
inline constexpr Text FORMAT_Gain = u"+%1 EXP";
inline constexpr Text FORMAT_AskGold = u"Gastar %1 de ouro neste laço?";
inline constexpr Text FORMAT_Times = u"Vezes: %1";
inline constexpr Text FORMAT_Side = u"%1, na formação";
} // namespace STRING_NINJARELATION
