#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A chapter of the undertown.
struct TDungeonsBattleConfig : TRow<CONST_DATEBASEVO::RESOURCEID_DungeonsBattleConfig> {
    QString CampaignName;
    quint32 StageStartId = 0, OpenLevel = 0, CampaignCount = 0;
    void Fields(FieldVisitor& v) override;
};

// A stage of the undertown. Their ids follow one another.
struct TDungeonsBattle : TRow<CONST_DATEBASEVO::RESOURCEID_DungeonsBattle> {
    QString Name, BossName, Description;
    quint32 Location = 0, SStage = 0, LevelLimit = 0, Armyid = 0, Image = 0;
    QString BaseAward, RandomAward, RandomAward2;
    qint32 Display = 0;
    QString FirstOccupationAward;
    void Fields(FieldVisitor& v) override;

    QList<TDailyTaskReward> BaseAwardVect, RandomAwardVect, RandomAward2Vect, FirstOccupationAwardVect;
    void Derive() override;
};

// A practice layer of the undertown.
struct TDungeonsPractise : TRow<CONST_DATEBASEVO::RESOURCEID_DungeonsPractise> {
    QString CampaignName;
    quint32 NeedStageId = 0;
    QString LevelRange, RandomAward;
    quint32 PractiseMaxTime = 0;
    QString DropDesc;
    void Fields(FieldVisitor& v) override;

    QList<Value> LevelRangeArr;
    QList<TDailyTaskReward> RandomAwardVect;
    void Derive() override;
};

// A forbidden skill as an item of its bag.
struct TTabooConfig : TRow<CONST_DATEBASEVO::RESOURCEID_TabooConfig> {
    QString Name;
    qint32 Type = 0, Quality = 0;
    QString Description;
    qint32 Icon = 0, StackNum = 0;
    void Fields(FieldVisitor& v) override;
};

// What a forbidden skill gives, by the same id.
struct TTabooAddition : TRow<CONST_DATEBASEVO::RESOURCEID_TabooAddition> {
    QString Name, AdditiveEffect, Synthesis, AddAttribute;
    qint32 SubType = 0, NeedLevel = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddEffectArr, SMaterialArr, AddProperty; // the first and the last: pairs of attribute and value
    void Derive() override;
};

// A chapter of the taboo tower.
struct TTabooBattleConfig : TRow<CONST_DATEBASEVO::RESOURCEID_TabooBattleConfig> {
    QString CampaignName;
    qint32 StageStartId = 0, PicID = 0, OpenLevel = 0, CampaignCount = 0;
    QString MissionTips;
    void Fields(FieldVisitor& v) override;
};

// A stage of the taboo tower.
struct TTabooBattle : TRow<CONST_DATEBASEVO::RESOURCEID_TabooBattle> {
    QString Name, BossName;
    qint32 Location = 0, SStage = 0, LevelLimit = 0, Mode = 0, Armyid = 0, Image = 0;
    QString BaseAward, SeniorAward, ClearanceAward;
    qint32 NextMode = 0;
    QString GeneralAward, PieceAward;
    void Fields(FieldVisitor& v) override;

    QList<TDailyTaskReward> BaseRewardsVect, GaoJiRewardsVect, ClearanceRewardsVect, GeneralRewardsVect,
        PieceRewardsVect;
    qint32 CurNanDu = 0; // the difficulty chosen. Screens write it.
    void Derive() override;
};

// A step on the ladder of the maze's points, in rising order.
struct TMazeaward : TRow<CONST_DATEBASEVO::RESOURCEID_Mazeaward> {
    quint32 EventPoint = 0, AwardLostpiece = 0;
    void Fields(FieldVisitor& v) override;
};

// An event of the maze.
struct TMazeconfig : TRow<CONST_DATEBASEVO::RESOURCEID_Mazeconfig> {
    QString EventName;
    quint32 EventType = 0, IsChange = 0, IsSkip = 0, FightNpc = 0;
    qint32 AddAction = 0;
    QString EventDescribe;
    quint32 Icon = 0, WinRate = 0;
    void Fields(FieldVisitor& v) override;
};

struct TMazeItem : TRow<CONST_DATEBASEVO::RESOURCEID_MazeItem> {
    quint32 ItemId = 0, ItemNumber = 0;
    void Fields(FieldVisitor& v) override;
};
