/*
 * Words a quest's next step and orders the list. MaxQuestID reads the last entry, so
 * SortByQuestState spoils it until Sort runs again.
 */
#include "Logics/Quests/TQuests.h"

#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Strings/STRING_QUEST.h"

using namespace CONST_QUEST;

QString TQuest::Goal() const {
    if (TaskState == STATE_ACCEPT) return GuideBefor;
    if (TaskState == STATE_TASKBACK) return GuideEnd;
    // Only fights are counted: 2 of 5 puts Guiding, 2 and 5 into the format.
    if (EventType != QuestEventTypeKillMonster) return Guiding;
    return STRING_QUEST::FORMAT_Progress.Arg(Guiding, CurrentfKillTime, KillTime);
}

quint32 TQuests::MaxQuestID() const { return Count() ? At(Count() - 1)->Identifier() : 0; }

void TQuests::Sort() {
    TReferencedList::Sort([](const TQuest& a, const TQuest& b) { return a.Identifier() < b.Identifier(); });
}

void TQuests::SortByQuestState() {
    TReferencedList::Sort([](const TQuest& a, const TQuest& b) { return a.TaskState > b.TaskState; });
}
