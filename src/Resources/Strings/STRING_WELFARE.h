/*
 * Holds the Portuguese lines that tell a player how far he is in an activity, and the names of
 * goals with a place for one number. The progress lines end in a line break so that more text can
 * follow below them; the goal names have none.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_WELFARE {
// How far the player is in an activity.
inline constexpr Text FORMAT_Reached = u"Você: %1\n";
// The present value comes before the target: 3 and 10 give "Você: 3 de 10".
inline constexpr Text FORMAT_ReachedOf = u"Você: %1 de %2\n";
inline constexpr Text FORMAT_OwnPower = u"O seu poder: %1\n";
inline constexpr Text FORMAT_OwnRank = u"A sua patente: %1\n";
inline constexpr Text FORMAT_OwnPlace = u"O seu lugar: %1\n";

// The level is part of the wording, so each level needs a constant of its own, and the place takes
// an amount.
inline constexpr Text NAME_PurpleNinja30 = u"Ninjas roxos do Nv.30: %1";
inline constexpr Text NAME_PurpleNinja50 = u"Ninjas roxos do Nv.50: %1";
inline constexpr Text NAME_GoldNinja = u"Ninjas dourados: %1";
inline constexpr Text NAME_AdvanceGold = u"Super ninjas dourados: %1";
inline constexpr Text NAME_AdvancePurple = u"Super ninjas roxos: %1";
inline constexpr Text NAME_Equipment30 = u"Peças do Nv.30: %1";
inline constexpr Text NAME_Equipment50 = u"Peças do Nv.50: %1";
// For talismans the place takes a level instead: 5 gives "Talismã de força: Nv.5".
inline constexpr Text NAME_TalismanPower = u"Talismã de força: Nv.%1";
inline constexpr Text NAME_TalismanIntellect = u"Talismã de intelecto: Nv.%1";
inline constexpr Text NAME_TalismanLife = u"Talismã de vida: Nv.%1";
inline constexpr Text NAME_TalismanAgility = u"Talismã de agilidade: Nv.%1";
inline constexpr Text NAME_Jade3 = u"Jades do Nv.3: %1";
inline constexpr Text NAME_Jade4 = u"Jades do Nv.4: %1";
inline constexpr Text NAME_Jade5 = u"Jades do Nv.5: %1";
inline constexpr Text NAME_Jade6 = u"Jades do Nv.6: %1";
inline constexpr Text NAME_Jade12Life = u"Jades de vida do Nv.12: %1";
inline constexpr Text NAME_Jade12Power = u"Jades de força do Nv.12: %1";
inline constexpr Text NAME_Jade12Agile = u"Jades de agilidade do Nv.12: %1";
inline constexpr Text NAME_Jade12Intelligence = u"Jades de intelecto do Nv.12: %1";
} // namespace STRING_WELFARE
