#pragma once

#include "Platform/Text.h"

namespace STRING_ARENA {
inline constexpr Text FORMAT_Player = u"%1 (Nv. %2)";
inline constexpr Text FORMAT_Ranking = u"%1º lugar";
inline constexpr Text FORMAT_YouWon = u"Você venceu %1";
inline constexpr Text FORMAT_YouLost = u"Você perdeu para %1";
inline constexpr Text FORMAT_HeWon = u"%1 venceu você";
inline constexpr Text FORMAT_HeLost = u"%1 perdeu para você";
inline constexpr Text FORMAT_Up = u"+%1";
inline constexpr Text STRING_Ready = u"pronto";
inline constexpr Text STRING_NoMore = u"Hoje não há mais lutas para comprar.";
} // namespace STRING_ARENA
