/*
 * Tests the foundations of the table rows with a small sample row. One Fields method describes the
 * layout, and the stream, the XML reader and the lookup by name all depend on it; Derive then
 * turns text cells into typed values. Further tests pin down how cells convert odd input, how rows
 * find their neighbours, and how lazily built values behave when building fails.
 */
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"

#include "Game.h"

#include <QXmlStreamReader>

namespace {
using testing::ElementsAre;

// A row of table 1 with one field of each kind, including a flag that decides whether more fields
// follow.
struct TSample : TRow<1> {
    qint32 Level = 0;
    QString name;
    bool IsOn = false, IsMore = false;
    double Rate = 0;
    std::array<quint32, 3> Costs{};
    QString Awards;
    // The order of the calls is the order in the file. IsMore has to come before the return, since
    // its value, just read, decides whether the remaining fields are there at all.
    void Fields(FieldVisitor& v) override {
        v("Level", Level)("name", name)("IsOn", Flag(IsOn))("IsMore", IsMore);
        if (!IsMore) return; // the file has no more of this row
        v("Rate", Rounded(Rate));
        // Run numbers the names from 1, so the last of the three is Cost3.
        Run(v, "Cost", Costs)("Awards", Awards);
    }
    // Runs as part of reading, so List is filled without a separate call.
    void Derive() override { List = Cells::List<TFixedAward>(Awards); }
    QList<TFixedAward> List;
};

using TDatebaseVOTest = Game;

TEST_F(TDatebaseVOTest, ReadsWhatItWroteAndDerivesTheRest) {
    TSample row;
    row.Coerce(7);
    row.Level = -1;
    row.IsOn = true;
    row.Costs = {1, 2, 3};
    row.Awards = uR"([{"type":4,"code":"1001","amount":-1},{"amount":2.9}])"_s;
    // Once with the optional fields and once without, to show that reader and writer stop at the
    // same point.
    for (const bool more : {true, false}) {
        row.IsMore = more;
        ByteBuffer file;
        row.WriteDataToStream(file);
        file.SetPosition(0);
        TSample copy;
        // The identifier stands in front of the row and is taken by the caller; ReadDataByStream
        // starts behind it.
        copy.Coerce(file.Read<quint32>());
        copy.ReadDataByStream(file);
        EXPECT_EQ(file.BytesAvailable(), 0);
        EXPECT_EQ(copy.ValueByName(u"Identifier").ToInt(), 7);
        EXPECT_EQ(copy.ValueByName(u"Level").ToInt(), -1);
        EXPECT_TRUE(copy.IsOn);
        // Without the further fields the cost was never written, and the copy keeps its initial 0.
        EXPECT_EQ(copy.ValueByName(u"Cost3").ToInt(), more ? 3 : 0);
        ASSERT_EQ(copy.List.size(), more ? 2 : 0);
        if (!more) continue;
        // Text is accepted as a number, -1 wraps to the largest quint32, 2.9 is cut to 2, and a
        // missing type becomes 0.
        EXPECT_EQ(copy.List[0].Code, 1001u);
        EXPECT_EQ(copy.List[0].Amount, 4294967295u);
        EXPECT_EQ(copy.List[1].Type, 0u);
        EXPECT_EQ(copy.List[1].Amount, 2u);
    }
}

TEST_F(TDatebaseVOTest, ARoundedFloatCountsByItsDecimals) {
    // The stored float decides, not the number as typed: 1.005f is slightly below 1.005 and gives
    // 1.0, 2.675f likewise gives 2.67. 0.125 is exact, and such a half is rounded away from zero
    // on either side.
    for (const auto& [stored, read] :
         {std::pair(0.1f, 0.1), {1.005f, 1.0}, {2.675f, 2.67}, {0.125f, 0.13}, {-0.125f, -0.13}}) {
        ByteBuffer file;
        file.Write<float>(stored);
        file.SetPosition(0);
        double value = 0;
        RoundedReal<2>::Read(file, value);
        EXPECT_EQ(value, read);
    }
}

TEST_F(TDatebaseVOTest, ReadsAnXmlElement) {
    QXmlStreamReader xml(u"<row><id>12</id><level>4294967295</level><Name>no such</Name><name>a&lt;b</name>"
                         "<isOn>2</isOn><isMore>0</isMore><nothing/></row>"_s);
    // Moves to the row element, whose children ReadDataByXml then goes through.
    xml.readNextStartElement();
    TSample row;
    row.ReadDataByXml(xml);
    EXPECT_EQ(row.Identifier(), 12);
    // Elements are named like the fields but with a small first letter. 4294967295 wraps to -1 in
    // the signed field; "Name" and "nothing" match no field and are passed over.
    EXPECT_EQ(row.Level, -1);
    EXPECT_EQ(row.name, u"a<b");
    EXPECT_TRUE(row.IsOn);
    EXPECT_FALSE(row.IsMore);
}

TEST_F(TDatebaseVOTest, FindsOtherRows) {
    TSample last;
    last.Coerce(8);
    EXPECT_FALSE(FindRow<TSample>(8));
    // Stands in for the tables and knows a single row. Before it is set, FindRow finds nothing.
    SRowSource->GetDatebase = [&](quint32 table, quint32 id) { return table == 1 && id == 8 ? &last : nullptr; };
    TSample row;
    row.Coerce(7);
    // The next row is the one with the identifier one higher, here 8.
    EXPECT_EQ(NextRow(row).Get(), &last);
    EXPECT_FALSE(NextRow(last));
    // A missing row may be tested like a pointer, but using it throws instead of reading through
    // null.
    EXPECT_THROW(NextRow(last)->Level, Failure);
}

TEST_F(TDatebaseVOTest, CellsOfAllKinds) {
    // Anything that is no number becomes 0, true becomes 1, and numbers are converted as in the
    // rows above.
    EXPECT_THAT(Cells::List<quint32>(u"[1,2.9,-1,\"7\",true,null,\"x\"]"_s),
                ElementsAre(1, 2, 4294967295u, 7, 1, 0, 0));
    EXPECT_THAT(Cells::List<qint32>(uR"({"army":[101,102]})"_s, u"army"), ElementsAre(101, 102));
    // An empty cell, null and an empty list all mean no entries.
    for (const QString& none : {u""_s, u"null"_s, u"[]"_s}) EXPECT_TRUE(Cells::List(none).isEmpty());
    // An object, a bare number and broken JSON are errors, with or without a key. ListOrEmpty is
    // for callers who would rather get nothing.
    for (const QString& bad : {u"{}"_s, u"5"_s, u"[1"_s}) {
        EXPECT_THROW(Cells::List(bad), Failure) << bad.toStdString();
        EXPECT_THROW(Cells::List(bad, u"army"), Failure) << bad.toStdString();
        EXPECT_TRUE(Cells::ListOrEmpty(bad).isEmpty());
    }
    EXPECT_THROW(Cells::List<TFixedAward>(u"[5]"_s), Failure);
    // Both x and the gap between two separators become 0, so later values keep their position.
    EXPECT_THAT(Cells::Split<qint32>(u"3_x__-4"_s, u'_'), ElementsAre(3, 0, 0, -4));
    // Splitting an empty text still gives one empty entry, not an empty list.
    EXPECT_THAT(Cells::Split(QString(), u','), ElementsAre(u""_s));
    // Bars separate the pairs and underscores their halves. A missing half is 0, and the trailing
    // bar adds a pair of zeros, so both lists have equal length.
    EXPECT_THAT(Cells::Pairs(u"1001_5|1002|"_s), testing::Pair(ElementsAre(1001, 1002, 0), ElementsAre(5, 0, 0)));
}

TEST_F(TDatebaseVOTest, AHalfBuiltValueIsNeverKept) {
    const Lazy<QList<int>> lazy;
    const auto form = [&](bool breaks) {
        return lazy([&] {
            QList<int> half{1};
            if (breaks) throw Failure(u"No such item"_s);
            return half += 2;
        });
    };
    // The first attempt throws after half has its 1. Nothing is stored, so the second builds from
    // scratch, and the third returns the stored list without running the function, which would
    // throw.
    EXPECT_THROW(form(true), Failure);
    EXPECT_THAT(form(false), ElementsAre(1, 2));
    EXPECT_THAT(form(true), ElementsAre(1, 2));
}

TEST_F(TDatebaseVOTest, AMilitaryRankHasItsSalaryAndBonuses) {
    TMilitary rank;
    // Type 0 goes to the silver coins and type 6 to the spirit.
    rank.Salary = uR"({"award":[{"type":0,"amount":500},{"type":6,"amount":20}]})"_s;
    rank.AddOther = uR"({"addOther":[{"type":1,"value":25}]})"_s;
    rank.Derive();
    EXPECT_EQ(rank.RewardSiliverCoin, 500);
    EXPECT_EQ(rank.RewardSpirit, 20);
    ASSERT_EQ(rank.AddOtherArray.size(), 1);
    // The bonus value is kept as text although the cell holds a number.
    EXPECT_EQ(rank.AddOtherArray[0].Value, u"25");
    rank.Salary = uR"({"award":[]})"_s;
    // A salary without entries is refused rather than taken as zero.
    EXPECT_THROW(rank.Derive(), Failure);
}
} // namespace
