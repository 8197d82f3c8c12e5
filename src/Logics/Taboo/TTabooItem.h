#pragma once

#include "Logics/Inventories/TAppliance.h"
#include "Logics/Taboo/TabooDataCell.h"

// A forbidden skill in the place of an item, for slots: `FSlot->SetContext(Create<TTabooItem>(cell));`. Who hears of
// the pointer over it finds the skill in Cell.
class TTabooItem : public TAppliance {
public:
    void Construct(TabooDataCell* cell);

    Ref<TabooDataCell> Cell;
};
