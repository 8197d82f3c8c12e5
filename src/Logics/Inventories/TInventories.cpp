/*
 * Finds, counts, deletes and sorts items in lists, finds worn items in slots, and picks a backpack
 * by its index. Searches go by template, which several stacks may share, or by the pair of
 * identifiers.
 */
#include "Logics/Inventories/TBackpacks.h"

namespace {
auto IsTemplate(quint32 identifier) {
    // Captures the identifier by value, as the lambda outlives this call.
    return [identifier](const TInventory& inventory) { return inventory.IDTemplate == identifier; };
}
} // namespace

Ptr<TInventory> TInventories::GetInventoryByTempletID(quint32 identifier) const {
    return First(IsTemplate(identifier));
}

quint32 TInventories::GetAllCountByTempletID(quint32 identifier) const {
    quint32 count = 0;
    // Adds up quantities, not stacks: stacks of 99 and 12 give 111.
    for (const TInventory* inventory : *this)
        if (inventory->IDTemplate == identifier) count += inventory->Quantity;
    return count;
}

void TInventories::DeleteInventoryByTempletID(quint32 identifier) { DeleteFirst(IsTemplate(identifier)); }

void TInventories::Sort() {
    TReferencedList::Sort([](const TInventory& a, const TInventory& b) {
        // SortIndex rises, while the swapped sides make the other two fall: at equal SortIndex,
        // upgrade 9 comes before upgrade 3.
        return std::tie(a.SortIndex, b.UpgradingLevel, b.IDTemplate) <
               std::tie(b.SortIndex, a.UpgradingLevel, a.IDTemplate);
    });
}

void TInventories::SortCopy() {
    TReferencedList::Sort([](const TInventory& a, const TInventory& b) {
        // All three fall: upgrade 5 at level 10 comes before upgrade 3 at level 60.
        return std::tie(a.UpgradingLevel, a.RequirementLevel, a.IDTemplate) >
               std::tie(b.UpgradingLevel, b.RequirementLevel, b.IDTemplate);
    });
}

void TInventories::TimingUpdate() {
    for (TInventory* inventory : *this) inventory->TimingUpdate();
}

Ptr<TInventory> TCollectionInventory::GetInventoryByIdentifier(quint32 identifier0, quint32 identifier1) const {
    for (TInventory* inventory : FInstances)
        if (inventory && inventory->Identifier0() == identifier0 && inventory->Identifier1() == identifier1)
            return inventory;
    return nullptr;
}

TInventories& TBackpacks::GetBackpackByIndex(qint32 index) {
    if (index < 0 || index >= qint32(FBackpacks.size())) throw Failure(u"There is no backpack %1"_s.arg(index));
    return FBackpacks[index];
}
