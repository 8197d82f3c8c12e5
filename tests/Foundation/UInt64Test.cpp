/*
 * Checks a 64-bit unsigned integer held as two 32-bit halves: parsing and printing in various
 * radixes, arithmetic, comparison and its form on the wire. Arithmetic changes the value in place,
 * so the order of the steps matters.
 */
#include "Foundation/Common/Integer/UInt64.h"

#include <gtest/gtest.h>

namespace {
TEST(UInt64, TextsOfAnyRadix) {
    struct {
        ::Text Words;
        quint32 Radix;
        quint32 Low, High;
    } const good[] = {
        {u"18446744073709551615", 0, 0xFFFFFFFF, 0xFFFFFFFF},
        {u"18446744073709551617", 10, 1, 0}, // wraps
        {u"0x1F", 0, 31, 0},
        {u"0x", 0, 0, 0},
        {u"", 0, 0, 0},
        {u"1F", 16, 31, 0},
        {u"100000000", 16, 0, 1},
        {u"Zz", 36, 35 * 36 + 35, 0},
    };
    for (const auto& [text, radix, low, high] : good)
        EXPECT_EQ(UInt64::ParseUInt64(text, radix), UInt64(low, high)) << low;
    // Refused are an upper-case prefix, signs, spaces, digits beyond the radix, and radixes
    // outside 2 to 36.
    const std::pair<Text, quint32> bad[] = {{u"0X1F", 0}, {u"-1", 0}, {u"1 ", 0}, {u"2", 2}, {u"1", 1}, {u"1", 37}};
    for (const auto& [text, radix] : bad) EXPECT_THROW(UInt64::ParseUInt64(text, radix), Failure) << radix;
    EXPECT_EQ(UInt64(0, 1).ToString(), u"4294967296"_s);
    EXPECT_EQ(UInt64(0, 1).ToString(16), u"100000000"_s);
    EXPECT_EQ(UInt64(0xFFFFFFFF, 0xFFFFFFFF).ToString(), u"18446744073709551615"_s);
    EXPECT_THROW(UInt64().ToString(1), Failure);
}

TEST(UInt64, ArithmeticInPlace) {
    UInt64 value(0xFFFFFFFF);
    value.Add(1);
    EXPECT_EQ(value, UInt64(0, 1));
    value.Mul(10);
    // Replaces the lower half alone; the upper one keeps the 10 from the multiplication.
    value.SetLow(7);
    EXPECT_EQ(value.High(), 10u);
    // Div returns the remainder and leaves the quotient in the value.
    EXPECT_EQ(value.Div(3), (10ull * 4294967296 + 7) % 3);
    EXPECT_EQ(value.Whole(), (10ull * 4294967296 + 7) / 3);
    // The half of 2 to the 32nd lands in the low word as 0x80000000, and the fraction 0.5 is
    // dropped.
    EXPECT_EQ(UInt64::FromNumber(3.5 * 4294967296 + 0.5), UInt64(0x80000000, 3));
}

TEST(UInt64, ReachesAnotherToTheLastUnit) {
    const UInt64 threshold(1, 0x00200000); // one above 2 to the 53rd, which a double doesn't tell apart
    EXPECT_FALSE(UInt64(0, 0x00200000).EqualMax(threshold));
    // Reaching the threshold exactly is enough.
    EXPECT_TRUE(threshold.EqualMax(threshold));
}

TEST(UInt64, AsAField) {
    // The high half comes first on the wire, although the constructor takes the low one first.
    ByteBuffer wire(QByteArray::fromHex("8000000100000002"));
    UInt64 value;
    Wire<UInt64>::Read(wire, value);
    EXPECT_EQ(value, UInt64(2, 0x80000001));
    ByteBuffer written;
    Wire<UInt64>::Write(written, value);
    EXPECT_EQ(written.Bytes(), wire.Bytes());
    UInt64 back;
    Wire<UInt64>::FromValue(Wire<UInt64>::ToValue(value), back);
    EXPECT_EQ(back, value);
    Wire<UInt64>::FromValue(12, back);
    EXPECT_EQ(back, UInt64(12));
}
} // namespace
