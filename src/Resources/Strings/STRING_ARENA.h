/*
 * Gives the arena its Portuguese wording: places, results seen from both sides, rank changes,
 * rewards and the report of an attack. The report is put together from pieces: an opening with the
 * named marks %when% and %who%, then the win or the loss.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_ARENA {
inline constexpr Text FORMAT_Player = u"%1 (%2)";
inline constexpr Text FORMAT_Ranking = u"%1º lugar";
inline constexpr Text FORMAT_YouWon = u"Você venceu %1";
inline constexpr Text FORMAT_YouLost = u"Você perdeu para %1";
inline constexpr Text FORMAT_HeWon = u"%1 venceu você";
inline constexpr Text FORMAT_HeLost = u"%1 perdeu para você";
inline constexpr Text FORMAT_Up = u" <font color='#9cf07a'>+%1</font>";
// Has no sign of its own, unlike FORMAT_Up: 3 there reads "+3", while a drop has to arrive here as
// -2.
inline constexpr Text FORMAT_Down = u" <font color='#ff9a7a'>%1</font>";
inline constexpr Text STRING_Ready = u"pronto";
inline constexpr Text FORMAT_ArenaReward = u"Recompensa recebida! +%1 de prata";
inline constexpr Text STRING_NoMore = u"Hoje não há mais lutas para comprar.";

// What somebody else's attack on the player came to.
inline constexpr Text ARENA_Report_BFight = u"%when%, <font color='#ffd97a'>%who%</font> atacou você. ";
inline constexpr Text ARENA_Report_Win = u"<font color='#9cf07a'>Você venceu.</font>";
inline constexpr Text ARENA_Report_Lost = u"<font color='#ff9a7a'>Você perdeu.</font>";
// Plain array, so the index must stay within 0 to 8.
inline constexpr Text ARENA_Report_WhenVect[] = {
    u"Hoje",
    u"Ontem",
    u"Há mais de um dia",
    u"Há mais de 2 dias",
    u"Há mais de 3 dias",
    u"Há mais de 4 dias",
    u"Há mais de 5 dias",
    u"Há mais de 6 dias",
    u"Há mais de uma semana",
};
} // namespace STRING_ARENA
