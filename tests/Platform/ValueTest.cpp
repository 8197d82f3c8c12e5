/*
 * Checks the dynamic value type and the number helpers by plain calls, with nothing shared between
 * the tests. JSON goes through a parse and back, copies are changed apart, and a table of values
 * runs through the conversions to numbers, truth and text. The last test compares the texts and
 * whole numbers that Numbers makes.
 */
#include "Platform/Value.h"

#include "Platform/Errors.h"
#include "Platform/Numbers.h"

#include <gmock/gmock.h>

#include <cmath>

namespace {
TEST(Value, JsonKeepsTheOrderOfKeysAndWholeNumbers) {
    const QByteArray json = R"({"z":9007199254740993,"a":[1,-2.5,null,true,"á\"\n"],"m":{"b":1,"a":{}}})";
    EXPECT_EQ(Value::FromJson(json).ToJson(), json);
    // 2^53 + 1 has no exact double and would end in 2 instead of 3, so whole numbers mustn't pass
    // through one.
    EXPECT_EQ(Value::FromJson(json)[u"z"].ToWhole(), 9007199254740993);

    QByteArray many = "{";
    // Falling names, k99 to k1, tell the order of insertion from a sorted one.
    for (int i = 99; i > 0; --i)
        many += "\"k" + QByteArray::number(i) + "\":" + QByteArray::number(i) + (i > 1 ? "," : "}");
    Value record = Value::FromJson(many);
    EXPECT_EQ(record.ToJson(), many);
    record.Remove(u"k50");
    EXPECT_FALSE(record.Has(u"k50"));
    EXPECT_EQ(record[u"k7"].ToInt(), 7);
    // A repeated key keeps its first place and takes its last value.
    EXPECT_EQ(Value::FromJson(QByteArray(R"({"a":1,"b":2,"a":3})")).ToJson(), R"({"a":3,"b":2})");

    EXPECT_THROW(Value::FromJson(QByteArray("{\"a\":")), Failure);
    // So many open brackets must end in a Failure, not in an exhausted stack.
    EXPECT_THROW(Value::FromJson(QByteArray(100'000, '[')), Failure);
    EXPECT_TRUE(Value::FromJsonOrNone(u"x"_s).IsNone());
}

TEST(Value, CopiesAreIndependentAndAbsenceIsNone) {
    Value a = Value::FromJson(QByteArray("{\"list\":[1,2]}"));
    const Value b = a;
    a.Set(u"list"_s, 5);
    EXPECT_EQ(b[u"list"].Count(), 2);
    EXPECT_TRUE(b[u"no"][3][u"way"].IsNone());
    EXPECT_TRUE(b[u"list"][-1].IsNone());
}

TEST(Value, Conversions) {
    // ToInt cuts the fraction and wraps modulo 2^32, so 3e9 becomes 3000000000 - 4294967296 =
    // -1294967296; ToIntOrZero gives 0 for what doesn't fit.
    struct {
        Value From;
        qint32 Int;
        qint32 OrZero;
        bool Truth;
        QString Text;
    } const cases[] = {
        {{}, 0, 0, false, u""_s},
        {4294967297, 1, 0, true, u"4294967297"_s},
        {-1.9, -1, -1, true, u"-1.9"_s},
        {3e9, -1294967296, 0, true, u"3000000000"_s},
        {std::nan(""), 0, 0, false, u"NaN"_s},
        {u" 12 "_s, 12, 12, true, u" 12 "_s},
        {u"12px"_s, 0, 0, true, u"12px"_s},
        {Value::Items{1, u"b"_s}, 0, 0, true, u"1,b"_s},
    };
    for (const auto& [from, whole, orZero, truth, text] : cases) {
        SCOPED_TRACE(text.toStdString());
        EXPECT_EQ(from.ToInt(), whole);
        EXPECT_EQ(from.ToIntOrZero(), orZero);
        EXPECT_EQ(from.Truth(), truth);
        EXPECT_EQ(from.ToText(), text);
    }
    EXPECT_TRUE(LooselyEqual(Value::NewList(), 0));
    EXPECT_TRUE(LooselyEqual(u"1"_s, true));
    EXPECT_TRUE(LooselyEqual(u"007"_s, 7));
    EXPECT_FALSE(LooselyEqual({}, 0));
}

TEST(Value, NumbersAsTexts) {
    EXPECT_EQ(Numbers::ToFixed(2.5, 0), u"3");
    EXPECT_EQ(Numbers::ToFixed(-0.125, 2), u"-0.13");
    EXPECT_EQ(Numbers::ToText(0.1 + 0.2), u"0.30000000000000004");
    EXPECT_EQ(Numbers::ToText(-7.0), u"-7");
    EXPECT_EQ(Numbers::ToRadix(255, 16), u"ff");
    // Cut to -4294967298, then wrapped: adding 4294967296 leaves -2.
    EXPECT_EQ(Numbers::ToInt(-4294967298.7), -2);
    EXPECT_EQ(Numbers::LeadingNumber(u" -12px"), -12);
    // Without digits the third argument comes back.
    EXPECT_EQ(Numbers::LeadingNumber(u"px", 10, -1), -1);
}
} // namespace
