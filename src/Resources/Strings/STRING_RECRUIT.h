/*
 * Words the recruiting of heroes: their cards and stars, the points, the prizes and the
 * invitations. Arguments count from %1.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_RECRUIT {
using STRING_PHRASES::STRING_Activate;
inline constexpr Text STRING_Reward = u"Prêmio recebido!";
inline constexpr Text STRING_WasBought = u"Compra feita!";
inline constexpr Text STRING_UpStar = u"Estrela";
inline constexpr Text FORMAT_Star = u"Estrelas: %1";
inline constexpr Text FORMAT_Pieces = u"Cartas: %1";
// What they bring.
inline constexpr Text FORMAT_Archive = u"Arquivo: %1", FORMAT_Present = u"Agora: %1",
                      FORMAT_StarGives = u"Estrela %1: %2";
inline constexpr Text STRING_TopUpFirst = u"Este prêmio é de quem já recarregou.";
// This FORMAT_Points puts the label before the number, while STRING_PHRASES::FORMAT_Points puts it
// after. The shared one can't be brought in by a using-declaration here, as the two names would
// clash.
inline constexpr Text FORMAT_Points = u"Pontos: %1", FORMAT_Score = u"Convites feitos: %1";
inline constexpr Text FORMAT_CostsPoints = u"%1 pontos";
inline constexpr Text FORMAT_Gift = u"%1 convites";
} // namespace STRING_RECRUIT
