/*
 * Portuguese wording for the global bosses: their ranking, stars, shop and medals.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_GLOBALBOSS {
inline constexpr Text TITLE_Ranking = u"Ranking dos chefes";
// The longer form of TITLE_Ranking, which needs a place from the last prize to fill it.
inline constexpr Text FORMAT_Ranking = u"Ranking dos chefes – último prêmio: %0º lugar";
inline constexpr Text STRING_Stars = u"Estrelas";
inline constexpr Text TITLE_Mall = u"Loja dos chefes";
inline constexpr Text STRING_Points = u"Medalhas mundiais";
inline constexpr Text STRING_Enter = u"Entrar";
inline constexpr Text STRING_Locked = u"Fechado";
inline constexpr Text FORMAT_Stars = u"%0 estrelas";
} // namespace STRING_GLOBALBOSS
