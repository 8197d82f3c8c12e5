#pragma once

#include "Components/Standard/TUISlot.h"
#include "Logics/Inventories/TInventories.h"

// A row of items: rewards, costs, what is in a box. Its slots are the parts "MC_Slot_0", "MC_Slot_1" and so on of a
// clip; those that are not needed are hidden.
class TUIShowItem : public TUIComponent {
public:
    void Construct(TUIComponent* owner, qint32 count, quint32 module);

    std::function<void(TInventory&, TUISlot*)> OnOverlay, OnOut; // set before Perform_UIDispatch

    void Perform_UIDispatch(DisplayContainer* clip);
    void UpdateUI(const TInventories& items); // in order; those beyond the slots are not shown
    TUISlot* SlotByIndex(qint32 index) const { return FSlots.at(index); }

private:
    std::vector<TUISlot*> FSlots;
};
