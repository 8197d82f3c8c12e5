/*
 * Creates the map boxes, unlocks rewards by points or score, and tells whether the fight has
 * something to collect.
 */
#include "Logics/Exercise/MayActive/TMayActiveDatas.h"

#include "Logics/Exercise/Boxes.h"

void TMayActive2::Construct() {
    BuyTreasureMapBoxList = Boxes::Make(BUY_COUNT);
    TreasureMapBoxList = Boxes::Make(SEEK_COUNT);
}

// On an empty list, value(0) gives a default Ref instead of reading out of range.
void TMayActive3::ChangeStatus() { Boxes::Unlock(SpecialReward.value(0), RankPoint); }

bool TMayActive3::CanCollect() {
    // Entries of GiftList and KillReward must not be null.
    return std::ranges::any_of(GiftList, [](const auto& gift) { return gift->Count > 0; }) ||
           std::ranges::any_of(KillReward, [](const auto& reward) { return reward->Count >= reward->Price; }) ||
           Boxes::Any(BoxList) || Boxes::CanGet(SpecialReward.value(0));
}

void TMayActive4::ChangeStatus() { Boxes::Unlock(HeroList.value(0), Score); }
