#pragma once

#include "Platform/Text.h"

namespace STRING_GLOBALBATTLE {
inline constexpr Text STRING_Win = u"Win";
inline constexpr Text STRING_Fail = u"Fail";
inline constexpr Text STRING_Unknown = u"–";
inline constexpr Text TITLE_Ranking = u"Ranking";
inline constexpr Text STRING_Score = u"Pontos";
inline constexpr Text TITLE_Champions = u"Campeões";
inline constexpr Text STRING_Season = u"Temporada";
inline constexpr Text TITLE_Mall = u"Loja global";
inline constexpr Text STRING_Points = u"Medalhas globais";
} // namespace STRING_GLOBALBATTLE
