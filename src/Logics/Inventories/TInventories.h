#pragma once

#include "Foundation/Collections/TCollectionInstance.h"
#include "Foundation/Common/TReferencedList.h"
#include "Logics/Inventories/TInventory.h"

// Items in a row: a backpack, the rewards of a quest, what a screen shows. What isn't there is none, or left alone.
class TInventories : public TReferencedList<TInventory> {
public:
    Ptr<TInventory> GetInventoryByIndex(qint32 index) const { return At(index); }
    Ptr<TInventory> GetInventoryByIdentifier(quint32 identifier0, quint32 identifier1) const {
        return ByIdentifier(identifier0, identifier1);
    }
    Ptr<TInventory> GetInventoryByTempletID(quint32 identifier) const;
    quint32 GetAllCountByTempletID(quint32 identifier) const; // of all stacks together

    void DeleteInventoryByIndex(qint32 index) { DeleteAt(index); }
    void DeleteInventoryByIdentifier(quint32 identifier0, quint32 identifier1) { Delete(identifier0, identifier1); }
    void DeleteInventoryByTempletID(quint32 identifier);

    void Sort();     // by SortIndex, then the highest upgrades
    void SortCopy(); // the highest upgrades first, then the highest level

    void TimingUpdate(); // of each item
};

// Numbered slots, empty or with an item: what a hero wears.
class TCollectionInventory : public TCollectionInstance<TInventory> {
public:
    using TCollectionInstance::TCollectionInstance;
    Ptr<TInventory> GetInventoryByIndex(qint32 slot) const { return FInstances.value(slot).Get(); }
    Ptr<TInventory> GetInventoryByIdentifier(quint32 identifier0, quint32 identifier1) const;
    void SetInventoryByIndex(qint32 slot, TInventory* inventory) { InstanceReplace(slot, inventory); } // may be none
};
