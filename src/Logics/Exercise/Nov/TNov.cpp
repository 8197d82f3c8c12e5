/*
 * Unlocks gifts by the gold recharged and spent, and finds the next one to collect.
 */
#include "Logics/Exercise/Nov/TNov.h"

#include "Logics/Exercise/Boxes.h"

void TNov::ChangeStatus() {
    Boxes::Unlock(GiftList, TotalRechargeGold);
    Boxes::Unlock(ConsumeBox, TotalConsumeGold);
}

qint32 TNov::GetGiftIndex() const { return Boxes::FirstLeft(UpgradeGift); }

qint32 TNov::GetConsumeGiftIndex() const {
    const auto box = std::ranges::find_if(ConsumeBox, Boxes::CanGet);
    // Without a match the distance would be the list's size, so -1 is returned instead.
    return box == ConsumeBox.end() ? -1 : qint32(box - ConsumeBox.begin());
}
