/*
 * Puts the storage back to its defaults by assigning a new object, carrying one number across.
 */
#include "Logics/Warehouse/TWarehouse.h"

void TWarehouse::Reset() {
    const quint32 current = CurrentCapacity;
    *this = {};
    CurrentCapacity = current;
}
