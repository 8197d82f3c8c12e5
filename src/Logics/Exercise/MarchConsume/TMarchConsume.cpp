/*
 * Unlocks the daily gifts by gold spent, and looks for something to collect among daily and total
 * boxes.
 */
#include "Logics/Exercise/MarchConsume/TMarchConsume.h"

#include "Logics/Exercise/Boxes.h"

void TMarchConsume::ChangeStatus() {
    Boxes::Unlock(DailyItems, ConsumeGold);
    // Replaces the list instead of appending, so repeated calls still leave one group.
    if (!ConsumeGift.isEmpty()) TotalBox = {{ConsumeGift}}; // for all that was spent
}

bool TMarchConsume::CanCollect() {
    return Boxes::Any(DailyItems) ||
           std::ranges::any_of(TotalBox, [](const auto& group) { return Boxes::Any(group.Boxes); });
}
