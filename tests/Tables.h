/*
 * Reads a table's text file from content/tables, relative to the working directory, and adds each
 * of its rows to the rows of the test.
 */
#pragma once

#include "content/Tables.h"
#include "tests/Rows.h"

#include <QFile>

// The rows of a table as the game has them: `AddTable<TBaseHero>(u"BaseHero"_s);`
template <class T> QList<T*> AddTable(const QString& name) {
    QFile file(u"content/tables/%1.txt"_s.arg(name));
    if (!file.open(QIODevice::ReadOnly)) throw Failure(u"There is no %1"_s.arg(file.fileName()));
    const auto table = ReadTable({file.fileName(), QString::fromUtf8(file.readAll())});
    QList<T*> rows;
    for (const TableRow& each : table.Rows) {
        T* const row = AddRow<T>(each.Id);
        FieldsFromCells(table.Columns, each.Cells, *row);
        // Derived fields are worked out from the cells, so this has to follow FieldsFromCells.
        row->Derive();
        // STestRows owns the rows; the list only points to them.
        rows += row;
    }
    return rows;
}
