#include "devserver/TableCells.h"

#include "Resources/Settings.h"

#include <map>

const QList<TCells>& TableRows(const QString& table) {
    static std::map<QString, QList<TCells>> tables;
    if (const auto known = tables.find(table); known != tables.end()) return known->second;
    const QByteArray text =
        Settings::ReadInstalled({u"content/tables/%1.txt"_s.arg(table), u"devserver/tables/%1.txt"_s.arg(table)});
    QList<TCells>& rows = tables[table];
    QStringList columns;
    for (QString line : QString::fromUtf8(text).split(u'\n')) {
        if (line.trimmed().isEmpty() || line.startsWith(u"//")) continue;
        QStringList cells = line.replace(u"\\|"_s, u"\x1"_s).split(u'|');
        for (QString& cell : cells) cell = cell.replace(u'\x1', u'|').trimmed();
        if (columns.isEmpty()) {
            columns = cells;
            continue;
        }
        auto& row = rows.emplace_back();
        for (qsizetype i = 0; i < std::min(columns.size(), cells.size()); ++i) row[columns[i]] = cells[i];
        row[u"Id"_s] = cells[0];
        const QString like = row.value(u"Like"_s); // what the row leaves out is as in that one
        if (like.isEmpty()) continue;
        for (const TCells& each : rows)
            if (each[u"Id"_s] == like)
                for (const auto& [column, cell] : each.asKeyValueRange())
                    if (row[column].isEmpty()) row[column] = cell;
    }
    return rows;
}

const QHash<quint32, TCells>& TableCells(const QString& table) {
    static std::map<QString, QHash<quint32, TCells>> tables;
    if (const auto known = tables.find(table); known != tables.end()) return known->second;
    const QList<TCells>& rows = TableRows(table);
    auto& numbered = tables[table];
    for (const auto& row : rows) numbered[row[u"Id"_s].toUInt()].insert(row);
    return numbered;
}

quint32 Within(const QString& table, quint32 number) {
    quint32 highest = 0;
    for (const auto& [row, cells] : TableCells(table).asKeyValueRange())
        if (row <= number) highest = std::max(highest, row);
    return highest;
}

Value::Items EntriesOf(const QString& cell, QStringView key) {
    constexpr qsizetype most = 20'000;
    static QHash<QString, Value> parsed; // the same cells are read again and again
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
