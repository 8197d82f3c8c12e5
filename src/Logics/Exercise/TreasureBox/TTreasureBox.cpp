/*
 * Unlocks small boxes by the purchases of their big one and bar boxes by the total.
 */
#include "Logics/Exercise/TreasureBox/TTreasureBox.h"

#include "Logics/Exercise/Boxes.h"

void TTreasureBox::ChangeStatus() {
    // Small boxes 0 to 2 go with big box 0, 3 to 5 with big box 1; those without a big box are
    // skipped.
    for (qint32 i = 0; i < SmallBoxVect.size(); ++i)
        if (const auto big = BigBoxVect.value(i / BOX_COUNT)) Boxes::Unlock(SmallBoxVect[i], big->BuyCount);
    Boxes::Unlock(BarBoxVect, TotalCount);
}

bool TTreasureBox::CanCollect() { return Boxes::Any(BigBoxVect) || Boxes::Any(SmallBoxVect) || Boxes::Any(BarBoxVect); }
