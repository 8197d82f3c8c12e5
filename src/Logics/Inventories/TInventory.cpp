/*
 * Counts down an item's time from a reference tick instead of subtracting on each update, so
 * irregular updates add no error.
 */
#include "Logics/Inventories/TInventory.h"

#include "Foundation/Timing/TTimingCore.h"

void TInventoryState::SetTimingState(quint32 state) {
    FTimingState = state;
    // Counts from FTimingTime, so the time has to be there before the state is set to started.
    CountFrom(FTimingTime);
}

void TInventoryState::SetTempTimingTime(quint32 seconds) {
    FTempTimingTime = seconds;
    CountFrom(seconds);
}

void TInventoryState::CountFrom(quint32 seconds) {
    const bool started = FTimingState == CONST_INVENTORY::TIMINGSTATE_Started;
    FReferenceTick = started ? STimingCore->TickCount() : 0;
    FReferenceTime = started ? qint32(seconds) : 0;
}

void TInventoryState::TimingUpdate() {
    if (FTimingState != CONST_INVENTORY::TIMINGSTATE_Started) return;
    // Starting from 10 seconds, 3000 ticks later 7 are left.
    const qint32 left = FReferenceTime - (STimingCore->TickCount() - FReferenceTick) / 1000;
    FTimingTime = quint32(std::max(left, 0));
    if (left <= 0) FTimingState = CONST_INVENTORY::TIMINGSTATE_Expired;
}
