/*
 * Words a palace's ranking, its challenges and the reports on them. Arguments count from %1, as
 * they do in the shared phrases it takes in.
 */
#pragma once

#include "Platform/Text.h"
#include "Resources/Strings/STRING_PHRASES.h"

namespace STRING_PALACE {
using STRING_PHRASES::STRING_None, STRING_PHRASES::FORMAT_Won;
inline constexpr Text TITLE_Ranking = u"Ranking do palácio";
inline constexpr Text STRING_Level = u"Nível";
inline constexpr Text FORMAT_Rank = u"%1º lugar";
inline constexpr Text FORMAT_Ranks = u"%1º a %2º lugar";
inline constexpr Text FORMAT_Lost = u"%1 perdeu para %2";
// Reports are nested: FORMAT_Won or FORMAT_Lost is filled first, and its result goes in as %2.
inline constexpr Text FORMAT_Report = u"%1: %2"; // when, and one of the above
inline constexpr Text FORMAT_AskTimes = u"Mais um desafio por %1 de ouro?";
inline constexpr Text FORMAT_AskClear = u"Desafiar sem esperar por %1 de ouro?";
} // namespace STRING_PALACE
