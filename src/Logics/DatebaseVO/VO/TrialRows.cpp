/*
 * Binds the cells of five kinds of trial stage and parses their award cells into lists of
 * TFixedAward. Fields stores the award text and Derive reads it, so the order matters.
 * FeatureTrialRows registers the five types.
 */
#include "Logics/DatebaseVO/VO/TrialRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TSpiritStage::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("NeedLevel", NeedLevel)("Armyid", Armyid)("Image", Image);
    v("MonsterPoints", MonsterPoints)("Monsterposition", Monsterposition)("Award", Award);
}

void TSpiritStage::Derive() { Awards = Cells::List<TFixedAward>(Award); }

void TMewBattle::Fields(FieldVisitor& v) {
    v("Name", Name)("Location", Location)("Type", Type)("Armyid", Armyid)("Image", Image)("Award", Award);
    v("Awardex", Awardex)("StageClear", StageClear)("NeedLevel", NeedLevel);
}

// Award and Awardex are parsed separately: neither list includes the other's entries, and code
// that needs both must read both.
void TMewBattle::Derive() {
    Awards = Cells::List<TFixedAward>(Award);
    Awardexs = Cells::List<TFixedAward>(Awardex);
}

void TEnchantBattle::Fields(FieldVisitor& v) {
    v("Name", Name)("Tower", Tower)("Stageid", Stageid)("StageClear", StageClear)("Level", Level)("Armyid", Armyid);
    v("Award", Award)("Awardex", Awardex);
}

void TEnchantBattle::Derive() {
    Awards = Cells::List<TFixedAward>(Award);
    Awardexs = Cells::List<TFixedAward>(Awardex);
}

// SStage and SStageID are separate cells. The names given here must match those of the table, not
// those of the C++ type.
void TBloodSoul_battle::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("NeedLevel", NeedLevel)("Location", Location)("SStage", SStage);
    v("SStageID", SStageID)("Type", Type)("Armyid", Armyid)("Image", Image)("Award", Award);
    v("Showaward", Showaward)("StageClear", StageClear);
}

// Showawards comes from a cell of its own and is not worked out from Awards, so the two can
// differ.
void TBloodSoul_battle::Derive() {
    Awards = Cells::List<TFixedAward>(Award);
    Showawards = Cells::List<TFixedAward>(Showaward);
}

// This table has no army, level or StageClear cell, unlike TBloodSoul_battle.
void TRebirth_battle::Fields(FieldVisitor& v) {
    v("BossName", BossName)("Location", Location)("SStage", SStage)("Image", Image)("Award", Award);
    v("RecommendPower", RecommendPower);
}

void TRebirth_battle::Derive() { Awards = Cells::List<TFixedAward>(Award); }

// A row type added to these tables must be listed here as well to be registered with them.
void FeatureTrialRows(TFeatures& features) {
    AddRows<TSpiritStage, TMewBattle, TEnchantBattle, TBloodSoul_battle, TRebirth_battle>(features);
}
