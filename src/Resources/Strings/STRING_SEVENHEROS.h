/*
 * Words the fights against seven kings and the homage paid to them. The messages about gains, in
 * the first block, count their arguments from %0; the texts in the second block count from %1.
 */
#pragma once

#include "Platform/Text.h"

// The seven kings.
namespace STRING_SEVENHEROS {
inline constexpr Text FORMAT_DefeatEnemy = u"%0: +%1";
// The multiplier takes %0 and pushes the name and amount to %1 and %2, while FORMAT_OneKeyPractise
// has them at %0 and %1. Passing the same arguments to both would mix them up.
inline constexpr Text FORMAT_OneKeyPractiseCritical = u"Os reis sorriram (×%0)! %1: +%2";
inline constexpr Text FORMAT_OneKeyPractise = u"%0: +%1";
inline constexpr Text FORMAT_RespectCritical = u"O rei sorriu! %0: +%1";
inline constexpr Text FORMAT_Respect = u"%0: +%1";

inline constexpr Text FORMAT_FightsToday = u"Lutas de hoje: %1";
inline constexpr Text FORMAT_AtLevel = u"no nível %1";
inline constexpr Text STRING_Beaten = u"Vencido hoje";
inline constexpr Text STRING_Later = u"Ainda não";
inline constexpr Text STRING_Challenge = u"Desafiar";
inline constexpr Text FORMAT_Batch = u"%1 vezes";
inline constexpr Text STRING_Free = u"de graça";
inline constexpr Text FORMAT_Cost = u"%1 de ouro";
inline constexpr Text FORMAT_AskRespect = u"Reverenciar %1 por %2 de ouro?";
// With the number of times as %2, the price moves to %3; in FORMAT_AskRespect it is %2.
inline constexpr Text FORMAT_AskRespects = u"Reverenciar %1 %2 vezes por %3 de ouro?";
inline constexpr Text FORMAT_Report = u"%1 venceu este exército";
inline constexpr Text FORMAT_Have = u"Você tem %1";
} // namespace STRING_SEVENHEROS
