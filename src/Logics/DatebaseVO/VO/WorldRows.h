#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// An entry of the world map: a city of missions, or a campaign.
struct TCity : TRow<CONST_DATEBASEVO::RESOURCEID_City> {
    qint32 Type = 0, Start = 0, Last = 0;
    QString Name;
    qint32 Icon = 0;
    void Fields(FieldVisitor& v) override;
};

// A character of a city. Its id is that of its portrait.
struct TNPC : TRow<CONST_DATEBASEVO::RESOURCEID_NPC> {
    QString Name, NpcTitle, Talk;
    qint32 StartTime = 0, EndTime = 0, Cityid = 0, UserType = 0, X = 0, Y = 0;
    void Fields(FieldVisitor& v) override;
};

// A mission of a city.
struct TBlockPoint : TRow<CONST_DATEBASEVO::RESOURCEID_BlockPoint> {
    QString Name;
    quint32 Campaign = 0;
    qint32 Last = 0, Level = 0, TransLevel = 0, NextPoint = 0;
    QString Army;
    quint32 TollgatIcon = 0;
    qint32 BossIcon = 0, BigImage = 0;
    QString Desc, Pop, TaskId;
    void Fields(FieldVisitor& v) override;

    QList<quint32> Armys;            // in the order in which they are fought
    QList<QList<quint32>> PopTipIds; // for each army: the tips after a fight lost against it
    QList<quint32> TaskIdArr;
    // The level needed as the main hero reads it, with its reincarnations or without.
    QString LvDec() const;
    qint32 LevelCopy() const;
    void Derive() override;
};

// A campaign at one difficulty.
struct TSingle : TRow<CONST_DATEBASEVO::RESOURCEID_Single> {
    QString Name;
    qint32 Campaign = 0;
    QString Hard, Desc;
    qint32 Level = 0, Prev = 0;
    quint32 StartId = 0, EndId = 0, RecommendForce = 0;
    qint32 BigImage = 0;
    QString Award;
    void Fields(FieldVisitor& v) override;

    QList<qint32> Awards; // the items that it may drop
    void Derive() override;
};

// A layer of a campaign.
struct TSinglePointPath : TRow<CONST_DATEBASEVO::RESOURCEID_SinglePointPath> {
    QString Army;
    quint32 Mapname = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> Armys; // in the order in which they are fought
    void Derive() override;
};

// What it costs to reset a campaign.
struct TSingleResetCharge : TRow<CONST_DATEBASEVO::RESOURCEID_SingleResetCharge> {
    quint32 Value = 0;
    void Fields(FieldVisitor& v) override;
};

// A stage of the daily trial.
struct TRaidersDailyConfig : TRow<CONST_DATEBASEVO::RESOURCEID_RaidersDailyConfig> {
    qint32 Level = 0;
    quint32 NextHard = 0;
    QString Heros, EnemyId, RaiderAward, Name;
    qint32 PicPath = 0;
    void Fields(FieldVisitor& v) override;

    QList<qint32> HeroVect;
    QList<quint32> EnemyArmy, RaiderAwards;
    void Derive() override;
};

// A fixed list of rewards.
struct TAward : TRow<CONST_DATEBASEVO::RESOURCEID_Award> {
    QString Fixed;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> FixedAwards;
    void Derive() override;
};
