/*
 * Turns text tables into the binary database. ReadTable splits a text into rows and checks their
 * shape, MakeTable has a form write each row as a record, and WithIndex puts an index of Ids and
 * lengths in front. MakeDatabase and MakeMaskwords let WithDirectory string the tables together
 * behind a directory of their positions. Index and directory are both written twice, first to
 * learn their length and then with the real positions.
 */
#include "content/Tables.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Logics/DatebaseVO/VO/TextRows.h"

#include <QFileInfo>

namespace {
// The cells of `1001 | Shuriken | 5`. \| and \\ stand for the sign itself, \n for a line break.
QStringList Cells(const QString& line) {
    // Begins with one empty cell, so n separators give n + 1 cells: `a|b\|c|` becomes `a`, `b|c`
    // and an empty third one.
    QStringList cells{QString()};
    for (qsizetype i = 0; i < line.size(); ++i) {
        // At the last sign `next` is a null character, so a backslash there matches neither escape
        // and stays as it is.
        const QChar next = i + 1 < line.size() ? line[i + 1] : QChar();
        if (line[i] == u'|') cells += QString();
        else if (line[i] == u'\\' && next == u'n') cells.last() += u'\n', ++i;
        else if (line[i] == u'\\' && (next == u'|' || next == u'\\')) cells.last() += line[++i];
        else cells.last() += line[i];
    }
    // Trims after the escapes are resolved, which also removes a line break written as \n at
    // either end of a cell.
    for (QString& cell : cells) cell = cell.trimmed();
    return cells;
}

// What the game would not tell: in a list that doesn't close it finds nothing.
void CheckCell(const QString& column, const QString& cell) {
    if (cell.contains(QChar::ReplacementCharacter))
        throw Failure(u"%1 has letters that can't be read: save the file as UTF-8"_s.arg(column));
    if (!cell.startsWith(u'[') && !cell.startsWith(u'{')) return;
    try {
        Value::FromJson(cell);
    } catch (const Failure& failure) {
        // The last word of the message is taken as the offset. If it is no number, toInt gives 0
        // and the quoted text is empty.
        const qsizetype place = failure.What().section(u' ', -1).toInt(); // in bytes
        // Cuts the UTF-8 bytes before decoding, because the offset counts bytes and not letters,
        // and shows the last 30 characters before it.
        throw Failure(u"%1: a bracket, comma or quote is wrong at the end of \"%2\""_s.arg(
            column, QString::fromUtf8(cell.toUtf8().first(std::min(place, cell.toUtf8().size()))).right(30)));
    }
}

// What the row leaves out is as in the one that it is like, further up.
void TakeOver(TableRow& row, const QString& like, const QList<TableRow>& above) {
    // Rows in `above` have been through this themselves, so it works in chains: if row 3 is like 2
    // and 2 is like 1, row 3 also gets what 2 took from 1. An empty cell always means "take it
    // over" here.
    if (like.isEmpty()) return;
    const auto known = std::ranges::find(above, like.toUInt(), &TableRow::Id);
    if (known == above.end()) throw Failure(row.Place + u"no row above has the Id %1"_s.arg(like));
    for (qsizetype i = 0; i < row.Cells.size(); ++i)
        if (row.Cells[i].isEmpty()) row.Cells[i] = known->Cells[i];
}

// Places and Bytes grow together. A place holds only Id and length, so a record is found by adding
// up the lengths before it, and the order of both must stay the same.
struct Records {
    QList<TRowPlace> Places;
    QByteArray Bytes;

    void Add(quint32 id, const ByteBuffer& record) {
        Places += {id, quint32(record.Length())};
        Bytes += record.Bytes();
    }
};

QByteArray WithIndex(const Records& records, quint32 start) {
    TTableIndex index{0, records.Places};
    ByteBuffer table;
    WriteFields(table, index); // its length does not depend on where the records begin
    // With `start` 100 and an index of 30 bytes the records begin at 130 and Base is 126.
    index.Base = quint32(start + table.Length() - 4);
    table.Clear();
    WriteFields(table, index);
    return table.Bytes() + records.Bytes;
}

// Calls `make` in the order of `ids`, since a table's position is known only when all tables
// before it are made.
QByteArray WithDirectory(const QList<quint32>& ids, const std::function<QByteArray(int table, quint32 start)>& make) {
    TTableDirectory directory;
    for (const quint32 id : ids) directory.Tables += {id, 0};
    ByteBuffer head;
    WriteFields(head, directory); // its length does not depend on the positions
    QByteArray body;
    for (int i = 0; i < ids.size(); ++i) {
        // With a head of 20 bytes and a first table of 50 the positions are 20 and 70.
        directory.Tables[i].Position = quint32(head.Length() + body.size());
        body += make(i, directory.Tables[i].Position);
    }
    head.Clear();
    WriteFields(head, directory);
    return head.Bytes() + body;
}
} // namespace

TableContent ReadTable(const TableText& table) {
    const bool doubles = table.Name.endsWith(u"DafubenAward.txt"); // an award for each of its chapters
    TableContent read;
    QHash<quint32, int> lines;
    bool begun = false;
    int number = 0;
    qsizetype like = -1; // the column
    for (const QString& line : table.Text.split(u'\n')) {
        // Counts blank lines and comments as well, so that messages name the line as an editor
        // shows it.
        ++number;
        if (line.trimmed().isEmpty() || line.startsWith(u"//")) continue;
        TableRow row{u"%1:%2: "_s.arg(table.Name).arg(number), 0, Cells(line)};
        const QString first = row.Cells.takeFirst();
        // The first line that is neither blank nor a comment is the header; it fixes the columns
        // for all rows after it.
        if (!std::exchange(begun, true)) {
            if (first != u"Id") throw Failure(row.Place + u"the first column is the Id"_s);
            read.Columns = row.Cells;
            like = read.Columns.indexOf(u"Like"_s);
            continue;
        }
        bool isNumber = false;
        // Keeps the low 32 bits of a signed number, so an Id of -1 becomes 4294967295.
        row.Id = quint32(first.toLongLong(&isNumber));
        if (!isNumber) throw Failure(row.Place + u"the row needs an Id"_s);
        if (row.Cells.size() != read.Columns.size())
            throw Failure(row.Place +
                          u"%1 cells for %2 columns"_s.arg(row.Cells.size() + 1).arg(read.Columns.size() + 1));
        // Must come after the cell count was compared, since TakeOver reads both rows by the same
        // index.
        if (like >= 0) TakeOver(row, row.Cells[like], read.Rows);
        // The exchange notes this line and returns the earlier one with the same Id. Lines count
        // from 1, so the 0 of a new key means that there was none.
        if (const int before = std::exchange(lines[row.Id], number); before && !doubles)
            throw Failure(row.Place + u"line %1 has the Id %2 already"_s.arg(before).arg(first));
        read.Rows += row;
    }
    if (like < 0) return read;
    // Like is needed while rows are read and goes only now, from columns and cells alike, so that
    // no form gets to see it.
    read.Columns.removeAt(like);
    for (TableRow& row : read.Rows) row.Cells.removeAt(like);
    return read;
}

QByteArray MakeTable(const TableText& table, const TRowForm& form, quint32 start) {
    Records records;
    const TableContent read = ReadTable(table);
    for (const TableRow& row : read.Rows) {
        ByteBuffer record;
        // Forms leave out the Id, so it is written here, and the length in the index includes it.
        record.Write<quint32>(row.Id);
        try {
            for (qsizetype i = 0; i < row.Cells.size(); ++i) CheckCell(read.Columns[i], row.Cells[i]);
            form(record, read.Columns, row.Cells);
        } catch (const Failure& failure) {
            throw Failure(row.Place + failure.What());
        }
        records.Add(row.Id, record);
    }
    return WithIndex(records, start);
}

QByteArray MakeDatabase(const QList<TableText>& texts, const QHash<QString, TRowForm>& forms) {
    QHash<QString, const TableText*> byName;
    // Keyed by the file name without folder and last ending: `tables/Article.txt` gives `Article`.
    // The pointers lead into `texts`, which must stay as it is until the end.
    for (const TableText& text : texts) byName.insert(QFileInfo(text.Name).completeBaseName(), &text);
    QList<quint32> ids;
    QStringList names;
    for (const auto& table : CONST_DATEBASEVO::RESOURCESID_DATEBASE) {
        ids += table.Identifier;
        names += table.Name;
    }
    for (const TableText& text : texts) {
        const QString name = QFileInfo(text.Name).completeBaseName();
        if (!names.contains(name)) throw Failure(u"%1: there is no such table"_s.arg(text.Name));
        if (!forms.contains(name)) throw Failure(u"%1: its rows have no field list yet"_s.arg(text.Name));
    }
    // `ids` and `names` were filled in the same loop, so `table` finds the name that belongs to
    // the directory's entry.
    return WithDirectory(ids, [&](int table, quint32 start) {
        const TableText* text = byName.value(names[table]);
        return text ? MakeTable(*text, forms[names[table]], start) : WithIndex({}, start);
    });
}

QByteArray MakeMaskwords(const QString& text) {
    Records records;
    for (const QString& line : text.split(u'\n')) {
        const QString word = line.trimmed();
        if (word.isEmpty()) continue;
        TMaskword row;
        // Numbers the words by those already kept, so the first is 1 and blank lines leave no gap.
        row.Coerce(quint32(records.Places.size() + 1));
        row.Name = word;
        ByteBuffer record;
        row.WriteDataToStream(record);
        records.Add(quint32(row.Identifier()), record);
    }
    return WithDirectory({CONST_DATEBASEVO::RESOURCEID_Maskword},
                         [&](int, quint32 start) { return WithIndex(records, start); });
}
