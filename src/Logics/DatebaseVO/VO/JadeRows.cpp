/*
 * Binds the tables of gems, special jade, master stones and runes to their rows and registers
 * them. Most columns are stored as they come. Only TRecommendStone and TSpecialStone have a
 * Derive, which parses a text cell that Fields must have filled before.
 */
#include "Logics/DatebaseVO/VO/JadeRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TBaseStone::Fields(FieldVisitor& v) { v("AddType", AddType)("NextId", NextId); }

void TRecommendStone::Fields(FieldVisitor& v) { v("Stones", Stones); }

// The list lies under a key: `{"stones":[3,12]}` gives 3 and 12.
void TRecommendStone::Derive() { StonesType = Cells::List<qint32>(Stones, u"stones"); }

void TSpecialStone::Fields(FieldVisitor& v) {
    // Follow NextId to reach the next level instead of adding 1 to the id, because the stage is a
    // digit within it. After the last level the lookup finds no row, and callers must expect that.
    v("Name", Name)("Pid", Pid)("NextId", NextId)("Star", Star)("LevelLimit", LevelLimit)("NormalExp", NormalExp);
    v("GoldExp", GoldExp)("NeedExp", NeedExp)("Power", Power)("Agile", Agile)("Intelligence", Intelligence);
    // Hurtrate, Damagerate and Avoidrate count hundredths of a percent, so 250 stands for 2.5
    // percent.
    v("Life", Life)("Hurtrate", Hurtrate)("Damagerate", Damagerate)("Avoidrate", Avoidrate)("Costmoney", Costmoney);
    // NormalType and GoldType remain text. Both keep their list under `normalType`, so a reader of
    // GoldType must use that key too.
    v("Costgold", Costgold)("Costitem", Costitem)("NormalType", NormalType)("GoldType", GoldType);
}

// The entries stay untyped Values, and the item's template has to be taken from `itemid` in each.
void TSpecialStone::Derive() { CostItemArr = Cells::List(Costitem); }

void TMasterStone::Fields(FieldVisitor& v) {
    v("Level", Level)("NeedExp", NeedExp)("AllExp", AllExp)("AddValue", AddValue)("NextId", NextId);
    v("ConversionId", ConversionId)("Costjheart", Costjheart);
}

void TMasterStoneUpgrade::Fields(FieldVisitor& v) {
    v("Name", Name)("NormalDevour", NormalDevour)("DizozDevour", DizozDevour)("GoldExpend", GoldExpend);
}

void TMasterStoneConfig::Fields(FieldVisitor& v) { v("UpgradeId", UpgradeId)("Expend", Expend); }

void TRune::Fields(FieldVisitor& v) {
    v("MainType", MainType)("MainValue", MainValue)("MainAdditionalType", MainAdditionalType);
    // This value and SpecialValue are floats bound directly, without the Rounded that hero rates
    // go through. Don't compare them for exact equality.
    v("MainAdditionalValue", MainAdditionalValue)("HeroID", HeroID);
    v("SpecialType", SpecialType)("SpecialValue", SpecialValue);
}

void TRuneEnchantValue::Fields(FieldVisitor& v) {
    v("Level", Level)("Color", Color)("Mainattribute", Mainattribute)("Assattribute", Assattribute);
    v("EnchantStone", EnchantStone)("EnchantStoneNum", EnchantStoneNum)("RuneNum", RuneNum)("HoleNum", HoleNum);
}

void TRuneAdditional::Fields(FieldVisitor& v) {
    v("EquipLevel", EquipLevel)("TypeEffect", TypeEffect)("TypeEffectValue", TypeEffectValue)("Percentage", Percentage);
}

void FeatureJadeRows(TFeatures& features) {
    AddRows<TBaseStone, TRecommendStone, TSpecialStone, TMasterStone, TMasterStoneUpgrade, TMasterStoneConfig>(
        features);
    // The list is split over two calls that add to the same features, nine types in all.
    AddRows<TRune, TRuneEnchantValue, TRuneAdditional>(features);
}
