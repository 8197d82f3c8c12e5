/*
 * Reads from the tables how many enemy groups each layer of a stage has and which level it asks,
 * looking in Single first and in BlockPoint if there is no such row.
 */
#pragma once

#include "devserver/TableCells.h"

// A missing or unreadable cell gives 0.
inline quint32 Number(const TCells& row, const QString& column) { return row[column].toUInt(); }

// How many groups of enemies each layer of a stage has.
inline QList<qsizetype> LayersOf(quint32 stage) {
    const auto groups = [](const TCells& row) { return EntriesOf(row[u"Army"_s], u"army").size(); };
    const TCells camp = TableCells(u"Single"_s).value(stage);
    if (camp.isEmpty()) return {groups(TableCells(u"BlockPoint"_s)[stage])};
    QList<qsizetype> layers;
    // Both ends belong to the stage: from 5 to 7 makes three layers.
    for (quint32 layer = Number(camp, u"StartId"_s); layer <= Number(camp, u"EndId"_s); ++layer)
        layers += groups(TableCells(u"SinglePointPath"_s)[layer]);
    return layers;
}

inline quint32 LevelOf(quint32 stage) {
    const TCells camp = TableCells(u"Single"_s).value(stage);
    return Number(camp.isEmpty() ? TableCells(u"BlockPoint"_s)[stage] : camp, u"Level"_s);
}
