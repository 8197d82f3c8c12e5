/*
 * Opens the boxes in two stages: the player's own recharge first, then the count of the whole
 * server.
 */
#include "Logics/Exercise/DailyRecharge/TDailyRecharge.h"

#include "Logics/Exercise/Boxes.h"

void TDailyRecharge::ChangeStatus() {
    Boxes::Unlock(DailyBox, RechargeGold);
    // Comes after the daily box, so one call can open both stages. Until that box is open, no
    // server count helps; once it's collected, the others can still open.
    if (DailyBox && DailyBox->Status != STATUS_CANNOTGET) Boxes::Unlock(BoxList, ServerNum, &TBaseBox::Count);
}

bool TDailyRecharge::CanCollect() { return Boxes::CanGet(DailyBox) || Boxes::Any(BoxList); }
