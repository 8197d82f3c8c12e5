/*
 * Holds the texts of the city defence: countdowns, the two gates, the player's side and the battle
 * reports.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_CITYDEFEND {
inline constexpr Text STRING_Activity_Name = u"Defesa da cidade";
inline constexpr Text STRING_Start = u"A luta começa em";
inline constexpr Text STRING_NextDoor = u"Todos ao portão interno em";
inline constexpr FixedList STRING_Doors{u"Portão externo", u"Portão interno"};
inline constexpr Text STRING_Attack = u"Você ataca";
inline constexpr Text STRING_Defend = u"Você defende";
inline constexpr Text FORMAT_Door = u"%1/%2";
// The first two entries are an attacker's win and loss, the last two a defender's.
inline constexpr FixedList FORMAT_Reports{u"%1 atacou e venceu.", u"%1 atacou e perdeu.", u"%1 resistiu.",
                                          u"%1 caiu no portão."};
} // namespace STRING_CITYDEFEND
