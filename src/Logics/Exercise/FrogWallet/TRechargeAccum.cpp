/*
 * Handles a single reward, so its number is ignored. The state sits in the one place of
 * RewardStatus, where CanCollect of the base looks for it.
 */
#include "Logics/Exercise/FrogWallet/TRechargeAccum.h"

#include "Logics/Exercise/FrogWallet/WalletLists.h"

void TRechargeAccum::Fields(FieldVisitor& v) {
    // RewardStatus[0] below needs this place, also when writing. A status that is already there
    // stays.
    RewardStatus.resize(1, REWARD_NotYet);
    v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("PayEndTime", PayEndTime);
    v("ActivityName", ActivityName)("ActivityTabName", ActivityTabName)("ActivityDesc", ActivityDesc);
    v("TotalRechargeGold", TotalRechargeGold)("RewardStatus", As<Byte>(RewardStatus[0]))("Price", Price);
    v("Inventories", As<CountedItems<qint16>>(Inventories))("DayGolds", As<Counted<qint16>>(DayGolds));
}

void TRechargeAccum::ChangeBoxStatus(qint32, qint32 status, qint32 value) {
    RewardStatus = {status};
    TotalRechargeGold = value;
}

TInventories TRechargeAccum::Collect(qint32) {
    RewardStatus = {REWARD_Taken};
    return Inventories;
}
