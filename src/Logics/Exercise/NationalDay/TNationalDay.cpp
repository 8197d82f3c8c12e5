/*
 * Moves the ladder of stones on after a try, and unlocks heroes by the stones won.
 */
#include "Logics/Exercise/NationalDay/TNationalDay.h"

#include "Logics/Exercise/Boxes.h"

void TNationalDay::ChangeStoneStatus(qint32 index, qint32 result) {
    const auto stone = StoneVect.value(index);
    if (!stone) return;
    // Happens on success and failure alike.
    if (index != 0) stone->Status = STATUS_CANNOTGET;
    const auto next = StoneVect.value(index + 1);
    // Past the last rung there is no next one, so a success there opens nothing.
    if (next && result == RESULT_SUCCESS) next->Status = STATUS_CANGET;
}

void TNationalDay::ChangeHeroStatus() { Boxes::Unlock(NinjiaVect, Stones); }
bool TNationalDay::CanCollect() { return Boxes::Any(GiftVect) || Boxes::Any(NinjiaVect) || FreeTimes > 0; }
