#pragma once

#include "Platform/Text.h"

namespace STRING_CHALLENGE {
inline constexpr qint32 STRING_005 = 80002390; // a system text: heroes that may not fight the boss
inline constexpr Text FORMAT_Fights = u"Lutas: %1";
inline constexpr Text FORMAT_Between = u"sorte: de %1 a %2";
inline constexpr Text FORMAT_Rank = u"%1º lugar";
inline constexpr Text FORMAT_Ranks = u"%1º a %2º lugar";
inline constexpr Text TITLE_Mall = u"Loja do desafio";
inline constexpr Text STRING_Points = u"Pontos de desafio";
} // namespace STRING_CHALLENGE
