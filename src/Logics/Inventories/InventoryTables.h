#pragma once

#include "Logics/Inventories/TEquipment.h"

// What the tables say about items.
namespace InventoryTables {
quint32 CategoryOf(quint32 identifierTemplate); // 0: unknown
// Fills the item by its template. One that is unknown is reported and left as it is.
void Fill(TInventory& inventory);
void Fill(TEquipmentAppendAttribute& attribute); // by its identifier
} // namespace InventoryTables
