/*
 * Binds the tables of bosses, instance stages, the league and the plane invasion to their rows and
 * registers them. Fields fills the raw cells, and the Derive methods then parse those that hold
 * lists, so they need Fields to have run. What the lists contain differs by table: awards in some,
 * bare numbers in others.
 */
#include "Logics/DatebaseVO/VO/InstanceRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TWeekBoss::Fields(FieldVisitor& v) {
    v("Name", Name)("StageName", StageName)("Armyid", Armyid)("Award", Award)("Specialaward", Specialaward);
    v("Model", Model)("ChallengeTimes", ChallengeTimes)("HeroId", HeroId)("Description", Description);
}

void TWeekBoss::Derive() {
    // Only the two award lists are set here. Status, BuyCount and the other members that screens
    // write have no column, and Derive leaves them alone.
    AwardArr = Cells::List<TFixedAward>(Award);
    SpecialawardArr = Cells::List<TFixedAward>(Specialaward);
}

void TDafuben::Fields(FieldVisitor& v) {
    v("Chapterid", Chapterid)("Name", Name)("Condition", Condition)("Bp", Bp)("Award", Award)("Iconzy", Iconzy);
    v("Uiid", Uiid)("Need", Need)("Level", Level);
}

// Only Condition is parsed. Award stays text in this row, unlike in TDafubenAward.
void TDafuben::Derive() { ConditionList = Cells::List<quint32>(Condition); }

void TDafubenCondition::Fields(FieldVisitor& v) { v("Dec", Dec); }

void TDafubenAward::Fields(FieldVisitor& v) {
    v("Awardid", Awardid)("Chaptername", Chaptername)("Award", Award)("Needstar", Needstar)("Stardec", Stardec);
    v("Dec", Dec)("Need", Need)("Level", Level);
}

// AwardList builds its inventories from AwardArr, so Derive must have run before AwardList is
// first called.
void TDafubenAward::Derive() { AwardArr = Cells::List<TFixedAward>(Award); }

void TLeagueMapPve::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("Index", Index)("Level", Level)("Recommendlevel", Recommendlevel)("Prev", Prev);
    v("NextHard", NextHard)("Map", Map)("BigImage", BigImage)("Award", Award)("ExpAward", ExpAward);
    v("MoneyAward", MoneyAward);
}

// The entries are plain numbers here, not TFixedAward as in the boss tables.
void TLeagueMapPve::Derive() { RewardsVect = Cells::List<quint32>(Award); }

void TLeaguePointPath::Fields(FieldVisitor& v) {
    v("Army", Army)("Picture", Picture)("Remarks", Remarks)("Mapname", Mapname);
}

void TLeaguePointPath::Derive() {
    // Army is an object with its list under `army`, while Picture is a bare list:
    // `{"army":[11,12]}` gives 11 and 12.
    AramyVect = Cells::List<quint32>(Army, u"army");
    PictureVect = Cells::List<quint32>(Picture);
}

void TPlaneInvasionConfig::Fields(FieldVisitor& v) {
    v("Level", Level)("Incampain", Incampain)("Heros", Heros)("NameTotal", NameTotal)("NamePart", NamePart);
}

// The parsed value is kept whole, so a reader still has to look up `hero` in it.
void TPlaneInvasionConfig::Derive() { HerosArr = Cells::Json(Heros); }

void FeatureInstanceRows(TFeatures& features) {
    AddRows<TWeekBoss, TDafuben, TDafubenCondition, TDafubenAward, TLeagueMapPve, TLeaguePointPath,
            TPlaneInvasionConfig>(features);
}
