#pragma once

#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/Inventories/TInventories.h"

// How far the player is with the six fairies: on the ladder of practice, and on that of the battles.
class SixFaryAllDataBase {
public:
    static constexpr qint32 CAPACITY_Layer = 5; // stages that show at once
    enum : quint32 { STATUE_Climbing, STATUE_Summit };

    void initilizationData(); // reads the tables
    void UpdateManual();      // what follows from the step
    void DataReset();         // keeps the tables

    // Practice: the step, and its experience.
    quint32 CurPetId = 0, currExp = 0, goldTimes = 0, addExp = 0, PracticeTimes = 0;
    qint32 CurPetPosition = 0;      // from 1; 0: on no step
    TInventories SelectInventories; // what a practice and a breakthrough take
    const QList<TSpiritEnergy*>& Steps() const { return FSteps; }
    Ptr<TSpiritEnergy> CurStep() const { return FSteps.value(CurPetPosition - 1); }
    quint32 ItemId(qint32 index) const; // 0: none

    // Battles.
    quint32 CurCustomsId = 0, GetRewardBtnState = 0, ThisDayCanChallengeCount = 0, StageStatue = STATUE_Climbing;
    qint32 BatchCount = 0;                    // challenges that a day has
    qint32 NextCustomsLayer = CAPACITY_Layer; // the highest stage that shows
    void ToCurrentLayer();                    // where the player stands
    QList<QList<TFixedAward>> CurCustomsReward;
    QStringList CurCustomsNameVec;
    const QList<TSpiritStage*>& Stages() const { return FStages; }
    quint32 LevelMissing() const; // that the next stage asks for; 0: he has it
    bool CanChallenge() const {
        return StageStatue == STATUE_Climbing && CurCustomsId != 0 && ThisDayCanChallengeCount < quint32(BatchCount) &&
               LevelMissing() == 0;
    }

private:
    QList<TSpiritEnergy*> FSteps;
    QList<TSpiritStage*> FStages;
};
