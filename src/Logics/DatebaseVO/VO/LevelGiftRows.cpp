/*
 * Reads the level gift and talent refresh tables, whose rows share one pattern: two text columns
 * of gifts that Derive parses into two separate award lists. Level and Count stay as text.
 */
#include "Logics/DatebaseVO/VO/LevelGiftRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

// THeroLevelGifts inherits this and the Derive below, so the hero table is read by the same column
// names, TalentLevel included.
void TTalentLevelGifts::Fields(FieldVisitor& v) {
    v("TalentLevel", TalentLevel)("Topupgifts", Topupgifts)("Gifts", Gifts)("Level", Level);
}

void TTalentLevelGifts::Derive() {
    TopupgiftArr = Cells::ListOrEmpty<TFixedAward>(Topupgifts);
    GiftArr = Cells::ListOrEmpty<TFixedAward>(Gifts);
}

void TLeadLevelGifts::Fields(FieldVisitor& v) {
    v("LeadLevel", LeadLevel)("Topupgifts", Topupgifts)("Gifts", Gifts)("Level", Level)("Topupnum", Topupnum);
    v("Stage", Stage);
}

void TLeadLevelGifts::Derive() {
    TopupgiftArr = Cells::ListOrEmpty<TFixedAward>(Topupgifts);
    GiftArr = Cells::ListOrEmpty<TFixedAward>(Gifts);
}

void TRefreshTalentGifts::Fields(FieldVisitor& v) { v("Topupgifts", Topupgifts)("Gifts", Gifts)("Count", Count); }

void TRefreshTalentGifts::Derive() {
    TopupgiftArr = Cells::ListOrEmpty<TFixedAward>(Topupgifts);
    GiftArr = Cells::ListOrEmpty<TFixedAward>(Gifts);
}

void FeatureLevelGiftRows(TFeatures& features) {
    AddRows<TTalentLevelGifts, THeroLevelGifts, TLeadLevelGifts, TRefreshTalentGifts>(features);
}
