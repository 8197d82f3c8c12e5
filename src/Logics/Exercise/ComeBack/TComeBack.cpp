/*
 * Tells whether a reward waits for the player; a single one is enough. RewardGold has no status
 * and counts by its amount.
 */
#include "Logics/Exercise/ComeBack/TComeBack.h"

#include "Logics/Exercise/Boxes.h"

bool TComeBack::CanCollect() {
    return Boxes::CanGet(NewAward) || Boxes::CanGet(OldAward) ||
           (CDKLotteryAward && CDKLotteryAward->Status >= STATUS_CANGET) || BackAwardStatus >= STATUS_CANGET ||
           RewardGold > 0;
}
