/*
 * Binds a cell to its rows in two tables by one number. Identifier reads the config row alone, so
 * an addition row without it gives 0.
 */
#include "Logics/Taboo/TabooDataCell.h"

#include "Logics/DatebaseVO/VO/DungeonRows.h"

void TabooDataCell::SetValueById(quint32 identifier) {
    if (const auto row = FindRow<TTabooConfig>(identifier)) FConfigureConfig = row;
    if (const auto row = FindRow<TTabooAddition>(identifier)) FConfigureAddition = row;
}

quint32 TabooDataCell::Identifier() const { return FConfigureConfig ? quint32(FConfigureConfig->Identifier()) : 0; }
