/*
 * Derives the states of the boxes from kills and sweets. CheckEffect does this first, so its
 * answer fits the present counts.
 */
#include "Logics/Exercise/Hallowmas/THallowmas.h"

#include "Logics/Exercise/Boxes.h"

qint32 THallowmas::StatusBySweets(const TBaseBox& box) const {
    // One kind that falls short is enough to refuse; a kind absent from a list counts as 0.
    for (qint32 kind = 0; kind < SWEET_COUNT; ++kind)
        if (SweetVect.value(kind) < box.ExchangeVect.value(kind)) return STATUS_CANNOTGET;
    return STATUS_CANGET;
}

void THallowmas::CheckBoxStatus() {
    Boxes::Unlock(KillBox.mid(0, KILL_BOX_COUNT), KilledTimes);
    // Worked out anew each time, so an item can go back to STATUS_CANNOTGET when sweets are spent.
    for (const auto& item : ExchangeItemVect.mid(0, EXCHANGE_BOX_COUNT))
        if (item) item->Status = item->BuyCount == item->Count ? STATUS_GETED : StatusBySweets(*item);
    for (const auto& hero : NinjiaVect.mid(0, HERO_COUNT))
        if (hero && hero->Status != STATUS_GETED) hero->Status = StatusBySweets(*hero);
}

bool THallowmas::CheckEffect() {
    CheckBoxStatus();
    return HallowmasBoxStatus == STATUS_CANGET || FreeTimes > 0 || Boxes::Any(KillBox.mid(0, KILL_BOX_COUNT));
}
