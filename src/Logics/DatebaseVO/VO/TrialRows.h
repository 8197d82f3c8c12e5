/*
 * Declares the rows of five trial modes as plain fields for the cells plus lists made from them.
 * Fields fills the text and numbers, then Derive fills the lists from the award text. Until Derive
 * has run the lists are empty, and the numbers start at 0.
 */
#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A stage of the spirit ladder.
struct TSpiritStage : TRow<CONST_DATEBASEVO::RESOURCEID_SpiritStage> {
    QString Name, BossName;
    qint32 NeedLevel = 0, Armyid = 0, Image = 0, MonsterPoints = 0, Monsterposition = 0;
    QString Award;
    void Fields(FieldVisitor& v) override;

    // Parsed from Award; a later change to that text does not reach this list until Derive runs
    // again.
    QList<TFixedAward> Awards;
    void Derive() override;
};

// A stage of the energy-practice mountain.
struct TMewBattle : TRow<CONST_DATEBASEVO::RESOURCEID_MewBattle> {
    QString Name;
    // Unsigned here, while TSpiritStage has signed fields of the same names, so comparing the two
    // mixes signs.
    quint32 Location = 0, Type = 0, Armyid = 0, Image = 0;
    QString Award, Awardex;
    quint32 StageClear = 0, NeedLevel = 0;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> Awards, Awardexs;
    void Derive() override;
};

// A floor of the tower.
struct TEnchantBattle : TRow<CONST_DATEBASEVO::RESOURCEID_EnchantBattle> {
    QString Name;
    quint32 Tower = 0, Stageid = 0, StageClear = 0, Level = 0, Armyid = 0;
    QString Award, Awardex;
    void Fields(FieldVisitor& v) override;

    // Awards comes from Award and Awardexs from Awardex, as in TMewBattle.
    QList<TFixedAward> Awards, Awardexs;
    void Derive() override;
};

// A stage of the blood-soul purgatory.
struct TBloodSoul_battle : TRow<CONST_DATEBASEVO::RESOURCEID_BloodPurgatory_Battle> {
    QString Name, BossName;
    qint32 NeedLevel = 0, Location = 0, SStage = 0, SStageID = 0, Type = 0, Armyid = 0, Image = 0;
    QString Award, Showaward;
    qint32 StageClear = 0;
    void Fields(FieldVisitor& v) override;

    // Showawards comes from Showaward alone.
    QList<TFixedAward> Awards, Showawards;
    void Derive() override;
};

// A stage of the rebirth realm. Their ids follow one another.
struct TRebirth_battle : TRow<CONST_DATEBASEVO::RESOURCEID_Rebirth_battle> {
    QString BossName;
    qint32 Location = 0, SStage = 0, Image = 0;
    QString Award;
    qint32 RecommendPower = 0;
    void Fields(FieldVisitor& v) override;

    // The one award list of this row; there is no second cell like Awardex or Showaward.
    QList<TFixedAward> Awards;
    void Derive() override;
};
