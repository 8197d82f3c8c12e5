/*
 * Lists the columns of the artifact tables and takes apart the effects in their JSON cells. One
 * helper cuts an effect into four numbers, both for the row's own effect and for the list that
 * covers all levels.
 */
#include "Logics/DatebaseVO/VO/ArtifactRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

namespace {
// `{"typeEffect":"3_120_0_0"}`. What is missing is 0.
std::array<quint32, 4> TypeEffect(const Value& effect) {
    // `3_120` gives 3, 120, 0, 0; pieces after the fourth are ignored.
    const auto parts = Cells::Split<quint32>(effect[u"typeEffect"].ToText(), u'_');
    return {parts.value(0), parts.value(1), parts.value(2), parts.value(3)};
}
} // namespace

// An entry `[5,{"typeEffect":"3_120_0_0"}]` appends 5, 3, 120, 0 and 0 to the five lists. They
// grow together, so one index means the same level in all of them.
TJieXiObject::TJieXiObject(const QList<Value>& levels) {
    for (const Value& level : levels) {
        const auto [category, value, percentage, percentType] = TypeEffect(level[1]);
        LevelVector += level[0].ToUInt();
        Value0Vector += category;
        Value1Vector += value;
        Value2Vector += percentage;
        Value3Vector += percentType;
    }
}

void TLostsacredGenerate::Fields(FieldVisitor& v) {
    v("ArtifactId", ArtifactId)("NeedTreasurelevel", NeedTreasurelevel)("CostlostItemCount", CostlostItemCount);
}

void TLostsacredUpgrade::Fields(FieldVisitor& v) {
    v("Itemid", Itemid)("Level", Level)("CostItemCount", CostItemCount)("CostlostItemCount", CostlostItemCount);
    v("AddValue", AddValue)("AddextraValue", AddextraValue)("AddextraValueclient", AddextraValueclient);
    v("Costsheart", Costsheart);
}

void TLostsacredUpgrade::Derive() {
    const auto effect = TypeEffect(Cells::Json(AddextraValue));
    // tuple_cat turns the array into a tuple that can be assigned to the four fields, in the order
    // of the pieces.
    std::tie(Category, Value, Percentage, PercentType) = std::tuple_cat(effect);
    // A cell that holds no list gives no levels, but broken JSON still throws.
    JieXiObject = TJieXiObject(Cells::Json(AddextraValueclient).AsList());
}

void FeatureArtifactRows(TFeatures& features) { AddRows<TLostsacredGenerate, TLostsacredUpgrade>(features); }
