/*
 * Words the player's rank, its daily pay and the number of heroes. STRING_UpgradeSuccess takes its
 * argument by the name %name%, the formats by numbers from %1.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_PROTAGONIST {
inline constexpr Text STRING_UpgradeSuccess = u"Sua patente agora é %name%!";
inline constexpr Text STRING_HighestRank = u"É a patente mais alta.";
inline constexpr Text STRING_NoRank = u"Sem patente";
inline constexpr Text FORMAT_Salary = u"%1 de prata, %2 de Hab. S por dia";
inline constexpr Text FORMAT_Heros = u"%1 heróis, %2 em combate";
} // namespace STRING_PROTAGONIST
