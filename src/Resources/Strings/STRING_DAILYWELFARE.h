/*
 * Portuguese wording for rewards of the day and for activities the player missed.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_DAILYWELFARE {
inline constexpr Text SupremaIndisponivel = u"Indisponivel";
// Read by position, so a new activity in the middle would rename those after it.
inline constexpr Text STRING_Activities[] = {u"Caça aos monstros", u"Guerra das guildas", u"Defesa da cidade",
                                             u"Ataque dos traidores", u"Luta em equipe"};
// Also depends on its order.
inline constexpr Text STRING_Rewards[] = {u"Experiência do dia", u"Prata do dia", u"Prata VIP", u"Prata VIP maior"};
inline constexpr Text FORMAT_Missed = u"perdidas: %1";
inline constexpr Text FORMAT_NeedsVip = u"a partir de VIP %1";
inline constexpr Text STRING_Taken = u"recebido";
inline constexpr Text STRING_Nothing = u"nada perdido";
} // namespace STRING_DAILYWELFARE
