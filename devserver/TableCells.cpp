/*
 * Reads each text table once, keeps it for the life of the process and hands out its cells as
 * strings. TableRows holds the rows in file order; TableCells builds its index from them, and
 * Within and Config look into that. Cells that hold JSON are parsed by EntriesOf and Config, which
 * keep the results as well.
 */
#include "devserver/TableCells.h"

#include "Resources/Settings.h"
#include "content/Tables.h"

#include <map>

const QList<TCells>& TableRows(const QString& table) {
    static std::map<QString, QList<TCells>> tables;
    if (const auto known = tables.find(table); known != tables.end()) return known->second;
    const QByteArray text =
        Settings::ReadInstalled({u"content/tables/%1.txt"_s.arg(table), u"devserver/tables/%1.txt"_s.arg(table)});
    const TableContent read = ReadTable({table + u".txt"_s, QString::fromUtf8(text)});
    // The entry is made only after reading and parsing, so a table whose reading throws is tried
    // again next time.
    QList<TCells>& rows = tables[table];
    for (const TableRow& row : read.Rows) {
        TCells& cells = rows.emplace_back(TCells{{u"Id"_s, QString::number(row.Id)}});
        for (qsizetype i = 0; i < row.Cells.size(); ++i) cells[read.Columns[i]] = row.Cells[i];
    }
    return rows;
}

const QHash<quint32, TCells>& TableCells(const QString& table) {
    static std::map<QString, QHash<quint32, TCells>> tables;
    if (const auto known = tables.find(table); known != tables.end()) return known->second;
    const QList<TCells>& rows = TableRows(table);
    auto& numbered = tables[table];
    // Rows with the same number are merged: a later one overwrites the columns that both have.
    for (const auto& row : rows) numbered[row[u"Id"_s].toUInt()].insert(row);
    return numbered;
}

// 0 if no row is low enough; with rows 1, 10 and 20, number 15 gives 10.
quint32 Within(const QString& table, quint32 number) {
    quint32 highest = 0;
    for (const auto& [row, cells] : TableCells(table).asKeyValueRange())
        if (row <= number) highest = std::max(highest, row);
    return highest;
}

Value::Items EntriesOf(const QString& cell, QStringView key) {
    constexpr qsizetype most = 20'000;
    static QHash<QString, Value> parsed; // the same cells are read again and again
    // Emptied before the lookup, so that `known` can't point into what was dropped.
    if (parsed.size() > most) parsed.clear();
    auto known = parsed.find(cell);
    if (known == parsed.end()) known = parsed.insert(cell, Value::FromJsonOrNone(cell));
    const Value& value = *known;
    return key.isEmpty() ? value.AsList() : value[key].AsList();
}

Value Config(quint32 key) {
    static QHash<quint32, Value> values;
    auto known = values.find(key);
    if (known == values.end())
        known = values.insert(key, Value::FromJsonOrNone(TableCells(u"ConfigValue"_s)[key][u"Value"_s]));
    return *known;
}
