#pragma once

#include "Foundation/Resources/TTexture.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// One configuration table. Its index is read when it is first used, and each row when it is first asked for; from then
// on that row stays the same object.
//
// A row that can't be read is reported once. By its identifier there is none, a search by value passes over it, and by
// its index it throws.
class TBins : public TResource {
public:
    qint32 Count();
    Ptr<TDatebaseVO> GetDatebaseByIndex(qint32 index); // none outside
    Ptr<TDatebaseVO> GetDatebaseByIdentifier(quint32 identifier);
    qint32 GetIndexByDateBase(const TDatebaseVO* row) const; // -1: not of this table

    // Search by the rows' ValueByName; a number equals its decimal text. The first rows in the order of the file.
    Ptr<TDatebaseVO> GetDatebaseByValue(QStringView name, const Value& value);
    Ptr<TDatebaseVO> GetDatebaseByValue2(QStringView name1, const Value& value1, QStringView name2,
                                         const Value& value2);
    QList<TDatebaseVO*> GetTwoDatebaseVO(QStringView name, const Value& value); // up to two
    quint32 GetArticleIdByValue(qint32 functionValue);                          // of the item table; 0: none
    QList<TDatebaseVO*> Rows();                                                 // all that can be read

    void Clear();

    // For whoever has read the file: the table lies in it, with its index at that position.
    void Preguicosa(const QByteArray& file, qsizetype index);

private:
    struct TEntry {
        quint32 Identifier = 0, Length = 0;
        qsizetype Position = 0;
        bool Asked = false;
        Ref<TDatebaseVO> Row;
    };
    using TColumn = std::pair<QStringView, Value>;
    QList<TDatebaseVO*> Matching(const QList<TColumn>& columns, qsizetype most);
    void Open();
    std::vector<TEntry> ReadIndex() const;
    TDatebaseVO* Build(qint32 index);
    Ref<TDatebaseVO> ReadRow(const TEntry& entry) const;

    QByteArray FBruto; // the whole file, until all rows are built
    qsizetype FEntrada = 0;
    bool FAberta = false;
    std::vector<TEntry> FEntries;
    QHash<quint32, qint32> FIndexes; // by identifier; the first row counts
    qint32 FFaltam = 0;
};

// For the diagnostics: how many tables have been opened, and how many rows built.
struct TBinsCounters {
    qint32 TabelasAbertas = 0, LinhasMontadas = 0;
};
inline constexpr Single<TBinsCounters> SBinsCounters;
