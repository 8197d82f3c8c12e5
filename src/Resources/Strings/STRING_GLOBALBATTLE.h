/*
 * Wording for the global battle: results, ranking, champions, season and shop. It is Portuguese
 * apart from the two results, which stay in English.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_GLOBALBATTLE {
using STRING_PHRASES::STRING_Score;
inline constexpr Text STRING_Win = u"Win";
inline constexpr Text STRING_Fail = u"Fail";
// A dash stands for a result that is not known.
inline constexpr Text STRING_Unknown = u"–";
inline constexpr Text TITLE_Ranking = u"Ranking";
inline constexpr Text TITLE_Champions = u"Campeões";
inline constexpr Text STRING_Season = u"Temporada";
inline constexpr Text TITLE_Mall = u"Loja global";
inline constexpr Text STRING_Points = u"Medalhas globais";
} // namespace STRING_GLOBALBATTLE
