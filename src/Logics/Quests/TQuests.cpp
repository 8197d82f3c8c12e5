#include "Logics/Quests/TQuests.h"

quint32 TQuests::MaxQuestID() const { return Count() ? At(Count() - 1)->Identifier() : 0; }

void TQuests::Sort() {
    TReferencedList::Sort([](const TQuest& a, const TQuest& b) { return a.Identifier() < b.Identifier(); });
}

void TQuests::SortByQuestState() {
    TReferencedList::Sort([](const TQuest& a, const TQuest& b) { return a.TaskState > b.TaskState; });
}
