/*
 * Keeps award cells in two forms, the raw text from the table and lists of TFixedAward made from
 * it. TDigging, TTreeChest and TGodtreeDrop build their lists ahead in Derive and expose them as
 * members, while TDiggingReward hands them out through getters backed by Lazy. The raw cells have
 * to be filled before either way is used.
 */
#pragma once

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

// A treasure map, by its quality.
struct TDigging : TRow<CONST_DATEBASEVO::RESOURCEID_Digging> {
    quint32 Mapid = 0;
    QString Name, Description;
    quint32 Rate = 0;
    QString Money, Award1, Award2;
    quint32 Digtime = 0, Robbery = 0, Robberyaward = 0, Digmark = 0;
    QString Gold;
    bool Isgold = false;
    quint32 Viplevel = 0;
    void Fields(FieldVisitor& v) override;

    // Made from Award1, Award2 and Gold, in this order; a later change of those texts does not
    // reach the lists until Derive runs again.
    QList<TFixedAward> Award1Vect, Award2Vect, OpenCost;
    void Derive() override;
};

// What digging gives for certain and by chance, and what robbers take.
struct TDiggingReward : TRow<CONST_DATEBASEVO::RESOURCEID_TDiggingReward> {
    QString Reward, RobLoss, ProbReward, ProbReward2;
    void Fields(FieldVisitor& v) override;

    // Gives a reference, not a copy, so the row has to outlive its use. The same holds for the
    // three getters below.
    const QList<TFixedAward>& MastGetReward() const {
        return FMastGetReward([&] { return Cells::ListOrEmpty<TFixedAward>(Reward); });
    }
    const QList<TFixedAward>& LossThings() const {
        return FLossThings([&] { return Cells::ListOrEmpty<TFixedAward>(RobLoss); });
    }
    const QList<TFixedAward>& OddsGetReward() const {
        return FOddsGetReward([&] { return Cells::ListOrEmpty<TFixedAward>(ProbReward); });
    }
    const QList<TFixedAward>& OddsGetReward2() const {
        return FOddsGetReward2([&] { return Cells::ListOrEmpty<TFixedAward>(ProbReward2); });
    }

private:
    // One for each getter: sharing one between two cells would mix up their lists.
    Lazy<QList<TFixedAward>> FMastGetReward, FLossThings, FOddsGetReward, FOddsGetReward2;
};

// A level of the ramen shop.
struct TTree : TRow<CONST_DATEBASEVO::RESOURCEID_Tree> {
    quint32 Level = 0, Exp = 0, Train = 0, ModelId = 0;
    void Fields(FieldVisitor& v) override;
};

// A chest of the tree.
struct TTreeChest : TRow<CONST_DATEBASEVO::RESOURCEID_TreeChest> {
    quint32 TreeLv = 0, Count = 0, VipLv = 0;
    QString Rewards;
    void Fields(FieldVisitor& v) override;

    QList<TFixedAward> RewardsVect;
    void Derive() override;
};

// A level of the god tree.
struct TGodtreeConfig : TRow<CONST_DATEBASEVO::RESOURCEID_GodtreeConfig> {
    qint32 GodtreeLevel = 0, CostMana = 0, AllMana = 0, GainExp = 0, GainMana = 0;
    void Fields(FieldVisitor& v) override;
};

// What a level of the god tree drops and gives.
struct TGodtreeDrop : TRow<CONST_DATEBASEVO::RESOURCEID_GodtreeDro> {
    qint32 GodtreeLevel = 0;
    QString DropList, Gifts;
    void Fields(FieldVisitor& v) override;

    // The first joins the awards of all drops in DropList, so its length is not the number of
    // drops.
    QList<TFixedAward> DropListFixedAward, GiftsFixedAward;
    void Derive() override;
};
