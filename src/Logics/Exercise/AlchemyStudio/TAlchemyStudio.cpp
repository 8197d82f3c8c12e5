/*
 * Resets the board and unlocks gifts: RechargeList by the gold recharged, Gift by ScoreB.
 */
#include "Logics/Exercise/AlchemyStudio/TAlchemyStudio.h"

#include "Logics/Exercise/Boxes.h"

void TAlchemyStudio::Reset() {
    // The fill keeps the number of points.
    PointList.fill(TYPE_NONE);
    GameValue = GameBuff = 0;
    GameStatus = STATUS_CANNOTGET;
}

// An empty PointList also counts as untouched, since 0 equals 0.
bool TAlchemyStudio::IsClick() const { return PointList.count(TYPE_NONE) == PointList.size(); }

void TAlchemyStudio::ChangeStatus() {
    Boxes::Unlock(RechargeList, RechargeGold);
    Boxes::Unlock(Gift, ScoreB);
}
