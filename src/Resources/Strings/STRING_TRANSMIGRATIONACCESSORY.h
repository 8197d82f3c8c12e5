/*
 * Portuguese texts for a campaign of trials and for making and upgrading accessories.
 */
#pragma once

#include "Resources/FixedList.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_TRANSMIGRATIONACCESSORY {
using STRING_PHRASES::FORMAT_OpenLevel, STRING_PHRASES::FORMAT_Stage;
// The number is appended directly: 3 gives "Reforço +3".
inline constexpr Text STRENGTHEPRIFIX_NAME = u"Reforço +";

// Counts from %0, unlike the FORMAT_ patterns below, and ends in a line break so that further
// lines can follow.
inline constexpr Text STRING_REWARDINFO = u"Prova %0 vencida!\n";
inline constexpr Text STRING_ResetSuss = u"A campanha recomeça.";
inline constexpr Text STRING_MakeSuccess = u"O acessório está na mochila.";
inline constexpr Text STRING_UpgradeSuccess = u"O acessório subiu um nível.";
inline constexpr Text STRING_MakeAdvancedSuccess = u"O acessório raro está na mochila.";

inline constexpr Text FORMAT_Reset = u"Recomeçar custa %1 de ouro";
inline constexpr Text FORMAT_AskReset = u"Recomeçar a campanha por %1 de ouro?";
inline constexpr Text STRING_NoResets = u"Hoje não dá mais para recomeçar";
// %1 is the level and %2 its gain: 5 and 12 read "Nv. 5: atributo +12".
inline constexpr Text FORMAT_Gain = u"Nv. %1: atributo +%2";
inline constexpr Text STRING_Highest = u"Não há nível mais alto";
} // namespace STRING_TRANSMIGRATIONACCESSORY
