/*
 * Links ties into their owner's list, where FPlace is the address of the pointer that leads to a
 * tie, so that untying needs no search.
 */
#include "Platform/Owner.h"

void Tie::TieTo(Owner* owner) {
    if (owner == FOwner) return;
    Untie();
    if (!owner || owner->FEnding) return;
    FOwner = owner;
    FNext = owner->FFirst;
    if (FNext) FNext->FPlace = &FNext;
    FPlace = &owner->FFirst;
    owner->FFirst = this;
}

void Tie::Untie() {
    if (!FOwner) return;
    *FPlace = FNext;
    if (FNext) FNext->FPlace = FPlace;
    FOwner = nullptr;
    FNext = nullptr;
    FPlace = nullptr;
}

void Owner::EndTies() {
    FEnding = true;
    // FFirst is read anew each round, since OwnerEnded may destroy this tie or others.
    while (Tie* tie = FFirst) {
        tie->Untie();
        tie->OwnerEnded();
    }
    FEnding = false;
}
