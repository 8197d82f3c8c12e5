#pragma once

#include "Platform/Value.h"

#include <QHash>

using TCells = QHash<QString, QString>; // of a row, by their columns

// A table of content/tables, or of devserver/tables, as text, by the rows' numbers:
// `TableCells(u"Article"_s)[14100001][u"Name"_s]`.
const QHash<quint32, TCells>& TableCells(const QString& table);
// Its rows in the order of the file, for tables in which several have one number.
const QList<TCells>& TableRows(const QString& table);
quint32 Within(const QString& table, quint32 number); // the highest row up to this one
// The entries of a cell that holds a list, or a record with one under this key.
Value::Items EntriesOf(const QString& cell, QStringView key = {});
Value Config(quint32 key); // of content/tables/ConfigValue.txt
inline quint32 ConfigAt(quint32 key, qsizetype index) { return AtOrLast(Config(key).AsList(), index).ToUInt(); }
