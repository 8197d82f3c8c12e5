/*
 * Reads the tables of wings, their levels and the trial for them. Fields binds the cells; the two
 * trial tables also parse a cost or award cell in Derive and keep it as untyped values, which the
 * reader has to convert. The items that wings cost are instead built on demand by ExpendItems.
 */
#include "Logics/DatebaseVO/VO/WingRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TWingAdvanced::Fields(FieldVisitor& v) {
    v("name", name)("illusionType", illusionType)("description", description)("needStage", needStage);
    v("expend", expend)("addition", addition)("additionClient", additionClient)("duration", duration);
    v("offset", offset)("vipLimit", vipLimit)("activatetime", activatetime);
}

// An expend of `[[14107001,5,100]]` becomes one item with template 14107001, quantity 5 and
// MaxPrice 100.
TInventories TWingAdvanced::ExpendItems() const {
    QList<quint32> templates, quantities, prices;
    for (const Value& item : Cells::List(expend)) {
        // This ends the loop instead of skipping the entry, so entries after an empty one are not
        // read either.
        if (!item.Count()) break; // `[[]]`: nothing
        templates += item[0].ToUInt();
        quantities += item[1].ToUInt();
        prices += item[2].ToUInt();
    }
    TInventories items = RowItems::Make(templates, quantities);
    // Prices are matched by position, so Make has to return the items in the order of templates
    // and no more of them than there are prices.
    for (qint32 i = 0; i < items.Count(); ++i) items.At(i)->MaxPrice = qint32(prices[i]);
    return items;
}

void TWingUpgrade::Fields(FieldVisitor& v) {
    v("name", name)("level", level)("showStarNum", showStarNum)("addAttribute", addAttribute)("needExp", needExp);
    v("textureID", textureID);
}

void TWingConfig::Fields(FieldVisitor& v) {
    v("CampaignName", CampaignName)("StageStartId", StageStartId)("PicID", PicID)("OpenLevel", OpenLevel);
    v("CampaignCount", CampaignCount)("ReplayCost", ReplayCost)("PointType", PointType);
}

void TWingConfig::Derive() { ReplayCostVect = Cells::List(ReplayCost); }

void TWingBattleConfig::Fields(FieldVisitor& v) {
    v("Name", Name)("BossName", BossName)("Location", Location)("SStage", SStage)("SStageID", SStageID)("Image", Image);
    v("BaseAward", BaseAward);
}

void TWingBattleConfig::Derive() { BaseAwardItem = Cells::List(BaseAward); }

void FeatureWingRows(TFeatures& features) {
    AddRows<TWingAdvanced, TWingUpgrade, TWingConfig, TWingBattleConfig>(features);
}
