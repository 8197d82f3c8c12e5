#pragma once

#include "Components/Standard/TUIItemGrid.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"

// What the player is about to sell, beside the bag.
class TProcessorWindowSell : public TUIBaseWindow {
public:
    std::function<void()> OnClose, OnInventoryClick; // one was taken off the list
    std::function<void(const TInventories&)> OnAllSell;

    static double Price(const TInventory& item, quint32 quantity); // in silver
    static double Price(const TInventories& items);

    void Construct(TUIComponent* owner, quint32 module);
    void Perform_UIDispatch(TimelineClip* clip) override;

    void AddInventory(TInventory& item); // once, and only what can be sold
    bool Contains(const TInventory& item) const { return FItems.Contains(&item); }
    void RemoveMissing(); // what the player doesn't have any more
    void Reset();
    void SetSaleBtnStatus(bool enabled);

private:
    void ShowItems();
    void GridOnClick(TInventory& item, TUISlot*);
    void ButtonSellOnClick() { OnAllSell(FItems); }
    void ButtonCloseOnClick() { OnClose(); }

    TInventories FItems;
    Ref<TUIItemGrid> FGrid;
    Ptr<TextField> FPrice;
    TUIButton FButtonSell;
    bool FSaleEnabled = true;
};
