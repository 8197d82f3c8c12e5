#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Bonuses.h"

// One of the seven stars.
struct TServenStar : TRow<CONST_DATEBASEVO::RESOURCEID_ServenStar> {
    QString Name;
    void Fields(FieldVisitor& v) override;
};

// A level of such a star.
struct TServenStarExp : TRow<CONST_DATEBASEVO::RESOURCEID_ServenStarExp> {
    qint32 NeedExp = 0, Type = 0;
    QString Value;
    void Fields(FieldVisitor& v) override;
};

// An army of the seven kings.
struct TSevenHeroArmy : TRow<CONST_DATEBASEVO::RESOURCEID_SevenHeroArmy> {
    QString Name;
    qint32 ServenHero = 0, PrePoint = 0, IsServenHero = 0, OpenLevel = 0, LimitLevel = 0, SortNumber = 0;
    QString OneWinBuff, OneFailBuff;
    QString ManyWinReward; // `[{"code":8,"amount":5}]`: codes 8 to 15 are the king souls
    qint32 Image = 0, Model = 0;
    void Fields(FieldVisitor& v) override;
};

// A king soul.
struct TSevenHeroSoul : TRow<CONST_DATEBASEVO::RESOURCEID_SevenHeroSoul> {
    quint32 Heroid = 0;
    QString Soultips, Name, Color;
    void Fields(FieldVisitor& v) override;

    quint32 TextColor = 0;
    void Derive() override;
};

// A big star of one of the seven kings.
struct TSevenHeroStar : TRow<CONST_DATEBASEVO::RESOURCEID_SevenHeroStar> {
    quint32 Position = 0, SevenHeroId = 0;
    QString HeroName, Desc, FinalStarName, AddValue;
    void Fields(FieldVisitor& v) override;

    QList<TSevenHeroStarAddValue> AddValues;
    void Derive() override;
};

// A small star on the way to a big one, and the king soul that it costs.
struct TSevenHeroLittleStar : TRow<CONST_DATEBASEVO::RESOURCEID_SevenHeroLittleStar> {
    quint32 BigStar = 0, Sort = 0;
    qint32 PreLittleStar = 0;
    quint32 IsLast = 0, CostSoulId = 0, CostSoul = 0;
    QString AddValue, LittleStarName;
    void Fields(FieldVisitor& v) override;

    QList<TSevenHeroStarAddValue> AddValues;
    void Derive() override;
};

// A daily award of the seven kings.
struct TSevenHeroDailyAward : TRow<CONST_DATEBASEVO::RESOURCEID_SevenHeroDailyAward> {
    QString Name;
    quint32 FreeCount = 0;
    QString Rewards, Cost, Crit, Starame, Tips;
    void Fields(FieldVisitor& v) override;

    QList<Value> RewardVect;
    QStringList CostVect;
    void Derive() override;
};

// A map of the star chart; the row's id is 17200000 and its number.
struct TStarMap : TRow<CONST_DATEBASEVO::RESOURCEID_StarMap> {
    QString Name;
    qint32 Profession = 0;
    qint32 Quality = 0; // that of the main hero who works on this map
    qint32 PointCount = 0;
    QString Pic, Desc;
    qint32 StartID = 0; // its first star
    void Fields(FieldVisitor& v) override;
};

// A star of the chart. The next one has the next id, or is the first of the next map.
struct TStarPoint : TRow<CONST_DATEBASEVO::RESOURCEID_StarPoint> {
    qint32 MapId = 0;
    qint32 Index = 0;   // its place on the map, from 1
    qint32 IsSkill = 0; // it gives the skill of the first bonus' value in place of attributes
    QString AddType;
    qint32 NeedFetch = 0, NeedNewfetch = 0; // generals' soul, awakened generals' soul
    QString Name, Desc;
    qint32 ServenStarLevelLimit = 0, Arrow = 0, Isgoto = 0;
    void Fields(FieldVisitor& v) override;

    QList<TStarPointAddType> StarPointAddType;
    void Derive() override;
};

// A text: 17500000 and an attribute type is the name of that attribute; 17600002 to 17600004 are the places in the
// formation.
struct TStarPointDesc : TRow<CONST_DATEBASEVO::RESOURCEID_StarPointDesc> {
    QString Desc;
    void Fields(FieldVisitor& v) override;
};
