#include "Logics/DatebaseVO/VO/WingRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TWingAdvanced::Fields(FieldVisitor& v) {
    v("name", name)("illusionType", illusionType)("description", description)("needStage", needStage);
    v("expend", expend)("addition", addition)("additionClient", additionClient)("duration", duration);
    v("offset", offset)("vipLimit", vipLimit)("activatetime", activatetime);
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
