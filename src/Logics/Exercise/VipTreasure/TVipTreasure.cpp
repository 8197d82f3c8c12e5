/*
 * Opens VIP boxes strictly in order, at most one for each call of ChangeStatus.
 */
#include "Logics/Exercise/VipTreasure/TVipTreasure.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/Exercise/Boxes.h"
#include "Logics/TLogicsCore.h"

void TVipTreasure::ChangeStatus() {
    const qint64 level = SLogicsCore->Character()->VipLevel();
    // True at the start because box 0 has no predecessor.
    bool isNext = true;
    for (qsizetype i = 0; i < BoxList.size() && i < level; ++i) {
        const auto& box = BoxList[i];
        if (isNext && box && box->Status == STATUS_CANNOTGET) {
            box->Status = STATUS_CANGET;
            return;
        }
        // A missing or uncollected box holds back the next: at level 3, with box 0 collected and
        // box 1 locked, box 1 opens and box 2 waits.
        isNext = box && box->Status == STATUS_GETED;
    }
}

bool TVipTreasure::CanCollect() {
    ChangeStatus();
    return Boxes::Any(BoxList) || Boxes::Any(RewardList);
}
