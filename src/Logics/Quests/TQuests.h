/*
 * Gives the quest list its lookups and two orders. Both sort the same list in place, so the later
 * call decides what an index means.
 */
#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Quests/TQuest.h"

class TQuests : public TReferencedList<TQuest> {
public:
    Ptr<TQuest> GetQuestByIndex(qint32 index) const { return At(index); }
    Ptr<TQuest> GetQuestByIdentifier(quint32 identifier) const { return ByIdentifier(identifier); }
    void DeleteQuestByIdentifier(quint32 identifier) { Delete(identifier); }
    // Compares identifiers, so another object for the same quest counts too.
    bool IfContainQuest(const TQuest& quest) const { return bool(ByIdentifier(quest.Identifier())); }
    quint32 MaxQuestID() const; // after Sort; 0 for an empty list

    void Sort();             // by identifier
    void SortByQuestState(); // the furthest first
};
