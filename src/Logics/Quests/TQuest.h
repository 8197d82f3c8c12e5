#pragma once

#include "Logics/Characters/THero.h"

// What is known of a quest. Readers fill it.
class TQuestState {
public:
    quint32 Category = 0;
    qint32 EventType = 0; // what is to be done
    QString Name = u""_s, Description = u""_s;
    qint32 PreQuestId = 0; // to be completed first; 0: none
    qint32 CurQuestId = 0;
    bool CanCancle = false, AutoAccept = false, CanInstant = false;
    qint32 CityID = 0, CampId = 0;             // where, and whom to defeat there
    qint32 CurrentfKillTime = 0, KillTime = 0; // how many times so far, and in all
    // Before it is accepted, on the way, and once it is done.
    QString GuideBefor = u""_s, Guiding = u""_s, GuideEnd = u""_s;
    QString TalkBefor = u""_s, TalkEnd = u""_s;
    QString TaskGuideInforCompound = u""_s;
    // Who gives it, and who takes it back.
    qint32 AcceptTaskNpc = 0, AcceptTaskNpcCityID = 0;
    qint32 BackTaskNpc = 0, BackTaskNpcCityID = 0;
    qint32 CurrentAutoSearchWayNpcID = 0;
    qint32 TaskState = 0; // STATE_*
    bool Completed = false;
    QString Plot = u""_s; // when story scenes play
    TInventories RewardsInventory;
    TReferencedList<THero> RewardHeros;

    // The level that the main hero needs; there is another one for a hero who was reincarnated.
    qint32 RequirementLevelMin(bool reincarnated) const {
        return reincarnated ? RequirementLevelMinCopy : FRequirementLevelMin;
    }
    void SetRequirementLevelMin(qint32 level) { FRequirementLevelMin = level; }
    qint32 RequirementLevelMinCopy = 0;

private:
    qint32 FRequirementLevelMin = 0;
};

// A quest goes by its row in the table of tasks.
class TQuest : public TPooled<TEntity>, public TQuestState {
public:
    void Reset() { static_cast<TQuestState&>(*this) = {}; }
    QString Goal() const; // what the player does next for it, with how many times he has done so
};

class TQuestObjective : public TPooled<TEntity> {
public:
    void Reset() { Coerce(0); }
};
