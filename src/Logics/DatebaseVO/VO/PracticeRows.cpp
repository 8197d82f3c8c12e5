/*
 * Binds the columns of the training and element tables to members and parses their composite text
 * cells. Fields fills the raw members first, and Derive builds lists from them, so the raw text
 * stays available beside the parsed form. Tables with only plain numbers and names need no Derive.
 * The element table sends its three effect cells through one shared helper, and
 * FeaturePracticeRows hands the row types to the feature set.
 */
#include "Logics/DatebaseVO/VO/PracticeRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

namespace {
// `[[16,120],[17,80]]`
QList<TWuxingAttribute> Effects(const QString& cell) {
    QList<TWuxingAttribute> effects;
    // The inner lists are read as doubles because one pair mixes an identifier with an amount that
    // may have a fraction; only the first goes through ToUInt. The example above gives {16, 120}
    // and {17, 80}. A pair without its second number, such as `[16]`, gets NaN as its value, which
    // keeps it distinct from a real 0.
    for (const auto& effect : Cells::List<QList<double>>(cell))
        effects.append({Numbers::ToUInt(effect.value(0)), effect.value(1, qQNaN())});
    return effects;
}
} // namespace

void TNinJaPractice::Fields(FieldVisitor& v) {
    v("Lv", Lv)("Cost", Cost)("TotalCost", TotalCost)("AddNearAttack", AddNearAttack);
    v("AddNearDefense", AddNearDefense)("AddStrategyAttack", AddStrategyAttack);
    v("AddStrategyDefense", AddStrategyDefense)("AddMaxHp", AddMaxHp)("AddSpeed", AddSpeed);
    v("NeedTransLv", NeedTransLv)("NeedLv", NeedLv)("ShowLv", ShowLv);
}

void TSpiritEnergy::Fields(FieldVisitor& v) {
    v("Name", Name)("EnergyLv", EnergyLv)("EnergyLy", EnergyLy)("UserLv", UserLv)("MaxExp", MaxExp);
    v("ExpAll", ExpAll)("GoldCost", GoldCost)("ItemId", ItemId)("ItemCost", ItemCost);
    v("BreakthroughgoldCost", BreakthroughgoldCost)("GradePromoteItemId", GradePromoteItemId);
    v("Attribute", Attribute)("NeedTransLv", NeedTransLv);
}

void TSpiritEnergy::Derive() { AttributeVec = Cells::List(Attribute); }

void TRebirth::Fields(FieldVisitor& v) {
    v("Name", Name)("Nextid", Nextid)("Num", Num)("Property", Property)("Level", Level);
}

// The cell is parsed as one JSON value first and then taken as a list, so its entries stay
// untyped.
void TRebirth::Derive() { AddProperty = Cells::Json(Property).AsList(); }

void TMewMagic::Fields(FieldVisitor& v) {
    v("Name", Name)("Level", Level)("Type", Type)("NeedBlock", NeedBlock)("NeedExp", NeedExp)("ExpAll", ExpAll);
    v("NeedSilver", NeedSilver)("SilverExp", SilverExp)("NeedGold", NeedGold)("GoldExp", GoldExp);
    v("NeedItem", NeedItem)("ItemExp", ItemExp)("Power", Power)("Agile", Agile)("Intelligence", Intelligence);
    v("Life", Life)("NeedTransLv", NeedTransLv)("Nextid", Nextid);
}

void TNijiaMystic::Fields(FieldVisitor& v) {
    v("Name", Name)("OccultEffectLv", OccultEffectLv)("OccultEffectKey", OccultEffectKey);
    v("ConsumeOccultPoint", ConsumeOccultPoint)("ConsumeExtra", ConsumeExtra)("Propsname", Propsname)("Desc", Desc);
}

void TNijiaMystic::Derive() { ConsumeExtraVect = Cells::List<TFixedAward>(ConsumeExtra); }

void TMysticCollect::Fields(FieldVisitor& v) { v("Name", Name)("CollectLv", CollectLv)("CollectKey", CollectKey); }

void TWuxingConfig::Fields(FieldVisitor& v) {
    v("Type", Type)("Level", Level)("Enemylevel", Enemylevel)("Xiangke", Xiangke)("Fanxiangke", Fanxiangke);
    v("Xiangsheng", Xiangsheng);
}

// The three cells share one format, so each list holds pairs of attribute and amount, in the order
// of the cell.
void TWuxingConfig::Derive() {
    XiangkeArr = Effects(Xiangke);
    FanxiangkeArr = Effects(Fanxiangke);
    XiangshengArr = Effects(Xiangsheng);
}

void TWuxingUpgrade::Fields(FieldVisitor& v) { v("Level", Level)("NeedExp", NeedExp)("AllExp", AllExp); }

void FeaturePracticeRows(TFeatures& features) {
    AddRows<TNinJaPractice, TSpiritEnergy, TRebirth, TMewMagic, TNijiaMystic, TMysticCollect, TWuxingConfig,
            TWuxingUpgrade>(features);
}
