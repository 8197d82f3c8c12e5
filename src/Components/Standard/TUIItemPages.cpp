/*
 * Cuts the present page out of the stored items and hands it to the row on each page change.
 */
#include "Components/Standard/TUIItemPages.h"

void TUIItemPages::Construct(TUIComponent* owner, Ref<TUIShowItem> row, qint32 slots, const TInventories& items) {
    TUIPage::Construct(owner);
    FRow = std::move(row);
    FItems = items;
    SetPageSize(slots);
    SetTotalQuantity(items.Count());
    OnChangePage = [this](qint32) { Show(); };
    Show();
}

void TUIItemPages::Show() {
    TInventories page;
    // Last() itself is left out: from 4 to 6 the items 4 and 5 are shown.
    for (qint32 i = First(); i < Last(); ++i) page.Add(FItems.At(i).Get());
    FRow->UpdateUI(page);
}
