/*
 * Starts the sock game afresh and follows the gifts for gold spent. ChangeStatus opens those
 * gifts, and CanCollect and CurBoxIndex go by the status that it leaves.
 */
#include "Logics/Exercise/CapsuleToys/TCapsuleToys.h"

#include "Logics/Exercise/Boxes.h"

void TCapsuleToys::ResetGame() {
    IsEnd = TYPE_IS_CONTINUE;
    Amount = CurSock = LastShear = ShearIndex = 0;
    // Keeps the length of the list; only its values go back to 0.
    SockList.fill(0);
}

void TCapsuleToys::ChangeStatus() { Boxes::Unlock(ConsumeGift, TotalConsumeGold); }

bool TCapsuleToys::CanCollect() { return FreeCount > 0 || Boxes::Any(ConsumeGift); }

qint32 TCapsuleToys::CurBoxIndex() const {
    // Two passes, so that a gift ready to collect wins over a locked one that stands before it.
    for (const qint32 status : {STATUS_CANGET, STATUS_CANNOTGET})
        for (qint32 i = 0; i < ConsumeGift.size(); ++i)
            if (ConsumeGift[i]->Status == status) return i;
    return qint32(ConsumeGift.size()) - 1;
}
