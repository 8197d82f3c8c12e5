#pragma once

#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"

// Turns the pages of a row of items that has fewer slots than there are items.
class TUIItemPages : public TUIPage {
public:
    void Construct(TUIComponent* owner, Ref<TUIShowItem> row, qint32 slots, const TInventories& items);

private:
    void Show();

    Ref<TUIShowItem> FRow;
    TInventories FItems;
};
