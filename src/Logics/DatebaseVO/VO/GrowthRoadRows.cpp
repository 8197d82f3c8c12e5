/*
 * Reads the tasks and gift boxes of the growth road and turns their text cells into typed values.
 * Fields fills the raw members, and Derive then parses them, so Derive has to run after Fields.
 * Daily tasks have plain columns and need no Derive.
 */
#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TKestorRoadTask::Fields(FieldVisitor& v) {
    v("Type", Type)("Name", Name)("TaskTarget", TaskTarget)("Description", Description)("TaskLocked", TaskLocked);
    v("Picture", Picture)("Accept", Accept)("Rewards", Rewards)("RewardsVip", RewardsVip)("Isgoto", Isgoto);
    v("IsPopTip", IsPopTip)("VipLimit", VipLimit);
}

void TKestorRoadTask::Derive() {
    // Both cells are pairs: the level comes first, the list of awards second. A first element of
    // 10 makes RewardLevel 10, and the second element fills RewardsVect.
    const Value reward = Value::FromJsonOrNone(Rewards), vip = Value::FromJsonOrNone(RewardsVip);
    RewardLevel = reward[0].ToInt();
    RewardsVect = Cells::ListOrEmpty<TFixedAward>(reward[1]);
    RewardVipLevel = vip[0].ToInt();
    RewardsVipVect = Cells::ListOrEmpty<TFixedAward>(vip[1]);
}

void TKestorRoadPackage::Fields(FieldVisitor& v) {
    v("Name", Name)("Accept", Accept)("RewardName", RewardName)("Reward", Reward)("RewardNumber", RewardNumber);
    v("VipLimit", VipLimit)("RewardDiscount", RewardDiscount)("RewardOriginal", RewardOriginal);
    v("RewardPrice", RewardPrice);
}

void TKestorRoadPackage::Derive() {
    // Accept holds the first and the last level. value() gives 0 for a missing entry, so a list
    // with only 10 yields OpenLevel 10 and EndLevel 0.
    const auto levels = Cells::ListOrEmpty<quint32>(Accept);
    OpenLevel = levels.value(0);
    EndLevel = levels.value(1);
    // Entry i of each list from here on belongs to box i. The lists come from separate cells and
    // their lengths aren't compared here, so check the size before pairing them by index.
    BoxNameVect = Cells::ListOrEmpty<QString>(RewardName);
    RewardVect = Cells::ListOrEmpty<QList<TFixedAward>>(Reward);
    RewardNumberVect = Cells::ListOrEmpty<quint32>(RewardNumber);
    VipLimitVect = Cells::ListOrEmpty<quint32>(VipLimit);
    RewardDiscountVect = Cells::ListOrEmpty<quint32>(RewardDiscount);
    RewardOriginalVect = Cells::ListOrEmpty<quint32>(RewardOriginal);
    RewardPriceVect = Cells::ListOrEmpty<quint32>(RewardPrice);
}

void TKestorRoadDayTask::Fields(FieldVisitor& v) {
    v("Name", Name)("Tips", Tips)("According", According)("Description", Description)("Accept", Accept);
    v("Isgoto", Isgoto)("Picture", Picture);
}

void FeatureGrowthRoadRows(TFeatures& features) {
    AddRows<TKestorRoadTask, TKestorRoadPackage, TKestorRoadDayTask>(features);
}
