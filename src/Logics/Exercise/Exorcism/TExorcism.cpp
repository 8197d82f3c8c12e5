/*
 * Opens rewards by two scores, of which only those for ConsumeScore make CanCollect true.
 */
#include "Logics/Exercise/Exorcism/TExorcism.h"

#include "Logics/Exercise/Boxes.h"

void TExorcism::ChangeStatus() {
    Boxes::Unlock(RechargeList, ConsumeScore);
    Boxes::Unlock(ShopRewardItems, ShopExchangePoint);
}

bool TExorcism::CanCollect() { return Boxes::Any(RechargeList); }

void TExorcism::Reset() {
    const auto boss = BossList.value(BossIndex);
    // An index outside the list gives null, and nothing happens.
    if (boss && boss->Min == 0) boss->Min = boss->Max;
}

qint32 TExorcism::GetCurIndex() const {
    // The cap keeps the index inside the list, and an empty one gives 0 - 1 = -1.
    return std::min(Boxes::FirstLeft(RechargeList), qint32(RechargeList.size()) - 1);
}
