#pragma once

#include "Platform/Fields.h"

// How the cells of one row become the record in the file. It follows from the row class's field list, all columns but
// the row's id: `{u"Article"_s, RowForm<TArticle>()}`.
using TRowForm = std::function<void(ByteBuffer& to, const QStringList& columns, const QStringList& cells)>;
template <HasFields T> TRowForm RowForm() {
    return [](ByteBuffer& to, const QStringList& columns, const QStringList& cells) {
        T row;
        FieldsFromCells(columns, cells, row);
        WriteFields(to, row);
    };
}

// By the table's name: of every table that has a row class.
const QHash<QString, TRowForm>& TableForms();

struct TableText {
    QString Name; // FILE, for messages
    QString Text;
};

struct TableRow {
    QString Place; // "FILE:LINE: ", for messages
    quint32 Id = 0;
    QStringList Cells; // without the Id
};
struct TableContent {
    QStringList Columns; // without the Id
    QList<TableRow> Rows;
};
TableContent ReadTable(const TableText& table);

// One table, as the client reads it: index and records. `start` is where it will lie in the file.
QByteArray MakeTable(const TableText& table, const TRowForm& form, quint32 start);
// The database out of the texts `Article.txt`, …: a table without a text is empty.
QByteArray MakeDatabase(const QList<TableText>& texts, const QHash<QString, TRowForm>& forms);
// The second database file, which holds the banned words only, one a line.
QByteArray MakeMaskwords(const QString& text);
