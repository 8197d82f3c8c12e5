/*
 * Binds the columns of the sign-in, daily quest, activity and welfare tables to members and parses
 * their reward cells. Fields fills the raw text, and Derive turns it into typed lists afterwards.
 * The missed activities are kept as separate columns, which GetDateBySortKey makes addressable by
 * index and type. FeatureSignInRows hands the row types to the feature set.
 */
#include "Logics/DatebaseVO/VO/SignInRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TSignReward::Fields(FieldVisitor& v) { v("Day", Day)("Desc", Desc)("Reward", Reward); }

void TSignReward::Derive() { SignForReward = Cells::ListOrEmpty<TFixedAward>(Reward); }

void TSignContinuous::Fields(FieldVisitor& v) {
    v("Day", Day)("Round", Round)("VipCondition", VipCondition)("NightPowerCondition", NightPowerCondition);
    v("Desc", Desc)("Reward", Reward)("VipDouble", VipDouble)("NightPowerDouble", NightPowerDouble);
}

// Each kind of reward has its own column and list: Reward fills QianDaoRewardsVect, VipDouble
// fills VipRewardsVect and NightPowerDouble fills TabooRewardsVect. Derive doesn't weigh the
// conditions of the row; that is left to whoever reads the lists.
void TSignContinuous::Derive() {
    QianDaoRewardsVect = Cells::ListOrEmpty<TDailyTaskReward>(Reward);
    VipRewardsVect = Cells::ListOrEmpty<TDailyTaskReward>(VipDouble);
    TabooRewardsVect = Cells::ListOrEmpty<TDailyTaskReward>(NightPowerDouble);
}

void TDailyAward::Fields(FieldVisitor& v) { v("Mark", Mark)("Level1", Level1)("Rewards", Rewards); }

void TDailyAward::Derive() { RewardsVect = Cells::ListOrEmpty<TDailyTaskReward>(Rewards); }

void TDailyTask::Fields(FieldVisitor& v) {
    v("Type", Type)("EventType", EventType)("Rewards", Rewards)("Smallpicture", Smallpicture)("Point", Point);
    v("Cancel", Cancel)("Taskname", Taskname)("Rate", Rate)("Isgoto", Isgoto)("Instant", Instant);
    v("Complete", Complete)("Description", Description);
}

void TDailyTask::Derive() {
    RewardVect = Cells::ListOrEmpty<TDailyTaskReward>(Rewards);
    InstantVect = Cells::ListOrEmpty<TDailyTaskReward>(Instant);
}

void TDailyActivity::Fields(FieldVisitor& v) {
    v("ActivityType", ActivityType)("ActivityName", ActivityName)("ActivityTime", ActivityTime);
    v("ActivityDescription", ActivityDescription)("ActivityRewards", ActivityRewards);
    v("ButtonState", ButtonState);
}

// The entries are kept as text, unlike the reward cells of the other rows, which are read into
// award types.
void TDailyActivity::Derive() {
    ActivityTimeVect = Cells::ListOrEmpty<QString>(ActivityTime);
    ButtonStateVect = Cells::ListOrEmpty<QString>(ButtonState);
}

void TDailyOnlineReward::Fields(FieldVisitor& v) {
    v("NeedTime", NeedTime)("Reward", Reward)("Reward_wei", Reward_wei)("GradeInterval", GradeInterval);
}

// The two reward columns are parsed alike but kept apart, so that a reader can pick one without
// parsing again. GradeInterval stays a list of untyped values.
void TDailyOnlineReward::Derive() {
    RewardVector = Cells::ListOrEmpty<TFixedAward>(Reward);
    RewardweiVector = Cells::ListOrEmpty<TFixedAward>(Reward_wei);
    GradeIntervalArr = Cells::ListOrEmpty(GradeInterval);
}

void TDailyWelfareVO::Fields(FieldVisitor& v) {
    v("PlayLevel", PlayLevel)("LevelCoefficient", Rounded(LevelCoefficient))("ActiveExp", ActiveExp);
    v("DailySilver", DailySilver);
}

void TDailyWelfare_GetBack::Fields(FieldVisitor& v) {
    v("Monster_Silver", Monster_Silver)("Monster_Exp", Monster_Exp)("OrgBattle_Silver", OrgBattle_Silver);
    v("OrgBattle_Exp", OrgBattle_Exp)("OrgDefence_Silver", OrgDefence_Silver)("OrgDefence_Exp", OrgDefence_Exp);
    v("Traitor_Silver", Traitor_Silver)("Traitor_Exp", Traitor_Exp)("Teambattle_Points", Teambattle_Points);
    v("Teambattle_Exp", Teambattle_Exp);
}

// Both lists must keep the same order of activities, because one index serves them both. Index 2
// gives OrgDefence_Silver for "Silver" and OrgDefence_Exp for "Exp"; index 4 with "Silver" gives
// Teambattle_Points. An index of 5 or more gives 0, since value() falls back to the default
// instead of failing. A new activity has to be added to both lists at the same place.
quint32 TDailyWelfare_GetBack::GetDateBySortKey(quint32 index, const QString& type) const {
    const QList<qint32> silver{Monster_Silver, OrgBattle_Silver, OrgDefence_Silver, Traitor_Silver, Teambattle_Points};
    const QList<qint32> experience{Monster_Exp, OrgBattle_Exp, OrgDefence_Exp, Traitor_Exp, Teambattle_Exp};
    return quint32((type == TYPE_SILVER ? silver : experience).value(index));
}

// TSignReward_Circle is listed beside its base: it inherits Fields and Derive but names another
// table, so it needs an entry of its own.
void FeatureSignInRows(TFeatures& features) {
    AddRows<TSignReward, TSignReward_Circle, TSignContinuous, TDailyAward, TDailyTask, TDailyActivity,
            TDailyOnlineReward, TDailyWelfareVO, TDailyWelfare_GetBack>(features);
}
