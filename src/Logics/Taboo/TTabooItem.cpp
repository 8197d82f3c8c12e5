/*
 * Presents a bag cell as an appliance. The quantity comes from the cell itself, so it is set even
 * without a config row.
 */
#include "Logics/Taboo/TTabooItem.h"

#include "Logics/DatebaseVO/VO/DungeonRows.h"

void TTabooItem::Construct(TabooDataCell* cell) {
    TAppliance::Construct();
    Cell = cell;
    Quantity = quint32(cell->Count);
    const auto row = cell->ConfigureConfig();
    if (!row) return;
    Name = row->Name;
    Description = row->Description;
    Quality = quint32(row->Quality);
    IDTexture = quint32(row->Icon);
}
