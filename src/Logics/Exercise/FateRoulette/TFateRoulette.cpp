/*
 * Opens boxes by the gold spent and gifts by the score.
 */
#include "Logics/Exercise/FateRoulette/TFateRoulette.h"

#include "Logics/Exercise/Boxes.h"

void TFateRoulette::ChangeStatus() {
    Boxes::Unlock(BoxList, TotalConsumeGold);
    Boxes::Unlock(GiftList, MyScore);
}
