/*
 * Describes the rows for accessories, their trial and the trial for epic equipment. Fields binds
 * the columns, and Derive splits compound texts into ids, lists or generic values once those texts
 * are filled. One row also answers lookups by name for members that are derived and not columns.
 */
#include "Logics/DatebaseVO/VO/OrnamentRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TOrnamentIngredientExchange::Fields(FieldVisitor& v) {
    v("Expend", Expend)("Level", Level)("GotIngredientId", GotIngredientId)("IngredientNum", IngredientNum);
}

void TOrnamentBuildConsume::Fields(FieldVisitor& v) {
    v("ItemId", ItemId)("CostItems", CostItems)("AddValue", AddValue);
}

// "3001:2" gives AccessoryId 3001 and AccessoryLevel 2; an absent part gives 0. "1001_5|1002_3"
// gives [["1001","5"],["1002","3"]], still as text.
void TOrnamentBuildConsume::Derive() {
    const auto accessory = Cells::Split<quint32>(ItemId, u':');
    AccessoryId = accessory.value(0);
    AccessoryLevel = accessory.value(1);
    // The loop appends, so old entries have to go first. An empty CostItems still yields one entry
    // with a single empty string, because split keeps empty parts.
    ItemsArr.clear();
    for (const QString& item : CostItems.split(u'|')) ItemsArr += item.split(u'_');
}

// The two derived members are not passed to Fields, so they are answered here to let searches by
// them work. The match is exact in case, and other names go to the base row.
Value TOrnamentBuildConsume::ValueByName(QStringView name) const {
    if (name == u"AccessoryId") return AccessoryId;
    if (name == u"AccessoryLevel") return AccessoryLevel;
    return TRow::ValueByName(name);
}

void TNewornament_battle::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("Location", Location)("SStage", SStage)("SStageID", SStageID)("Image", Image);
    v("BaseAward", BaseAward)("GoldAward", GoldAward);
}

void TNewornament_battle::Derive() {
    BaseAwardItem = Cells::List(BaseAward);
    GoldAwardItem = Cells::List(GoldAward);
}

void TNewornament_config::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("StageStartId", StageStartId)("PicID", PicID)("OpenLevel", OpenLevel);
    v("CampaignCount", CampaignCount)("ReplayCost", ReplayCost)("ExpAward", ExpAward)("MoneyAward", MoneyAward);
}

void TNewornament_config::Derive() { ReplayCostVect = Cells::List(ReplayCost); }

void TNewornamentGenerate::Fields(FieldVisitor& v) {
    v("OpenLevel", OpenLevel)("Cost", Cost)("Datum", Datum)("IsEpic", IsEpic);
}

// Both lists have the same type, so the order inside tie alone decides which one gets the
// materials and which the quantities.
void TNewornamentGenerate::Derive() { std::tie(Materials, Quantitys) = Cells::Pairs(Datum); }

void TEpicConfig::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("StageStartId", StageStartId)("PicID", PicID)("OpenLevel", OpenLevel);
    v("CampaignCount", CampaignCount)("ReplayCost", ReplayCost)("PointType", PointType);
}

void TEpicConfig::Derive() { ReplayCostVect = Cells::List(ReplayCost); }

void TEpicExchange::Fields(FieldVisitor& v) {
    v("PieceName", PieceName)("PieceId", PieceId)("EpicLevel", EpicLevel)("CostType", CostType);
    v("ExchangeCost", ExchangeCost);
}

void TEpicEquip_battle::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("Location", Location)("SStage", SStage)("SStageID", SStageID)("Image", Image);
    v("BaseAward", BaseAward)("GoldAward", GoldAward)("PiecepoitAward", PiecepoitAward)("PieceAward", PieceAward);
}

// Works like the accessory stage, with two more award columns. The lists hold generic values, so
// readers have to know the shape of an entry.
void TEpicEquip_battle::Derive() {
    BaseAwardItem = Cells::List(BaseAward);
    GoldAwardItem = Cells::List(GoldAward);
    PiecepoitAwardItem = Cells::List(PiecepoitAward);
    PieceAwardItem = Cells::List(PieceAward);
}

// A new row type has to be added to one of these calls to be registered here; the calls are only
// grouped by subject.
void FeatureOrnamentRows(TFeatures& features) {
    AddRows<TOrnamentIngredientExchange, TOrnamentBuildConsume>(features);
    AddRows<TNewornament_battle, TNewornament_config, TNewornamentGenerate>(features);
    AddRows<TEpicConfig, TEpicExchange, TEpicEquip_battle>(features);
}
