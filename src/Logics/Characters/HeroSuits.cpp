/*
 * Keeps the suit data on worn pieces current: Count stores on each piece of equipment or accessory
 * what the hero's counting methods return for it, and Leave empties the suit fields of a piece
 * taken off.
 */
#include "Logics/Characters/HeroSuits.h"

#include "Logics/Characters/THero.h"

void HeroSuits::Count(THero& hero) {
    for (TCollectionInventory* worn : {&hero.EquipmentsMounted(), &hero.AccessoryMounted()})
        for (qint32 slot = 0; slot < worn->Capacity(); ++slot) {
            auto* piece = dynamic_cast<TEquipment*>(worn->GetInventoryByIndex(slot).Get());
            if (!piece) continue;
            hero.SetSuitObject(*piece, hero.GetSuitCountByEpicEquipment(*piece));
            piece->EightSuitObject = hero.GetEightsuitCountByEpicAccessory(*piece);
            hero.SetSuitCount(*piece, qint32(hero.GetSuitCountByEquipment(*piece)));
        }
}

void HeroSuits::Leave(TInventory* piece) {
    auto* equipment = dynamic_cast<TEquipment*>(piece);
    // A null piece ends here too.
    if (!equipment) return;
    equipment->SuitCount = 0;
    equipment->SuitMemberId.clear();
    equipment->SuitObject.clear();
    equipment->EightSuitObject.clear();
}
