/*
 * Reads the tables of the world map: cities, their characters and missions, campaigns with their
 * layers and reset costs, the daily trial and fixed rewards. Fields binds the cells to members,
 * and Derive parses the list cells among them into typed lists, so it needs the members filled
 * first. FeatureWorldRows adds the eight row classes to the features.
 */
#include "Logics/DatebaseVO/VO/WorldRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TCity::Fields(FieldVisitor& v) { v("Type", Type)("Start", Start)("Last", Last)("Name", Name)("Icon", Icon); }

void TNPC::Fields(FieldVisitor& v) {
    v("Name", Name)("NpcTitle", NpcTitle)("Talk", Talk)("StartTime", StartTime)("EndTime", EndTime);
    v("Cityid", Cityid)("UserType", UserType)("X", X)("Y", Y);
}

void TBlockPoint::Fields(FieldVisitor& v) {
    v("Name", Name)("Campaign", Campaign)("Last", Last)("Level", Level)("TransLevel", TransLevel);
    v("NextPoint", NextPoint)("Army", Army)("TollgatIcon", TollgatIcon)("BossIcon", BossIcon);
    v("BigImage", BigImage)("Desc", Desc)("Pop", Pop)("TaskId", TaskId);
}

// Armys and PopTipIds run in parallel: the tips for Armys[1] are in PopTipIds[1]. Army is read
// under the name army, while Pop and TaskId are parsed without a name.
void TBlockPoint::Derive() {
    Armys = Cells::List<quint32>(Army, u"army");
    PopTipIds = Cells::List<QList<quint32>>(Pop);
    TaskIdArr = Cells::List<quint32>(TaskId);
}

void TSingle::Fields(FieldVisitor& v) {
    v("Name", Name)("Campaign", Campaign)("Hard", Hard)("Desc", Desc)("Level", Level)("Prev", Prev);
    v("StartId", StartId)("EndId", EndId)("RecommendForce", RecommendForce)("BigImage", BigImage);
    v("Award", Award);
}

void TSingle::Derive() { Awards = Cells::List<qint32>(Award, u"award"); }

void TSinglePointPath::Fields(FieldVisitor& v) { v("Army", Army)("Mapname", Mapname); }

void TSinglePointPath::Derive() { Armys = Cells::List<quint32>(Army, u"army"); }

void TSingleResetCharge::Fields(FieldVisitor& v) { v("Value", Value); }

void TRaidersDailyConfig::Fields(FieldVisitor& v) {
    v("Level", Level)("NextHard", NextHard)("Heros", Heros)("EnemyId", EnemyId)("RaiderAward", RaiderAward);
    v("Name", Name)("PicPath", PicPath);
}

// The names passed are hero, army and award, in the singular and in lower case, unlike the columns
// Heros, EnemyId and RaiderAward that hold the text.
void TRaidersDailyConfig::Derive() {
    HeroVect = Cells::List<qint32>(Heros, u"hero");
    EnemyArmy = Cells::List<quint32>(EnemyId, u"army");
    RaiderAwards = Cells::List<quint32>(RaiderAward, u"award");
}

void TAward::Fields(FieldVisitor& v) { v("Fixed", Fixed); }

void TAward::Derive() { FixedAwards = Cells::List<TFixedAward>(Fixed, u"fixed"); }

void FeatureWorldRows(TFeatures& features) {
    AddRows<TCity, TNPC, TBlockPoint, TSingle, TSinglePointPath, TSingleResetCharge, TRaidersDailyConfig, TAward>(
        features);
}
