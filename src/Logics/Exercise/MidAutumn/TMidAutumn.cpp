/*
 * Opens a pet once the materials held are enough and the pet before it has been taken.
 */
#include "Logics/Exercise/MidAutumn/TMidAutumn.h"

void TMidAutumn::CheckChipIsEnough() {
    const auto isHeld = [this](const auto& needed) {
        const auto held = ExchangeInventories.GetInventoryByTempletID(needed->IDTemplate);
        return (held ? held->Quantity : 0) >= needed->Quantity;
    };
    // Lets the first pet open with none before it.
    qint32 before = STATUS_GETED;
    for (const auto& pet : PetVect) {
        if (!pet) return;
        if (pet->Status == STATUS_CANNOTGET) {
            // What one pet lacks keeps the later ones closed, too.
            if (!std::ranges::all_of(pet->ExchangeInventories, isHeld)) return;
            if (before == STATUS_GETED) pet->Status = STATUS_CANGET;
        }
        // A pet just opened counts as not yet taken, so one call can't open two in a row.
        before = pet->Status;
    }
}
