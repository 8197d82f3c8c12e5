/*
 * Portuguese wording for beast fights: the monster's level and health, the players, paid
 * inspiration and the day's reward.
 */
#pragma once

#include "Resources/FixedList.h"

// The fights against a beast.
namespace STRING_FIGHTPET {
inline constexpr Text STRING_FightPet = u"Fera do clã";
inline constexpr Text STRING_AnimalSeal = u"Besta selada";
inline constexpr Text FORMAT_Monster = u"%1  Nv. %2";
inline constexpr Text FORMAT_Health = u"%1/%2";
inline constexpr Text FORMAT_Players = u"Jogadores: %1";
// Ends in a line break so that more text can follow below it.
inline constexpr Text STRING_Inspire = u"O seu time está inspirado!\n";
inline constexpr Text STRING_NotInspired = u"Inspire o time para bater mais forte.";
inline constexpr Text FORMAT_AskInspire = u"Inspirar o time por %1 de ouro?";
// The last percent sign is plain text: "Ataque" and 20 give "Ataque+20%".
inline constexpr Text FORMAT_Bonus = u"%1+%2%";
inline constexpr Text STRING_RewardOpen = u"Recompensa de hoje: à espera";
inline constexpr Text STRING_RewardTaken = u"Recompensa de hoje: recebida";
} // namespace STRING_FIGHTPET
