#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A reward of the daily sign-in. The lines of its description are parted by a backslash with an n.
struct TSignReward : TRow<CONST_DATEBASEVO::RESOURCEID_SignReward> {
    qint32 Day = 0;
    QString Desc, Reward;
    void Fields(FieldVisitor& v) override;

    TSignForReward SignForReward;
    void Derive() override;
};

// The same for the sign-in that begins anew after each round.
struct TSignReward_Circle : TSignReward {
    static constexpr quint32 Table = CONST_DATEBASEVO::RESOURCEID_SignReward_Circle;
};

// A day of the continuous sign-in.
struct TSignContinuous : TRow<CONST_DATEBASEVO::RESOURCEID_SignContinuous> {
    qint32 Day = 0, Round = 0, VipCondition = 0, NightPowerCondition = 0;
    QString Desc, Reward, VipDouble, NightPowerDouble;
    void Fields(FieldVisitor& v) override;

    QList<TDailyTaskReward> QianDaoRewardsVect, VipRewardsVect, TabooRewardsVect;
    void Derive() override;
};

// What the points of the daily quests give. Taken by its place in the table.
struct TDailyAward : TRow<CONST_DATEBASEVO::RESOURCEID_DailyAward> {
    qint32 Mark = 0, Level1 = 0;
    QString Rewards;
    void Fields(FieldVisitor& v) override;

    QList<TDailyTaskReward> RewardsVect;
    void Derive() override;
};

// A daily quest.
struct TDailyTask : TRow<CONST_DATEBASEVO::RESOURCEID_DailyTask> {
    qint32 Type = 0, EventType = 0;
    QString Rewards;
    qint32 Smallpicture = 0, Point = 0, Cancel = 0;
    QString Taskname;
    qint32 Rate = 0, Isgoto = 0;
    QString Instant;
    qint32 Complete = 0;
    QString Description;
    void Fields(FieldVisitor& v) override;

    QList<TDailyTaskReward> RewardVect, InstantVect;
    void Derive() override;
};

// An activity of the guilds, a tab of the daily activities.
struct TDailyActivity : TRow<CONST_DATEBASEVO::RESOURCEID_DailyActivity> {
    qint32 ActivityType = 0;
    QString ActivityName, ActivityTime, ActivityDescription, ActivityRewards, ButtonState;
    void Fields(FieldVisitor& v) override;

    QStringList ActivityTimeVect, ButtonStateVect; // the first: a caption and the time
    void Derive() override;
};

// A gift for the time online.
struct TDailyOnlineReward : TRow<CONST_DATEBASEVO::RESOURCEID_DailyOnlineReward> {
    quint32 NeedTime = 0;
    QString Reward, Reward_wei, GradeInterval;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> RewardVector, RewardweiVector; // the second: in the micro client
    QList<Value> GradeIntervalArr;
    void Derive() override;
};

// The daily welfare of a level.
struct TDailyWelfareVO : TRow<CONST_DATEBASEVO::RESOURCEID_DailyWelfare> {
    quint32 PlayLevel = 0;
    double LevelCoefficient = 0;
    quint32 ActiveExp = 0, DailySilver = 0;
    void Fields(FieldVisitor& v) override;
};

// What can be had back of five activities that were missed.
struct TDailyWelfare_GetBack : TRow<CONST_DATEBASEVO::RESOURCEID_DailyWelfare_GetBack> {
    qint32 Monster_Silver = 0, Monster_Exp = 0, OrgBattle_Silver = 0, OrgBattle_Exp = 0, OrgDefence_Silver = 0,
           OrgDefence_Exp = 0, Traitor_Silver = 0, Traitor_Exp = 0, Teambattle_Points = 0, Teambattle_Exp = 0;
    void Fields(FieldVisitor& v) override;

    static constexpr Text TYPE_SILVER = u"Silver", TYPE_EXP = u"Exp";
    // Of the monsters, the guild battle, its defence, the traitors and the team battle, in this order. Any type but
    // silver is experience; the team battle has points for silver.
    quint32 GetDateBySortKey(quint32 index, const QString& type) const;
};
