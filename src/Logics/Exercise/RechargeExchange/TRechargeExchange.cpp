/*
 * Decides which recharge step to show: the first with something to collect or buy, else the one
 * the total lies in.
 */
#include "Logics/Exercise/RechargeExchange/TRechargeExchange.h"

#include "Logics/Exercise/Boxes.h"

bool TRechargeExchange::IsStepOpen(qint32 index) const {
    const auto sold = BuyBoxVect.value(index);
    return Boxes::CanGet(GetBoxVect.value(index)) || (Boxes::CanGet(sold) && sold->BuyCount < sold->Count);
}

bool TRechargeExchange::CanCollect() { return Boxes::Any(GetBoxVect); }

bool TRechargeExchange::CheckBoxStatus() const {
    for (qint32 i = 0; i < GetBoxVect.size(); ++i)
        if (IsStepOpen(i)) return true;
    return false;
}

qint32 TRechargeExchange::CurIndex() const {
    // Limits {0, 100, 500} make two steps. A total of 150 falls in step 1, and 900 stays there
    // too.
    const qint32 steps = std::max(qint32(RechargeVect.size()) - 1, 0);
    for (qint32 i = 0; i < steps; ++i)
        if (IsStepOpen(i)) return i;
    for (qint32 i = 0; i < steps; ++i)
        if (TotalRecharge < RechargeVect[i + 1]) return i;
    return steps - 1;
}
