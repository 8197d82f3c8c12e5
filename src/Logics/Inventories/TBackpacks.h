#pragma once

#include "Logics/Inventories/TInventories.h"
#include "Resources/Constants/CONST_COMMON.h"

#include <array>

// Eight lists of items by category, INVENTORIESINDEX_*: those of the character, and those of the warehouse.
class TBackpacks {
public:
    TInventories& Inventories() { return FInventories; } // what was read and isn't sorted into the lists yet
    TInventories& GetBackpackByIndex(qint32 index);      // throws when there is no such list
    auto& Lists() { return FBackpacks; }
    TInventories& Appliances() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Appliances); }
    TInventories& Equipments() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Equipments); }
    TInventories& Materials() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Materials); }
    TInventories& Gems() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Gems); }
    TInventories& Treasures() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Treasures); }
    TInventories& Accessories() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Accessories); }
    TInventories& Medals() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Medals); }
    TInventories& TemporaryInventories() { return GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Temporary); }

private:
    TInventories FInventories;
    std::array<TInventories, CONST_COMMON::CAPACITY_INVENTORIES> FBackpacks;
};
