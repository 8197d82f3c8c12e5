#pragma once

#include "Components/Standard/TUIItemGrid.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Windows/TUIBaseWindow.h"
#include "Utilities/TCountdown.h"

struct TOnlineExtendPacket;

// The bag: all that the player has, by kind, with what one can do with the chosen item.
class TProcessorWindowUserAssets : public TUIBaseWindow {
public:
    std::function<void()> OnClose, OnButtonSell;
    std::function<void(TInventory&)> OnUseInventory, OnSellInventory;
    std::function<void(TInventory&)> OnStore;                 // out of the temporary bag
    std::function<void(TInventory&, quint32 feature)> OnWork; // TYPE_Additional_*: a window that works on it
    std::function<void()> OnMerge, OnExtend;
    std::function<void(TInventory&)> OnInventoryReveal;       // shows it in the chat
    std::function<bool(TInventory&)> OnSellInventoryToList;   // true: it doesn't go to the selection
    std::function<bool(const TInventory&)> OnQueryInSellList; // shines

    void Construct(TUIComponent* owner, quint32 module);
    void Perform_UIDispatch(TimelineClip* clip) override;
    void LogicsPerform() override; // the time that is left

    void Reset(); // as it opens
    void SetBtnLock(bool unlocked);
    void UserUpdateInventories();
    void UpdateSelectBox() { FGrid->UpdateUI(); }
    void HiddenCorners(bool shown) { FCorners->SetVisible(shown); }
    qint32 GetBackpackMiddleCount() const; // places that are free

    void SetTimeAndBegin(const TOnlineExtendPacket& packet);

private:
    void TabOnSwitch(qint32) { Reset(); }
    void GridOnClick(TInventory& item, TUISlot*);
    void UpdateSelected();
    bool IsTemporary() const;
    void ButtonUseOnClick() { OnUseInventory(*FSlot->Context()); }
    void ButtonWorkOnClick();
    void ButtonStoreOnClick() { OnStore(*FSlot->Context()); }
    void ButtonSellOnClick() { OnSellInventory(*FSlot->Context()); }
    void ButtonRevealOnClick() { OnInventoryReveal(*FSlot->Context()); }
    void ButtonMergeOnClick() { OnMerge(); }
    void ButtonExtendOnClick() { OnExtend(); }
    void ButtonSellListOnClick() { OnButtonSell(); }
    void ButtonCloseOnClick() { OnClose(); }

    Ref<TUITab> FTab;
    Ref<TUIItemGrid> FGrid;
    Ref<TUISlot> FSlot; // the chosen item
    Ptr<TimelineClip> FCorners;
    Ptr<TextField> FName, FDesc, FPlaces, FNextPlace;
    TUIButton FButtonUse, FButtonWork, FButtonStore, FButtonSell, FButtonReveal, FButtonExtend;
    TCountdown FNextPlaceTime;
    bool FExtendKnown = false, FLocked = false; // a request is out
};
