/*
 * Builds a table file in memory and checks how TBins finds and decodes its rows. Add encodes a row
 * and notes its length in Index, File joins directory, index and records, and Table or Tables runs
 * the reader over the bytes. A test damages a file by changing Index between Add and File, or by
 * cutting the bytes. SBinsCounters shows how much has been decoded so far.
 */
#include "Foundation/Resources/TBins.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Resources/TResourceUnstreamizerBin.h"
#include "Fuzz.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"

using namespace CONST_DATEBASEVO;

namespace {
struct TBinsTest : Game {
    // The bytes after a row's last column are for newer clients.
    void Add(quint32 identifier, qint32 credit, const QString& salary, const QByteArray& more = {}) {
        TMilitary row;
        row.Coerce(identifier);
        row.NeedCredit = credit;
        row.Salary = salary;
        ByteBuffer record;
        row.WriteDataToStream(record);
        // The extra bytes are part of the length in the index, so the next row is found behind
        // them.
        record.WriteBytes(more);
        Index.Rows.append({identifier, quint32(record.Length())});
        Records += record.Bytes();
    }
    QByteArray File() {
        // Depends on the number of rows, so it is worked out here, after the last Add: three rows
        // give 20 + 8 + 24 - 4 = 48.
        Index.Base = quint32(Start + 8 + 8 * Index.Rows.size() - 4);
        ByteBuffer file;
        WriteFields(file, Directory);
        WriteFields(file, Index);
        return file.Bytes() + Records;
    }
    static QList<Ref<TBins>> Tables(const QByteArray& file) {
        QList<Ref<TBins>> tables;
        TResourceUnstreamizerBin reader;
        reader.OnResourceUnstreamized = [&](TResourceUnstreamizer*, TResource* resource) {
            tables.append(static_cast<TBins*>(resource));
        };
        ByteBuffer stream(file);
        reader.Unstreamize(stream, *Create<TResource>());
        return tables;
    }
    static Ref<TBins> Table(const QByteArray& file) {
        const auto tables = Tables(file);
        EXPECT_EQ(tables.size(), 1);
        // value gives a null Ref when there is no table, where an index would be out of range.
        return tables.value(0);
    }
    // A missing row counts as 0, so a comparison fails and the test doesn't crash.
    static quint32 IdOf(Ptr<TDatebaseVO> row) { return row ? quint32(row->Identifier()) : 0; }

    static constexpr qsizetype Start = 20;                                                      // behind the directory
    const TTableDirectory Directory{{{RESOURCEID_Base + 47, 0}, {RESOURCEID_Military, Start}}}; // one is no table
    const QString Good = uR"({"award":[{"amount":1},{"amount":2}]})"_s;
    TTableIndex Index;
    QByteArray Records;
};

TEST_F(TBinsTest, BuildsARowWhenItIsAskedForAndKeepsIt) {
    Add(7, 10, Good, "later columns");
    Add(3, 20, Good);
    Add(7, 30, Good);
    const auto table = Table(File());
    const auto& counters = *SBinsCounters;
    // Reading the file doesn't open the table yet. Count does, but it needs only the index and
    // builds no row.
    EXPECT_EQ(counters.TabelasAbertas, 0);
    EXPECT_EQ(table->Count(), 3);
    EXPECT_EQ(counters.TabelasAbertas, 1);
    EXPECT_EQ(counters.LinhasMontadas, 0);

    const Ptr<TDatebaseVO> row = table->GetDatebaseByIdentifier(3);
    EXPECT_EQ(row->ValueByName(u"NeedCredit"), 20);
    EXPECT_EQ(table->GetDatebaseByIndex(1), row);
    EXPECT_EQ(table->GetDatebaseByIdentifier(3), row);
    EXPECT_EQ(table->GetIndexByDateBase(row), 1);
    // The row was asked for by identifier and by index and then searched for, yet it was built
    // once, and both ways give the same object.
    EXPECT_EQ(counters.LinhasMontadas, 1);
    EXPECT_EQ(table->GetDatebaseByIdentifier(7)->ValueByName(u"NeedCredit"), 10); // the first of two
    // The second row with identifier 7 can be reached by its index, while the identifier finds the
    // one with credit 10.
    EXPECT_EQ(table->GetDatebaseByIndex(2)->ValueByName(u"NeedCredit"), 30);

    EXPECT_FALSE(table->GetDatebaseByIdentifier(8));
    EXPECT_FALSE(table->GetDatebaseByIndex(3));
    EXPECT_FALSE(table->GetDatebaseByIndex(-1));
    EXPECT_EQ(table->GetIndexByDateBase(nullptr), -1);
    table->Clear();
    EXPECT_EQ(table->Count(), 0);
    EXPECT_FALSE(table->GetDatebaseByIdentifier(3));
}

TEST_F(TBinsTest, FindsTheFirstRowsWithAValue) {
    // The credits are 1, 0, 1, 0, 1, so rows 2 and 4 have 0 and the others have 1.
    for (quint32 id = 1; id <= 5; ++id) Add(id, id % 2, Good);
    const auto table = Table(File());
    EXPECT_EQ(IdOf(table->GetDatebaseByValue(u"NeedCredit", u"0"_s)), 2u); // a number equals its text
    // The match was the second row, but a search by value has built all five.
    EXPECT_EQ(SBinsCounters->LinhasMontadas, 5);
    EXPECT_EQ(IdOf(table->GetDatebaseByValue2(u"NeedCredit", 1, u"Identifier", 5)), 5u);
    const auto two = table->GetTwoDatebaseVO(u"NeedCredit", 1);
    ASSERT_EQ(two.size(), 2);
    EXPECT_EQ(IdOf(two[1]), 3u);
    EXPECT_FALSE(table->GetDatebaseByValue(u"NeedCredit", 9));
    EXPECT_FALSE(table->GetDatebaseByValue(u"NoSuchColumn", 1));
    EXPECT_EQ(table->GetArticleIdByValue(1), 0u);
}

TEST_F(TBinsTest, ABrokenRowIsReportedOnceAndTheOthersAreThere) {
    Add(1, 1, u"[broken"_s);
    Add(2, 1, Good);
    Add(3, 1, Good);
    // Only the last row is shortened, so the rows before it stay whole.
    Index.Rows[2].Length -= 4; // ends in its last column
    const auto table = Table(File());
    ExpectError(u"Row 1 of table 01000016: TMilitary 1: "_s);
    ExpectError(u"Row 3 of table 01000016: End of data"_s);
    // The second round must give the same answers from what the table has remembered; each error
    // is expected once for both.
    for (int round = 0; round < 2; ++round) {
        EXPECT_FALSE(table->GetDatebaseByIdentifier(1));
        // By index a broken row throws, while by identifier it is simply not found. Searches and
        // Rows pass over it, but Count still includes it.
        EXPECT_THROW(table->GetDatebaseByIndex(0), Failure);
        EXPECT_EQ(IdOf(table->GetDatebaseByValue(u"NeedCredit", 1)), 2u);
        EXPECT_EQ(table->Rows().size(), 1);
    }
    EXPECT_EQ(table->Count(), 3);
}

TEST_F(TBinsTest, ATableWithABrokenIndexIsEmpty) {
    Add(1, 1, Good);
    const QByteArray good = File();
    Index.Rows[0].Length += 1;
    // Cut right behind the directory, the file has no index at all and the reader itself throws. A
    // damaged index, as below, is only reported and leaves an empty table.
    EXPECT_THROW(Table(good.first(Start)), EndOfData);
    // The first file claims one byte more than its records have, and the second ends ten bytes
    // into the index.
    for (const QByteArray& file : {File(), good.first(Start + 10)}) {
        const auto table = Table(file);
        ExpectError(u"Table 01000016: End of data"_s);
        EXPECT_EQ(table->Count(), 0);
        EXPECT_FALSE(table->GetDatebaseByIdentifier(1));
    }
}

TEST_F(TBinsTest, SurvivesDamagedFiles) {
    for (quint32 id = 1; id <= 5; ++id) Add(id, 1, Good);
    // Damaged files may report any number of errors, so reports are dropped meanwhile and the old
    // reporter is put back afterwards.
    const TReporter reporter = SetReporter([](const QString&) {});
    Fuzz(File(), 5000, [](const QByteArray& file) {
        // Rows makes the table decode its rows, which it would otherwise put off. No result is
        // compared; reading just has to come to an end.
        for (const auto& table : Tables(file)) table->Rows(); // its directory may name a table twice
    });
    SetReporter(reporter);
}
} // namespace
