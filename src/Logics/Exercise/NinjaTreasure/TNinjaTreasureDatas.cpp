/*
 * Tells whether the hunt has something to collect; opened boxes go by Min against Max, not by
 * status.
 */
#include "Logics/Exercise/NinjaTreasure/TNinjaTreasureDatas.h"

bool TNinjaTreasure3::CanCollect() {
    return Boxes::Any(ArrestCountReward) ||
           std::ranges::any_of(OpenBoxReward, [](const auto& reward) { return reward->Min >= reward->Max; }) ||
           Boxes::Any(RewardList) || Boxes::CanGet(SpecialReward.value(0));
}
