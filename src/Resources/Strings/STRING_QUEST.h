/*
 * Names the kinds and states of quests and words their progress. Both lists are read by position
 * through the constants, so their order must follow those values.
 */
#pragma once

#include "Resources/FixedList.h"

namespace STRING_QUEST {
// By CONST_QUEST::QuestCategory_*.
inline constexpr FixedList<Text, 4> CATEGORY_NAMES{u"", u"História principal", u"História paralela", u"Diária"};
// By CONST_QUEST::STATE_*.
inline constexpr FixedList<Text, 5> STATE_NAMES{u"", u"Nova", u"Em curso", u"Concluída", u"Entregue"};
// The quest's text comes first, then the two numbers of its progress: 2 and 5 read "(2/5)".
inline constexpr Text FORMAT_Progress = u"%0 (%1/%2)";
inline constexpr Text FORMAT_ReachLevel = u"Chegue ao nível %0"; // to begin it
} // namespace STRING_QUEST
