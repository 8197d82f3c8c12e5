/*
 * Maps the equipment tables to their rows and unpacks what holds several values: suit columns into
 * arrays, and joined texts into lists or single fields. Derive reads what Fields has named, so the
 * cells have to be filled before it runs. The suit arrays keep every column as read, and the
 * methods of TBaseEquip leave out the zeros on each call.
 */
#include "Logics/DatebaseVO/VO/EquipRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

namespace {
template <size_t N> void Suits(FieldVisitor& v, const QByteArray& name, std::array<qint32, N>& suits) {
    v(name.constData(), suits[0]);
    // The built name is a temporary that lasts only for the call, so a visitor must not keep the
    // pointer. With N at 3, i runs over 1 and 2.
    for (size_t i = 1; i < N; ++i) v((name + QByteArray::number(qlonglong(i)) + 'r').constData(), suits[i]);
}

template <size_t N> QList<qint32> WithoutZeros(const std::array<qint32, N>& suits) {
    QList<qint32> some(suits.begin(), suits.end());
    // Zero stands for no suit. The order is kept, so 5, 0, 8, 0 becomes 5, 8 and LastOf gives 8.
    some.removeAll(0);
    return some;
}

qint32 LastOf(const QList<qint32>& suits) { return suits.isEmpty() ? 0 : suits.last(); }
} // namespace

void TBaseEquip::Fields(FieldVisitor& v) {
    v("DressProfession", DressProfession)("MainType", MainType)("MainValue", MainValue);
    v("MainAdditionalType", MainAdditionalType)("MaxAdditionalCount", MaxAdditionalCount)("HoleCount", HoleCount);
    Suits(v, "SuitId", SuitIds);
    Suits(v, "EightsuitId", EightsuitIds);
    v("SkillRevise", SkillRevise)("EdgeColor", EdgeColor)("DigHoleNum", DigHoleNum);
    v("EnchantCoefficient", Rounded(EnchantCoefficient))("Display", Display);
}

void TBaseEquip::Derive() { DressProfessions = Cells::Split<qint32>(DressProfession, u'_'); }

QList<qint32> TBaseEquip::SuitIdArr() const { return WithoutZeros(SuitIds); }
QList<qint32> TBaseEquip::EightsuitIdArr() const { return WithoutZeros(EightsuitIds); }
qint32 TBaseEquip::SuitId() const { return LastOf(SuitIdArr()); }
qint32 TBaseEquip::EightsuitId() const { return LastOf(EightsuitIdArr()); }

// These two names answer with the last suit that is not zero, not with the column of the same
// name: with 5 in SuitId, 8 in SuitId1r and zeros after them, the answer is 8.
Value TBaseEquip::ValueByName(QStringView name) const {
    if (name == u"SuitId") return SuitId();
    if (name == u"EightsuitId") return EightsuitId();
    return TRow::ValueByName(name);
}

void TSuit::Fields(FieldVisitor& v) {
    v("Name", Name)("MaxCount", MaxCount)("SEffect", SEffect)("SEffectIdDesc", SEffectIdDesc);
}

void TSuit::Derive() {
    SuitEffects.clear();
    const Value effects = Cells::Json(SEffect), descriptions = Cells::Json(SEffectIdDesc);
    // Each count adds one effect, in rising order, so index 0 is for 2 pieces and index 3 for 8.
    for (const QString& pieces : {u"2"_s, u"4"_s, u"6"_s, u"8"_s}) {
        Json::TSuitEffect effect;
        effect.SuitQuantity = pieces.toUInt();
        for (const QString& entry : Cells::List<QString>(effects[pieces])) {
            const QStringList parts = entry.split(u'_');
            // An entry 3_0.05_1 gives 3 to Category, 0.05 to Value, still as text, and 1 to
            // Percentage. The first part is there even for an empty entry, as split returns at
            // least one; value() gives an empty string where a later part is missing.
            effect.Category += Cells::To<quint32>(parts[0]);
            effect.Value += parts.value(1);
            effect.Percentage += Cells::To<quint32>(parts.value(2));
        }
        effect.EffectDesc = Cells::List<QString>(descriptions[pieces]);
        SuitEffects += effect;
    }
}

void TEquipAdditional::Fields(FieldVisitor& v) {
    v("EquipLevel", EquipLevel)("SortNumber", SortNumber)("TypeEffect", TypeEffect);
}

void TEquipAdditional::Derive() {
    // A text of 2_10_20_100_1 fills the five fields in order. Parts missing at the end come out as
    // 0, Divisor included, so test it before dividing.
    const auto parts = Cells::Split<quint32>(Cells::Json(TypeEffect)[u"typeEffect"].ToText(), u'_');
    Category = parts.value(0);
    MinValue = parts.value(1);
    MaxValue = parts.value(2);
    Divisor = parts.value(3);
    Percentage = parts.value(4);
}

void TEquipGenerate::Fields(FieldVisitor& v) {
    v("OpenLevel", OpenLevel)("Cost", Cost)("Datum", Datum)("IsEpic", IsEpic);
}

// For 501_5|502_3 the materials are 501 and 502 and the quantities 5 and 3, matched by index.
void TEquipGenerate::Derive() { std::tie(Materials, Quantitys) = Cells::Pairs(Datum); }

void TEquipUpgrade::Fields(FieldVisitor& v) { v("GotEquipId", GotEquipId)("Datum", Datum)("IsEpic", IsEpic); }

void TEquipUpgrade::Derive() { std::tie(Materials, Quantitys) = Cells::Pairs(Datum); }

void TEnchantValue::Fields(FieldVisitor& v) {
    v("Level", Level)("EquipLevel", EquipLevel)("LevelCoefficient", LevelCoefficient)("Type", Type);
    v("TypeCoefficient", TypeCoefficient)("EnchantConsume", EnchantConsume)("EnchantSuccessrate", EnchantSuccessrate);
    v("EnchantStone", EnchantStone)("ProtectStone", ProtectStone);
}

void TEnchantValue::Derive() {
    // A cell of [40,59] gives 40 and 59; with a single number MaxEquipLevel is 0.
    const auto levels = Cells::List<qint32>(EquipLevel);
    MinEquipLevel = levels.value(0);
    MaxEquipLevel = levels.value(1);
    EnchantStones = Cells::List<quint32>(EnchantStone);
}

void TBuildConsume::Fields(FieldVisitor& v) { v("BuildLevel", BuildLevel)("Quality", Quality)("Consume", Consume); }

void TBuildValue::Fields(FieldVisitor& v) {
    v("BuildLevel", BuildLevel)("Quality", Quality)("EquipType", EquipType)("Value", Value);
}

void TDigHoleCost::Fields(FieldVisitor& v) {
    v("EquipLv", EquipLv)("EquipQuality", EquipQuality);
    Run(v, "CostItem_Hole", CostItem_Hole);
    Run(v, "CostCoin_Hole", CostCoin_Hole);
}

void TTreasureLevelup::Fields(FieldVisitor& v) {
    v("Itemid", Itemid)("Level", Level)("NeedGold", NeedGold)("UpItem", UpItem)("UpLevel", UpLevel);
}

void TTreasureUpgrade::Fields(FieldVisitor& v) {
    v("Itemid", Itemid)("Level", Level)("CostItemCount", CostItemCount)("AddValue", AddValue);
    v("CostGold", CostGold)("Decomposition", Decomposition);
}

// A new row type has to be named in one of these calls, or features does not get it from here.
void FeatureEquipRows(TFeatures& features) {
    AddRows<TBaseEquip, TSuit, TEquipAdditional, TEquipGenerate, TEquipUpgrade, TEnchantValue>(features);
    AddRows<TBuildConsume, TBuildValue, TDigHoleCost, TTreasureLevelup, TTreasureUpgrade>(features);
}
