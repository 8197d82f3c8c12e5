/*
 * Gives the level a quest requires, without regard to reincarnation.
 */
#include "Logics/Quests/TQuest.h"

qint32 TQuestState::RequirementLevelMin() const { return FRequirementLevelMin; }
