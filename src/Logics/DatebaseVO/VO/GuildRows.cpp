/*
 * Binds four guild tables to their rows and registers them. Apart from the tree's Name, the
 * columns go straight into unsigned numbers, and nothing is derived from them.
 */
#include "Logics/DatebaseVO/VO/GuildRows.h"

#include "Logics/DatebaseVO/TRowClasses.h"

void TOrganizationBase::Fields(FieldVisitor& v) {
    v("OrgLevel", OrgLevel)("OrgMaxNumber", OrgMaxNumber)("GetMoreSiv", GetMoreSiv)("GetMoreExp", GetMoreExp);
    v("CampUpgradeMoney", CampUpgradeMoney)("BrindelbattleUpgradeMoney", BrindelbattleUpgradeMoney);
    v("BrindelbattleUpgradeAddition", BrindelbattleUpgradeAddition);
    v("BrindelguardUpgradeMoney", BrindelguardUpgradeMoney);
    v("BrindelguardUpgradeAddition", BrindelguardUpgradeAddition)("OrgMinSumBossNumber", OrgMinSumBossNumber);
}

void TOrganizationAddition::Fields(FieldVisitor& v) {
    // Each bonus column is followed by the column of its cost. A new attribute needs both, here
    // and in the header.
    v("OrgLevel", OrgLevel)("AtkAddition", AtkAddition)("AtkConsume", AtkConsume)("PhysDefAddition", PhysDefAddition);
    v("PhysDefConsume", PhysDefConsume)("MagDefAddition", MagDefAddition)("MagDefConsume", MagDefConsume);
    v("LifeAddition", LifeAddition)("LifeConsume", LifeConsume)("SpeedAddition", SpeedAddition);
    v("SpeedConsume", SpeedConsume);
}

// Both numbers are unsigned. Compare before subtracting from the maximum: 100 - 150 would wrap to
// 4294967246.
void TOrganizationDevotion::Fields(FieldVisitor& v) { v("PlayerLevel", PlayerLevel)("DevotionSivMax", DevotionSivMax); }

void TKamiTree::Fields(FieldVisitor& v) { v("Name", Name)("Level", Level)("Kind", Kind); }

void FeatureGuildRows(TFeatures& features) {
    AddRows<TOrganizationBase, TOrganizationAddition, TOrganizationDevotion, TKamiTree>(features);
}
