/*
 * Binds the cells of the star tables to struct fields and turns some of the text cells into typed
 * values. A Fields method hands pairs of cell name and field to the visitor; a Derive method works
 * on the text that Fields has filled, so it has to run afterwards. FeatureStarRows registers the
 * ten row types.
 */
#include "Logics/DatebaseVO/VO/StarRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TServenStar::Fields(FieldVisitor& v) { v("Name", Name); }

void TServenStarExp::Fields(FieldVisitor& v) { v("NeedExp", NeedExp)("Type", Type)("Value", Value); }

void TSevenHeroArmy::Fields(FieldVisitor& v) {
    v("Name", Name)("ServenHero", ServenHero)("PrePoint", PrePoint)("IsServenHero", IsServenHero);
    v("OpenLevel", OpenLevel)("LimitLevel", LimitLevel)("SortNumber", SortNumber)("OneWinBuff", OneWinBuff);
    v("OneFailBuff", OneFailBuff)("ManyWinReward", ManyWinReward)("Image", Image)("Model", Model);
}

void TSevenHeroSoul::Fields(FieldVisitor& v) {
    v("Heroid", Heroid)("Soultips", Soultips)("Name", Name)("Color", Color);
}

// Color keeps the text of the cell, and TextColor gets the whole number read from it as unsigned.
void TSevenHeroSoul::Derive() { TextColor = Numbers::ToUInt(Numbers::LeadingWhole(Color)); }

void TSevenHeroStar::Fields(FieldVisitor& v) {
    v("Position", Position)("SevenHeroId", SevenHeroId)("HeroName", HeroName)("Desc", Desc);
    v("FinalStarName", FinalStarName)("AddValue", AddValue);
}

void TSevenHeroStar::Derive() { AddValues = Cells::List<TSevenHeroStarAddValue>(AddValue); }

void TSevenHeroLittleStar::Fields(FieldVisitor& v) {
    v("BigStar", BigStar)("Sort", Sort)("PreLittleStar", PreLittleStar)("IsLast", IsLast)("CostSoulId", CostSoulId);
    v("CostSoul", CostSoul)("AddValue", AddValue)("LittleStarName", LittleStarName);
}

// The element type is that of TSevenHeroStar, so the bonuses of small and big stars can go through
// the same code.
void TSevenHeroLittleStar::Derive() { AddValues = Cells::List<TSevenHeroStarAddValue>(AddValue); }

void TSevenHeroDailyAward::Fields(FieldVisitor& v) {
    v("Name", Name)("FreeCount", FreeCount)("Rewards", Rewards)("Cost", Cost)("Crit", Crit)("Starame", Starame);
    v("Tips", Tips);
}

void TSevenHeroDailyAward::Derive() {
    RewardVect = Cells::List(Rewards);
    // Cost is plain text with commas, not JSON: "3,20" gives "3" and "20", still as strings. An
    // empty cell gives a list with one empty string, so the size of CostVect is at least 1.
    CostVect = Cost.split(u',');
}

void TStarMap::Fields(FieldVisitor& v) {
    v("Name", Name)("Profession", Profession)("Quality", Quality)("PointCount", PointCount)("Pic", Pic);
    v("Desc", Desc)("StartID", StartID);
}

void TStarPoint::Fields(FieldVisitor& v) {
    v("MapId", MapId)("Index", Index)("IsSkill", IsSkill)("AddType", AddType)("NeedFetch", NeedFetch);
    v("NeedNewfetch", NeedNewfetch)("Name", Name)("Desc", Desc)("ServenStarLevelLimit", ServenStarLevelLimit);
    v("Arrow", Arrow)("Isgoto", Isgoto);
}

// This cell holds a record with the list under "add", while the AddValue cells above are read
// without a key.
void TStarPoint::Derive() { StarPointAddType = Cells::List<TStarPointAddType>(AddType, u"add"); }

void TStarPointDesc::Fields(FieldVisitor& v) { v("Desc", Desc); }

void FeatureStarRows(TFeatures& features) {
    AddRows<TServenStar, TServenStarExp, TSevenHeroArmy, TSevenHeroSoul, TSevenHeroStar, TSevenHeroLittleStar,
            TSevenHeroDailyAward, TStarMap, TStarPoint, TStarPointDesc>(features);
}
