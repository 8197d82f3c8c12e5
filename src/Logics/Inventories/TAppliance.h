#pragma once

#include "Logics/Inventories/TInventory.h"

// Goods that are used, stacked or consumed: ordinary ones, gems and materials.
class TAppliance : public TInventory {
public:
    bool Usable = false, Stackable = false;
    quint32 StackableQuantityMax = 0;

    void Reset() override {
        TInventory::Reset();
        Usable = Stackable = false;
        StackableQuantityMax = 0;
    }
};
