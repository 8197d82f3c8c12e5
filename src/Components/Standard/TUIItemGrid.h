#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUISlot.h"
#include "Logics/Inventories/TInventories.h"

// Pages of items, in the slots "MC_Slot_0", "MC_Slot_1" and so on of a clip. Its "MC_Page" turns them.
class TUIItemGrid : public TUIComponent {
public:
    void Construct(TUIComponent* owner, quint32 module);

    std::function<void(TInventory&, TUISlot*)> OnOverlay, OnOut, OnClick; // set before Perform_UIDispatch
    std::function<bool(const TInventory&)> OnQueryMarked;                 // the chosen ones shine
    std::function<bool(const TInventory&)> OnQuerySpent;                  // none is left of them: they are grey
    std::function<QString(const TInventory&)> OnQuerySubscript;           // in place of the number of goods

    void Perform_UIDispatch(DisplayContainer* clip);
    void UpdateUI(const TInventories& items); // stays on its page
    void UpdateUI();                          // the marks
    void Reset() { FPage->Reset(); }          // to the first page

private:
    void PageOnChange(qint32) { UpdateUI(); }

    quint32 FModule = 0;
    std::vector<TUISlot*> FSlots;
    Ref<TUIPage> FPage;
    TInventories FItems;
};
