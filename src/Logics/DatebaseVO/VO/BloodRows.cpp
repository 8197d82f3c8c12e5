/*
 * Ties the columns of three tables to the members of their row types through a visitor, and adds
 * these types to the features in one call. One of them goes on to parse its attribute text, which
 * needs its columns filled first.
 */
#include "Logics/DatebaseVO/VO/BloodRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TFollowBloodBound::Fields(FieldVisitor& v) {
    v("Type", Type)("Name", Name)("Quality", Quality)("Price", Price)("DevourExp", DevourExp);
    v("NextLevelID", NextLevelID)("NeedExp", NeedExp)("ExpAll", ExpAll)("Levelcount", Levelcount)("Level", Level);
    v("IconID", IconID)("LevelLimit", LevelLimit)("AddAttr", AddAttr);
}

void TFollowBloodBound::Derive() {
    // The raw text stays in AddAttr beside the parsed list.
    AddAttrArr = Cells::Json(AddAttr).AsList(); // it may be 0
}

void TFollowBloodBoundExchange::Fields(FieldVisitor& v) {
    v("Cost", Cost)("PurgatoryID", PurgatoryID)("IsExchange", IsExchange);
}

void TBloodSoul_Attr::Fields(FieldVisitor& v) {
    v("Name", Name)("Level", Level)("Type", Type)("NeedExp", NeedExp)("ExpAll", ExpAll)("NeedSilver", NeedSilver);
    v("SilverExp", SilverExp)("Life", Life)("NeedBlock", NeedBlock)("NeedLevel", NeedLevel);
}

void FeatureBloodRows(TFeatures& features) {
    AddRows<TFollowBloodBound, TFollowBloodBoundExchange, TBloodSoul_Attr>(features);
}
