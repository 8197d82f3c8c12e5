/*
 * Finds which discount the gold spent has earned, by its place in the list of steps.
 */
#include "Logics/Exercise/BossTreasure/TBossTreasure.h"

qint32 TBossTreasure::CurDiscount() const {
    // A step's own gold already belongs to the next discount: with {100, 300}, 99 gives 0 and 100
    // gives 1.
    for (qint32 i = 0; i < Discount.size(); ++i)
        if (CurConsumeGold < Discount[i]) return i;
    return qint32(Discount.size()) - 1;
}
