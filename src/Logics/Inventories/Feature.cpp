/*
 * Adds two features, made by Fills from the logics core's PoolInventory and Warehouse.
 */
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Warehouse/TWarehouse.h"

void FeatureInventories(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolInventory));
    features.Add(Fills(&TLogicsCore::Warehouse));
}
