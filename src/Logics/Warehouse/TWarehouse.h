/*
 * Adds capacities to what TBackpacks holds; two start from constants and two from 0, and Reset
 * returns to these values for all but CurrentCapacity.
 */
#pragma once

#include "Logics/Inventories/TBackpacks.h"
#include "Resources/Constants/CONST_CHARACTER.h"

// The player's storage.
class TWarehouse : public TBackpacks {
public:
    quint32 BackpackCapacity = CONST_CHARACTER::CAPACITY_Backpack;
    quint32 CurrentCapacity = 0;
    quint32 BackpackExpandCount = 0;
    quint32 BackpackTemporaryCapacity = CONST_CHARACTER::CAPACITY_BackpackTemporary;

    void Reset(); // the current capacity stays
};
