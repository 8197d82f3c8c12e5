/*
 * Reads a table in steps: Preguicosa only stores the file and the index position, Open parses the
 * index on first use, and Build makes a row from its record when asked. Lookups by index or
 * identifier build one row, while searches by value go through Rows and so build the whole table.
 * A lookup before Preguicosa finds an empty table and leaves it unopened, so a later one can still
 * open it.
 */
#include "Foundation/Resources/TBins.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TBins::Preguicosa(const QByteArray& file, qsizetype index) {
    FBruto = file;
    FEntrada = index;
}

void TBins::Clear() {
    FBruto.clear();
    FEntries.clear();
    FIndexes.clear();
}

void TBins::Open() {
    if (FAberta || FBruto.isEmpty()) return;
    // Set before the index is read, so that a broken index is not tried again at every lookup.
    FAberta = true;
    ++SBinsCounters->TabelasAbertas;
    Guarded("Table " + TUtilityHexadecimal::Format(Identifier()).toLatin1(), [this] { FEntries = ReadIndex(); });
    FIndexes.reserve(qsizetype(FEntries.size()));
    // Backwards, so that the first row with an identifier is written last and wins: identifiers 7,
    // 9, 7 leave 7 at index 0.
    for (size_t i = FEntries.size(); i-- > 0;) FIndexes[FEntries[i].Identifier] = qint32(i);
    FFaltam = qint32(FEntries.size());
    if (FFaltam == 0) FBruto.clear();
}

std::vector<TBins::TEntry> TBins::ReadIndex() const {
    ByteBuffer file(FBruto);
    file.SetPosition(FEntrada);
    const auto index = ReadRecord<TTableIndex>(file);
    std::vector<TEntry> entries;
    entries.reserve(index.Rows.size());
    // Counted from the start of the file, not from the index. With a base of 100 and lengths 20
    // and 30, the records begin at 104 and 124.
    qsizetype position = qsizetype(index.Base) + 4;
    for (const auto& [identifier, length] : index.Rows) {
        if (position + length > FBruto.size()) throw EndOfData();
        entries.push_back({identifier, length, position});
        position += length;
    }
    return entries;
}

// A row that asks for itself while it is being read has none.
TDatebaseVO* TBins::Build(qint32 index) {
    TEntry& entry = FEntries[index];
    // A row that fails counts as asked too: it stays null and is neither read nor reported again.
    if (!std::exchange(entry.Asked, true)) {
        entry.Row = ReadRow(entry);
        if (entry.Row) ++SBinsCounters->LinhasMontadas;
        // Counted down only after ReadRow, which borrows the bytes of FBruto: a row still being
        // read keeps the count above zero, even if it builds others meanwhile.
        if (--FFaltam == 0) FBruto.clear();
    }
    return entry.Row;
}

Ref<TDatebaseVO> TBins::ReadRow(const TEntry& entry) const {
    try {
        ByteBuffer record(QByteArray::fromRawData(FBruto.constData() + entry.Position, entry.Length));
        const Ref<TDatebaseVO> row = SRowClasses->Make(Identifier());
        row->Coerce(record.Read<quint32>());
        row->ReadDataByStream(record);
        return row;
    } catch (...) {
        Report(u"Row %1 of table %2: %3"_s.arg(QString::number(entry.Identifier),
                                               TUtilityHexadecimal::Format(Identifier()), CurrentError()));
        return nullptr;
    }
}

qint32 TBins::Count() {
    Open();
    return qint32(FEntries.size());
}

Ptr<TDatebaseVO> TBins::GetDatebaseByIndex(qint32 index) {
    if (index < 0 || index >= Count()) return nullptr;
    TDatebaseVO* row = Build(index);
    if (!row)
        throw Failure(u"Row %1 of table %2 can't be read"_s.arg(QString::number(FEntries[index].Identifier),
                                                                TUtilityHexadecimal::Format(Identifier())));
    return row;
}

Ptr<TDatebaseVO> TBins::GetDatebaseByIdentifier(quint32 identifier) {
    Open();
    const auto found = FIndexes.constFind(identifier);
    return found == FIndexes.cend() ? nullptr : Build(*found);
}

qint32 TBins::GetIndexByDateBase(const TDatebaseVO* row) const {
    // Rows not built yet are null here, so a null argument has to be ruled out or it would match
    // the first of them.
    const auto found = std::ranges::find_if(FEntries, [row](const TEntry& entry) { return row && entry.Row == row; });
    return found == FEntries.end() ? -1 : qint32(found - FEntries.begin());
}

QList<TDatebaseVO*> TBins::Rows() {
    QList<TDatebaseVO*> rows;
    rows.reserve(Count());
    for (qint32 i = 0; i < Count(); ++i)
        if (TDatebaseVO* row = Build(i)) rows.append(row);
    return rows;
}

QList<TDatebaseVO*> TBins::Matching(const QList<TColumn>& columns, qsizetype most) {
    QList<TDatebaseVO*> found;
    for (TDatebaseVO* row : Rows()) {
        const auto matches = [row](const TColumn& column) {
            return LooselyEqual(row->ValueByName(column.first), column.second);
        };
        if (std::ranges::all_of(columns, matches)) found.append(row);
        if (found.size() == most) break;
    }
    return found;
}

Ptr<TDatebaseVO> TBins::GetDatebaseByValue(QStringView name, const Value& value) {
    return Matching({{name, value}}, 1).value(0);
}

Ptr<TDatebaseVO> TBins::GetDatebaseByValue2(QStringView name1, const Value& value1, QStringView name2,
                                            const Value& value2) {
    return Matching({{name1, value1}, {name2, value2}}, 1).value(0);
}

QList<TDatebaseVO*> TBins::GetTwoDatebaseVO(QStringView name, const Value& value) {
    return Matching({{name, value}}, 2);
}

quint32 TBins::GetArticleIdByValue(qint32 functionValue) {
    const auto article = GetDatebaseByValue(u"FunctionValue", functionValue);
    return article ? quint32(article->Identifier()) : 0;
}
