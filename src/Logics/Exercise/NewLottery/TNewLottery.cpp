/*
 * Adds 1 to the index reached on the tab's bar, so -1 becomes round 0.
 */
#include "Logics/Exercise/NewLottery/TNewLottery.h"

#include "Logics/Exercise/Boxes.h"

qint32 TNewLottery::GetCurRound(qint32 tab) const {
    return 1 + (tab == TAB_FREE ? Boxes::Reached(FreeBar, FreeExp) : Boxes::Reached(GoldBar, GoldExp));
}
