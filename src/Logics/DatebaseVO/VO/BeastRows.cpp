/*
 * Lists the columns of the beast tables and registers their classes. Three of the tables have a
 * numbered column for each of forty levels, which are read into one array. Cells parsed in Derive
 * must hold a list or be empty, or the row fails to read.
 */
#include "Logics/DatebaseVO/VO/BeastRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TBB_Status::Fields(FieldVisitor& v) {
    v("Name", Name)("Desc", Desc)("Rarity", Rarity)("SmPic", SmPic)("MidPic", MidPic)("BigPic", BigPic);
    v("OriginLevel", OriginLevel)("EvoLevel", EvoLevel)("ExtraLevel", ExtraLevel)("ExtraAttr", ExtraAttr);
    v("EvoTarget", EvoTarget)("GetPoint", GetPoint);
}

void TBB_AttriBute::Fields(FieldVisitor& v) {
    v("Name", Name);
    // Columns Lv1 to Lv40; index i holds level i + 1.
    Run(v, "Lv", LvArr);
}

void TBB_AttriBute::Derive() {
    // Levels 1, 20 and 40 stand at 0, 19 and 39. The other texts are not parsed, so a bad one
    // among them goes unnoticed here.
    Lv1AddValues = Cells::List<qint32>(LvArr[0]);
    Lv20AddValues = Cells::List<qint32>(LvArr[19]);
    Lv40AddValues = Cells::List<qint32>(LvArr[39]);
}

void TBB_Exp::Fields(FieldVisitor& v) {
    v("Name", Name);
    Run(v, "Lv", LvArr);
    // Stands after the forty levels in the file, so it has to follow Run.
    v("PRE_EXP", PRE_EXP);
}

void TBB_Additional::Fields(FieldVisitor& v) {
    // The file holds floats, where 0.15 is about 0.150000006; rounding to three decimals gives
    // 0.15 again. The default of two would lose the third.
    v("BaseAdditional", BaseAdditional)("NearattackRate", Rounded<3>(NearattackRate));
    v("StrategyattackRate", Rounded<3>(StrategyattackRate))("NeardefenseRate", Rounded<3>(NeardefenseRate));
    v("StrategydefenseRate", Rounded<3>(StrategydefenseRate))("SpeedRate", Rounded<3>(SpeedRate));
    v("HpRate", Rounded<3>(HpRate));
}

void TBB_Additional::Derive() { Additional = Cells::List<quint32>(BaseAdditional); }

void TBB_EvoPoint::Fields(FieldVisitor& v) { v("TargetId", TargetId)("GetPoint", GetPoint); }

void TBB_Train::Fields(FieldVisitor& v) {
    v("Name", Name)("Rarity", Rarity)("TrainTime", TrainTime)("GetExp", GetExp)("Cost", Cost);
    v("ExtraExp1", ExtraExp1)("ExtraExp2", ExtraExp2)("ExtraExp3", ExtraExp3);
}

void TBB_Drop::Fields(FieldVisitor& v) {
    v("Name", Name);
    Run(v, "Lv", LvArr);
}

void TBB_EvoShope::Fields(FieldVisitor& v) { v("Bbid", Bbid)("Cost", Cost); }

void TBB_BuyRapid::Fields(FieldVisitor& v) {
    v("Name", Name)("Description", Description)("Price", Price)("Award", Award);
}

void TBB_BuyRapid::Derive() {
    // Read as doubles, since an integer type would cut off a fraction.
    PriceArr = Cells::List<double>(Price);
    Awards = Cells::List<TFixedAward>(Award);
}

void TBB_LuckyCard::Fields(FieldVisitor& v) { v("EvoRate", EvoRate); }

void TBB_Contract::Fields(FieldVisitor& v) { v("Level", Level)("Exp", Exp)("Add", Add); }

// TRowClasses makes rows only for tables registered this way, so a new class must be added to the
// list.
void FeatureBeastRows(TFeatures& features) {
    AddRows<TBB_Status, TBB_AttriBute, TBB_Exp, TBB_Additional, TBB_EvoPoint, TBB_Train, TBB_Drop, TBB_EvoShope,
            TBB_BuyRapid, TBB_LuckyCard, TBB_Contract>(features);
}
