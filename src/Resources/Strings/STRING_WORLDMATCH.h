/*
 * Supplies the Portuguese texts for a worldwide contest: its ranking, shop, medals and the gifts
 * for victories in a row.
 */
#pragma once

#include "Platform/Text.h"

namespace STRING_WORLDMATCH {
inline constexpr Text FORMAT_Server = u"%1 · %2";
inline constexpr Text FORMAT_Reward = u"%1*%2";
inline constexpr Text TITLE_Ranking = u"Ranking mundial";
inline constexpr Text STRING_Level = u"Nível";
inline constexpr Text TITLE_Mall = u"Loja mundial";
inline constexpr Text STRING_Medals = u"Medalhas mundiais";

// The gifts for victories in a row.
inline constexpr Text FORMAT_Streak = u"Vitórias: %1";
} // namespace STRING_WORLDMATCH
