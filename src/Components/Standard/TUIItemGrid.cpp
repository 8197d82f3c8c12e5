/*
 * Shows one page of an inventory in the slots found in a clip. Construct makes the pager,
 * Perform_UIDispatch the slots, and UpdateUI deals out the items from the page's first index on.
 * Turning the page runs the same UpdateUI over the stored items.
 */
#include "Components/Standard/TUIItemGrid.h"

#include "Utilities/Skin.h"
#include "Utilities/TGameUtil.h"

void TUIItemGrid::Construct(TUIComponent* owner, quint32 module) {
    TUIComponent::Construct(owner);
    FModule = module;
    FPage = Create<TUIPage>(this);
    FPage->OnChangePage = Bind<&TUIItemGrid::PageOnChange>(this);
}

void TUIItemGrid::Perform_UIDispatch(DisplayContainer* clip) {
    const Skin skin(clip, this);
    // The next name comes from the number of slots made so far, so the push at the end of the loop
    // is what moves it on.
    for (QString name = u"MC_Slot_0"_s; skin.Has(name); name = u"MC_Slot_%1"_s.arg(FSlots.size())) {
        const auto slot = Create<TUISlot>(this, FModule);
        // Each slot gets the callbacks as they are now; setting the grid's own later does not
        // change the slots.
        slot->OnOverlay = OnOverlay;
        slot->OnOut = OnOut;
        slot->OnClick = OnClick;
        slot->OnQuerySubscript = OnQuerySubscript;
        slot->OnQueryEuqipLevel = TUISlot::EuqipLevel;
        slot->SetResource(skin.Clip(name));
        FSlots.push_back(slot);
    }
    FPage->SetButtons(skin.Button(u"MC_Page/MC_PageLeft"_s), skin.Button(u"MC_Page/MC_PageRight"_s));
    FPage->SetLabelPage(skin.Text(u"MC_Page/TF_Page"_s));
    FPage->SetPageSize(qint32(FSlots.size()));
}

void TUIItemGrid::UpdateUI(const TInventories& items) {
    FItems = items;
    // Before UpdateUI, which starts from the page's first index.
    FPage->SetTotalQuantity(items.Count());
    UpdateUI();
}

void TUIItemGrid::UpdateUI() {
    qint32 i = FPage->First();
    for (TUISlot* slot : FSlots) {
        const auto item = FItems.GetInventoryByIndex(i++);
        slot->SetContext(item);
        // Starts empty for each slot, so the looks of the item before go away. An item both marked
        // and spent gets gold and then grey.
        FilterList looks;
        if (item && OnQueryMarked && OnQueryMarked(*item)) looks += TGameUtil::GetFilter(TGameUtil::GoldFilters);
        if (item && OnQuerySpent && OnQuerySpent(*item)) looks += TGameUtil::GetFilter(TGameUtil::GaryColorFilters);
        slot->Resource()->SetFilters(looks);
    }
}
