#pragma once

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// A battle of a venue.
struct TMasterRoadBattle : TRow<CONST_DATEBASEVO::RESOURCEID_MasterRoadBattle> {
    qint32 theVenue = 0, theFunction = 0;
    QString name, stageName, title;
    qint32 needLevel = 0, sStageID = 0, armyid = 0, model = 0;
    QString award;
    qint32 achievementReward = 0, challengeTimes = 0;
    QString description, battleCondition;
    void Fields(FieldVisitor& v) override;

    // How the player stands with it. The master road writes this.
    qint32 LimitCount = 0, Price = 0, Status = 0, BattleStatus = 0;
    const TInventories& AwardItems() const;
    QString Command(qint32 index) const {
        return Cells::List<QString>(battleCondition).value(index);
    } // a condition, from 0

private:
    Lazy<TInventories> FAwardItems;
};

// A task of a venue.
struct TMasterRoadEvent : TRow<CONST_DATEBASEVO::RESOURCEID_MasterRoadEvent> {
    QString name, type;
    qint32 venue = 0;
    QString description;
    qint32 achievementReward = 0, theFunction = 0, getReward = 0;
    void Fields(FieldVisitor& v) override;

    qint32 Progress = 0, Status = 0; // the player's. The master road writes this.
    qint32 Command() const { return Cells::List<qint32>(type).value(1); }
    qint32 Needed() const { return Cells::List<qint32>(type).value(0); } // progress
};

struct TMasterRoadVenue : TRow<CONST_DATEBASEVO::RESOURCEID_MasterRoadVenue> {
    QString name;
    qint32 allAchievePoint = 0;
    QString includeFunction, medal;
    qint32 medalImage = 0;
    QString addAttribute, battleFunction;
    void Fields(FieldVisitor& v) override;

    QList<Value> MedalAttribute;
    // How the player stands with it. The master road writes this.
    qint32 CurPoint = 0, Status = 0, ActiveTime = 0;
    QList<TMasterRoadEvent*> EventList;
    QList<TMasterRoadBattle*> BattleList;
    qint32 TotalType() const { return qint32(Cells::List(includeFunction).size()); }
    qint32 TotalBattleType() const { return qint32(Cells::List(battleFunction).size()); }
    Ptr<TMasterRoadBattle> GetBattleByID(qint32 id) const;
    void Sort(); // the events, by their status, the highest first
    void Derive() override;
};

// What a number of fights of the boss challenge gives in a day.
struct TChallengeDailyReward : TRow<CONST_DATEBASEVO::RESOURCEID_ChallengeDailyReward> {
    qint32 Times = 0;
    QString Reward, Reward1;
    void Fields(FieldVisitor& v) override;

    QList<TTaskReward> Rewards;
    QList<TChallengeReward> Rewards1;
    void Derive() override;
};

// A boss of the boss challenge.
struct TChallengeMonster : TRow<CONST_DATEBASEVO::RESOURCEID_ChallengeMonster> {
    QString Name;
    qint32 EnemyId = 0;
    QString Description;
    void Fields(FieldVisitor& v) override;
};

// What the ranks of the boss challenge are given in a week.
struct TChallengeWeekReward : TRow<CONST_DATEBASEVO::RESOURCEID_ChallengeWeekReward> {
    qint32 Grade = 0;
    QString RankSegment, Reward;
    qint32 Resource = 0;
    void Fields(FieldVisitor& v) override;

    QList<qint32> Rank; // the first and the last
    QList<TTaskReward> Rewards;
    void Derive() override;
};
