#pragma once

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// A boss of the week.
struct TWeekBoss : TRow<CONST_DATEBASEVO::RESOURCEID_WeekBoss> {
    QString Name, StageName;
    qint32 Armyid = 0;
    QString Award, Specialaward;
    qint32 Model = 0, ChallengeTimes = 0, HeroId = 0;
    QString Description;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> AwardArr, SpecialawardArr;
    // How the player stands with it. Screens write this.
    qint32 Status = 0, SpecialStatus = 0, BattleStatus = 0, LimitCount = 0, BuyCount = 0;
    void Derive() override;
};

// A stage of the boss instance.
struct TDafuben : TRow<CONST_DATEBASEVO::RESOURCEID_Dafuben> {
    qint32 Chapterid = 0;
    QString Name, Condition;
    qint32 Bp = 0;
    QString Award, Iconzy;
    qint32 Uiid = 0, Need = 0, Level = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> ConditionList; // TDafubenCondition: what gives its stars, in the order shown
    void Derive() override;
};

// What must be reached for a star.
struct TDafubenCondition : TRow<CONST_DATEBASEVO::RESOURCEID_DafubenCondition> {
    QString Dec;
    void Fields(FieldVisitor& v) override;
};

// A star box. Its id is the chapter, which has several: FindRow gives the first, AllRows all of them.
struct TDafubenAward : TRow<CONST_DATEBASEVO::RESOURCEID_DafubenAward> {
    qint32 Awardid = 0;
    QString Chaptername, Award;
    qint32 Needstar = 0;
    QString Stardec, Dec;
    qint32 Need = 0, Level = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> AwardArr;
    const TInventories& AwardList() const {
        return FAwardList([&] { return RowItems::Make(AwardArr); });
    }
    void Derive() override;

private:
    Lazy<TInventories> FAwardList;
};

// A stage of the league against the computer.
struct TLeagueMapPve : TRow<CONST_DATEBASEVO::RESOURCEID_LeagueMapPve> {
    QString Name, Desc;
    qint32 Index = 0;
    quint32 Level = 0, Recommendlevel = 0, Prev = 0, NextHard = 0, Map = 0, BigImage = 0;
    QString Award;
    quint32 ExpAward = 0, MoneyAward = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> RewardsVect;
    void Derive() override;
};

// The enemies of a league stage, by the same id.
struct TLeaguePointPath : TRow<CONST_DATEBASEVO::RESOURCEID_LeaguePointPath> {
    QString Army, Picture, Remarks;
    quint32 Mapname = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> AramyVect, PictureVect; // in the order in which they are fought
    void Derive() override;
};

// An entry of the plane invasion. Those of one level belong together.
struct TPlaneInvasionConfig : TRow<CONST_DATEBASEVO::RESOURCEID_Alien> {
    quint32 Level = 0, Incampain = 0;
    QString Heros, NameTotal, NamePart;
    void Fields(FieldVisitor& v) override;

    Value HerosArr; // `hero`: the hero offered, how many it takes, and of which item
    void Derive() override;
};
