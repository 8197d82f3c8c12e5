/*
 * Names the columns of the three Jorvane tables for a visitor and turns their text cells into
 * lists. Derive reads the text members that Fields hands to the visitor, so these must be filled
 * before it runs.
 */
#include "Logics/DatebaseVO/VO/JorvaneRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TJorvane_Attr::Fields(FieldVisitor& v) {
    v("MajorType", MajorType)("Sequence", Sequence)("Consumption", Consumption)("Name", Name)("AddAttr", AddAttr);
    v("Background", Background)("Label", Label);
}

void TJorvane_Attr::Derive() { AddAttrArr = Cells::List(AddAttr); }

void TJorvane_Mission::Fields(FieldVisitor& v) {
    v("MajorType", MajorType)("Name", Name)("Level", Level)("AddAttr", AddAttr)("HeroTalent", HeroTalent);
}

void TJorvane_Mission::Derive() {
    AddAttrArr = Cells::List(AddAttr);
    HeroTalents = Cells::List<QList<qint32>>(HeroTalent);
}

// The first pair that matches wins: with [[1,500],[2,600]], profession 2 gives 600. A matching
// pair without a second entry gives 0, not -1.
qint32 TJorvane_Mission::MainHeroTalent(qint32 profession) const {
    for (const QList<qint32>& talent : HeroTalents)
        if (talent.value(0) == profession) return talent.value(1);
    return -1;
}

void TJorvane_Obtain::Fields(FieldVisitor& v) {
    v("Quality", Quality)("Type", Type)("RewardType", RewardType)("BaseAward", BaseAward)("Name", Name);
}

void TJorvane_Obtain::Derive() {
    BaseAwardObjectArr = Cells::List(BaseAward);
    // Each entry wraps its award under the key "value".
    for (const Value& award : BaseAwardObjectArr) BaseAwards.append(Cells::To<TFixedAward>(award[u"value"]));
}

void FeatureJorvaneRows(TFeatures& features) { AddRows<TJorvane_Attr, TJorvane_Mission, TJorvane_Obtain>(features); }
