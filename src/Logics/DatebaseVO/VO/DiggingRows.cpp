/*
 * Maps the columns of the digging, tree and god tree tables to members and parses award cells into
 * lists. Fields names the raw cells, and Derive then builds the lists from them, except for
 * TDiggingReward, whose getters parse on demand.
 */
#include "Logics/DatebaseVO/VO/DiggingRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TDigging::Fields(FieldVisitor& v) {
    v("Mapid", Mapid)("Name", Name)("Description", Description)("Rate", Rate)("Money", Money)("Award1", Award1);
    v("Award2", Award2)("Digtime", Digtime)("Robbery", Robbery)("Robberyaward", Robberyaward);
    v("Digmark", Digmark)("Gold", Gold)("Isgold", Flag(Isgold))("Viplevel", Viplevel);
}

void TDigging::Derive() {
    Award1Vect = Cells::ListOrEmpty<TFixedAward>(Award1);
    Award2Vect = Cells::ListOrEmpty<TFixedAward>(Award2);
    // Gold holds a list of awards rather than an amount, so the cost is a list too.
    OpenCost = Cells::ListOrEmpty<TFixedAward>(Gold);
}

void TDiggingReward::Fields(FieldVisitor& v) {
    v("Reward", Reward)("RobLoss", RobLoss)("ProbReward", ProbReward)("ProbReward2", ProbReward2);
}

void TTree::Fields(FieldVisitor& v) { v("Level", Level)("Exp", Exp)("Train", Train)("ModelId", ModelId); }

void TTreeChest::Fields(FieldVisitor& v) { v("TreeLv", TreeLv)("Count", Count)("VipLv", VipLv)("Rewards", Rewards); }

void TTreeChest::Derive() { RewardsVect = Cells::ListOrEmpty<TFixedAward>(Rewards); }

void TGodtreeConfig::Fields(FieldVisitor& v) {
    v("GodtreeLevel", GodtreeLevel)("CostMana", CostMana)("AllMana", AllMana)("GainExp", GainExp);
    v("GainMana", GainMana);
}

void TGodtreeDrop::Fields(FieldVisitor& v) { v("GodtreeLevel", GodtreeLevel)("DropList", DropList)("Gifts", Gifts); }

void TGodtreeDrop::Derive() {
    // The loop below appends, so without this a second call would double the list.
    DropListFixedAward.clear();
    // The drops are flattened: one with two awards and one with three give five in a row, and
    // which drop an award came from is lost.
    for (const Value& drop : Cells::ListOrEmpty(DropList))
        DropListFixedAward += Cells::ListOrEmpty<TFixedAward>(drop[u"value"]);
    GiftsFixedAward = Cells::ListOrEmpty<TFixedAward>(Gifts);
}

void FeatureDiggingRows(TFeatures& features) {
    AddRows<TDigging, TDiggingReward, TTree, TTreeChest, TGodtreeConfig, TGodtreeDrop>(features);
}
