#pragma once

#include "tests/Rows.h"

#include <QFile>
#include <QRegularExpression>

// The rows of a table as the game has them: `AddTable<TBaseHero>(u"BaseHero"_s);`
template <class T> QList<T*> AddTable(const QString& name) {
    QFile file(u"content/tables/%1.txt"_s.arg(name));
    if (!file.open(QIODevice::ReadOnly)) throw Failure(u"There is no %1"_s.arg(file.fileName()));
    QList<T*> rows;
    QStringList columns;
    for (const QString& line : QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts)) {
        if (line.startsWith(u"//")) continue;
        static const QRegularExpression border(u" *(?<!\\\\)\\| *"_s);
        const QStringList cells = line.trimmed().split(border).replaceInStrings(u"\\|"_s, u"|"_s);
        if (columns.isEmpty()) {
            columns = cells;
            continue;
        }
        T* const row = AddRow<T>(cells[0].toUInt());
        FieldsFromCells(columns.mid(1), cells.mid(1), *row);
        row->Derive();
        rows += row;
    }
    return rows;
}
