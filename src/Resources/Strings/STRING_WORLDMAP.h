/*
 * Holds the measures of the place labels on a world map, and the Portuguese texts for missions,
 * camps and sweeps. Numbered places begin at %0 here, so the first value belongs to %0 and not to
 * %1.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_WORLDMAP {
// The labels of the places: where they stand beside their clips, and what they say.
inline constexpr double LevelTextFormat_Size = 13, LevelTextFiled_X = -70, LevelTextFiled_Y = 30,
                        LevelTextFiled_Width = 140;
inline constexpr Text STRINGS_LV = u"Nv.";
// Its place is the word %count%, so filling by number doesn't reach it.
inline constexpr Text STRING_Camp = u"(Nv.%count%)";

inline constexpr Text STRING_NeedCompleteBeforMission = u"Vença antes as missões anteriores!";
// The blank at the end lets another text be joined on directly.
inline constexpr Text STRINGS_AutoBattle = u"Varredura em andamento ";
inline constexpr Text STRINGS_AutoBattleEnd = u"Varredura concluída!";

// The missions of a city, and a camp.
inline constexpr Text STRING_Level = u"Nível %0";
inline constexpr Text STRING_NeedLevel = u"Você precisa do nível %0.";
inline constexpr Text STRING_Enemies = u"Grupos de inimigos: %0";
inline constexpr Text STRING_Force = u"Poder recomendado: %0";
// The values are the layer, the number of layers and the groups beaten: 2, 5 and 3 give "Camada 2
// de 5, 3 grupos vencidos".
inline constexpr Text STRING_Layer = u"Camada %0 de %1, %2 grupos vencidos";
inline constexpr Text STRING_NotEntered = u"Ainda não começou";
inline constexpr Text STRING_Cleared = u"Vencido! Amanhã abre de novo, ou reinicie.";
inline constexpr Text STRING_Difficulty = u"Hoje já começou a outra dificuldade. Volte amanhã, ou reinicie.";
inline constexpr Text STRING_Reset = u"Reiniciar a provação por %0 de ouro?";

// Sweeps.
inline constexpr Text STRING_Fast = u"Terminar a varredura já por %0 de ouro?";
inline constexpr Text STRING_Enemy = u"%0  Nv.%1  x%2";
inline constexpr Text STRING_Runs = u"Lutas: %0, %1";
inline constexpr Text STRING_Run = u"Luta %0: %1 de EXP, %2 de prata";
// Takes five values, %0 to %4. Experience and silver are the third and fourth here, but the second
// and third in STRING_Run.
inline constexpr Text STRING_CampRun = u"Camada %0, grupo %1: %2 de EXP, %3 de prata, %4";
inline constexpr Text STRING_Stopped = u"A varredura parou.";

// A stage was passed.
inline constexpr Text STRING_ChestTaken = u"Baú recebido";
} // namespace STRING_WORLDMAP
