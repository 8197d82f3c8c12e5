/*
 * Opens the rewards of the offer by two counters, the count bought and the gold recharged.
 */
#include "Logics/Exercise/EverydaySale/TEverydaySale.h"

#include "Logics/Exercise/Boxes.h"

void TEverydaySale::ChangeStatus() {
    Boxes::Unlock(Rewards, Count);
    Boxes::Unlock(BaseBox, RechargeGold);
    // Has to follow Unlock, which is given only the gold: with a BuyCount of 0 the gift is closed
    // again.
    if (Boxes::CanGet(BaseBox) && BaseBox->BuyCount == 0) BaseBox->Status = STATUS_CANNOTGET;
}

bool TEverydaySale::CanCollect() {
    ChangeStatus();
    return Boxes::CanGet(BaseBox) || Boxes::Any(Rewards);
}

qint32 TEverydaySale::GetLimitCount() const {
    if (Rewards.isEmpty() || (Rewards.last() && Count >= Rewards.last()->Price)) return -1;
    for (const auto& reward : Rewards)
        if (reward && reward->Status == STATUS_CANNOTGET) return reward->Price - Count;
    // Reached when no reward is closed, though the count is below the last price. Otherwise a
    // Count of 3 and a closed reward at 5 give 2.
    return 0;
}
