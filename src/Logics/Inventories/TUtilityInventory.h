/*
 * Copies a read item over a held one in two steps: first the state that every TInventory has, then
 * the part of its kind, chosen by the run-time type of the source. The target object itself is
 * never replaced, so pointers to it stay good. When source and target differ in kind, only the
 * common state goes over.
 */
#pragma once

#include "Logics/Inventories/TEquipment.h"

// Copies what was read of an item into the one that screens hold, which stays the same object.
class TUtilityInventory {
public:
    TUtilityInventory() = delete;

    static void Assign(const TInventory& from, TInventory& to) {
        static_cast<TInventoryState&>(to) = from;
        if (const auto* source = dynamic_cast<const TEquipment*>(&from)) EquipmentAssign(*source, to);
        else if (const auto* goods = dynamic_cast<const TAppliance*>(&from)) ApplianceAssign(*goods, to);
    }

private:
    static void ApplianceAssign(const TAppliance& from, TInventory& to) {
        auto* target = dynamic_cast<TAppliance*>(&to);
        if (!target) return;
        target->Usable = from.Usable;
        target->Stackable = from.Stackable;
        target->StackableQuantityMax = from.StackableQuantityMax;
    }
    static void EquipmentAssign(const TEquipment& from, TInventory& to) {
        auto* target = dynamic_cast<TEquipment*>(&to);
        if (!target) return;
        const TEquipmentState before = *target;
        // The old state must be saved before this line, which overwrites the suit fields too.
        static_cast<TEquipmentState&>(*target) = from;
        for (TAppliance* gem : target->GiftedStoneItems) gem->EquipmentDeJade = target;
        // With suit 5 before and after, the count and suit objects reached so far are put back;
        // from 5 to 7, those of the source stay.
        if (target->SuitID != before.SuitID) return; // the hero who wears it counts anew
        target->SuitCount = before.SuitCount;
        target->SuitMemberId = before.SuitMemberId;
        target->SuitObject = before.SuitObject;
        target->EightSuitObject = before.EightSuitObject;
    }
};
