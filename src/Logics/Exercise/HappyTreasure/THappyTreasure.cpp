/*
 * Sets the bar's progress, unlocks its boxes by it, and looks up the level of an opened box.
 */
#include "Logics/Exercise/HappyTreasure/THappyTreasure.h"

#include "Logics/Exercise/Boxes.h"

void THappyTreasure::SetCurBarValue(qint32 value) {
    FCurBarValue = value;
    Boxes::Unlock(BarItems, value);
}

bool THappyTreasure::CanCollect() { return Boxes::Any(BarItems); }

qint32 THappyTreasure::GetBoxLevel(qint32 position) const {
    const qsizetype opened = GetOpened(position);
    // A position whose index has no entry in RewardsLevel gives -1 too, like a closed one.
    return opened >= 0 && opened < RewardsLevel.size() ? qint32(RewardsLevel[opened]) : -1;
}
