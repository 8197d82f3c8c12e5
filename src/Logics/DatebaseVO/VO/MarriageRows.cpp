/*
 * Maps the columns of four marriage tables to row members and registers the row types. No row here
 * has a Derive of its own, so the times, Value and DivorceCost stay text.
 */
#include "Logics/DatebaseVO/VO/MarriageRows.h"

#include "Logics/DatebaseVO/TRowClasses.h"

void TWeddingTime::Fields(FieldVisitor& v) { v("StartTime", StartTime)("EndTime", EndTime); }

void TMarryClass::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("Stars", Stars)("Quality", Quality)("Picture", Picture)("NeedCharm", NeedCharm);
    v("AllCharm", AllCharm)("Value", Value)("LandNum", LandNum)("FailRate", FailRate)("DivorceCost", DivorceCost);
}

void TRingValue::Fields(FieldVisitor& v) {
    v("RingId", RingId)("BuildLevel", BuildLevel)("Exp", Exp)("Totalexp", Totalexp)("Value", Value)("Charm", Charm);
}

// RankGift is kept as raw JSON; whoever needs the awards has to parse it.
void TMarryRankgift::Fields(FieldVisitor& v) { v("Rankmin", Rankmin)("Rankmax", Rankmax)("RankGift", RankGift); }

void FeatureMarriageRows(TFeatures& features) {
    AddRows<TWeddingTime, TMarryClass, TRingValue, TMarryRankgift>(features);
}
