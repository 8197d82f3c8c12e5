/*
 * Checks that records survive each form they can be written in: bytes, JSON, cells of text and
 * single fields by name. A record lists its fields once, in its Fields template, and the readers
 * and writers all walk that list. Its order is therefore the order on the wire, and data that ends
 * early must end in an exception.
 */
#include "Platform/Fields.h"

#include <gmock/gmock.h>

namespace {
struct TReward {
    qint16 Type = 0;
    quint32 Id = 0;
    bool operator==(const TReward&) const = default;
    template <class V> void Fields(V& v) { v("Type", Type)("Id", Id); }
};

struct TMail {
    quint32 Id = 0;
    QString Title;
    bool Read = false;
    double Rate = 0;
    QString Sender;
    QList<TReward> Rewards;
    QList<quint8> Flags;
    bool operator==(const TMail&) const = default;
    template <class V> void Fields(V& v) {
        v("Id", Id)("Title", Title)("Read", Read)("Rate", Rate)("Sender", As<FixedText<6>>(Sender))("Rewards", Rewards);
        v("Flags", As<Counted<quint8>>(Flags));
    }
};

// Picked to be awkward: an id beyond the signed 32 bits, a negative type, and a title with a
// comma, brackets and accents.
const TMail Mail{4'000'000'000u, u"Olá, [você]"_s, true, 1.25, u"Ninja"_s, {{-1, 7}, {3, 9}}, {1, 2, 3}};

TEST(Fields, ReadsBackWhatItWroteInAllForms) {
    ByteBuffer wire;
    WriteFields(wire, Mail);
    wire.SetPosition(0);
    EXPECT_EQ(ReadRecord<TMail>(wire), Mail);
    EXPECT_EQ(wire.BytesAvailable(), 0);

    TMail json;
    FieldsFromValue(Value::FromJson(FieldsToValue(Mail).ToJson()), json);
    EXPECT_EQ(json, Mail);

    TMail other = Mail;
    other.Read = false;
    // A text that looks like JSON must come back letter for letter; read as a value, its 2.50
    // could turn into 2.5.
    other.Title = uR"({"a":[1, 2.50]})"_s;
    for (const TMail& mail : {Mail, other}) {
        TMail cells;
        FieldsFromCells(FieldNames(mail), FieldsToCells(mail), cells);
        EXPECT_EQ(cells, mail);
    }

    TMail named;
    for (const QString& name : FieldNames(Mail)) EXPECT_TRUE(SetFieldByName(named, name, FieldByName(Mail, name)));
    EXPECT_EQ(named, Mail);
    EXPECT_FALSE(SetFieldByName(named, u"Nothing", 1));
    EXPECT_TRUE(FieldByName(Mail, u"Nothing").IsNone());
}

TEST(Fields, CutOffAtAnyLengthIsTheEndOfData) {
    ByteBuffer whole;
    WriteFields(whole, Mail);
    // Each shorter length is tried, so the cut falls inside every kind of field.
    for (qsizetype length = 0; length < whole.Length(); ++length) {
        ByteBuffer cut(whole.Bytes().left(length));
        EXPECT_THROW(ReadRecord<TMail>(cut), EndOfData) << length;
    }
}

TEST(Fields, ACountBeyondTheDataKeepsWhatWasRead) {
    ByteBuffer wire;
    for (const quint16 value : {5, 6}) wire.Write<quint16>(value);
    QList<quint16> list{9};
    wire.SetPosition(0);
    // Two billion are announced and two are there: the 9 from before is gone, 5 and 6 stay, and
    // then the data ends.
    EXPECT_THROW(ReadList(wire, 2'000'000'000, list), EndOfData);
    EXPECT_THAT(list, testing::ElementsAre(5, 6));
    // A negative count reads nothing and empties the list.
    ReadList(wire, -4, list);
    EXPECT_TRUE(list.isEmpty());
}
} // namespace
