/*
 * Portuguese texts for beating or sweeping stages and for forging pieces from what they yield.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_TRANSMIGRATIONTRIAL {
using STRING_PHRASES::STRING_Fight;
inline constexpr Text STRING_ChangeSuss = u"Troca feita!";
inline constexpr Text STRING_ResetSuss = u"A forja recomeça.";
inline constexpr Text STRING_MakeSuss = u"A peça está pronta!";
inline constexpr Text STRING_GodCastSuss = u"A peça agora é dos deuses!";
// Its place is %0, while the FORMAT_ patterns below start at %1. The closing line break lets
// several swept stages be listed.
inline constexpr Text STRING_REWARDINFO = u"Fase %0 varrida!\n";

inline constexpr Text FORMAT_Points = u"%1: %2";
// Stages beaten, then the total: 3 and 10 read "Vencidas: 3 de 10".
inline constexpr Text FORMAT_Progress = u"Vencidas: %1 de %2";
inline constexpr Text FORMAT_NeedsLevel = u"Exige nível %1.";
inline constexpr Text FORMAT_Boss = u"Chefe: %1";
inline constexpr Text STRING_Sweep = u"Varrer";
inline constexpr Text STRING_Done = u"Vencida";
// Names the price while a restart can be bought. STRING_NoReset is the wording for when the player
// has to wait until tomorrow.
inline constexpr Text FORMAT_Reset = u"Recomeçar: %1 de ouro";
inline constexpr Text STRING_NoReset = u"Recomeça amanhã";
inline constexpr Text STRING_Make = u"Forjar";
inline constexpr Text STRING_Cast = u"Fundir";
inline constexpr Text FORMAT_From = u"De %1";
} // namespace STRING_TRANSMIGRATIONTRIAL
