/*
 * Checks placeholder formatting, the binary forms of strings and small text operations. Written
 * forms are compared byte by byte; each read form is also tried with its last byte cut off, which
 * must end in EndOfData.
 */
#include "Foundation/Utilities/TUtilityString.h"

#include <gtest/gtest.h>

namespace {
using S = TUtilityString;

TEST(TUtilityString, FormatReplacesNumberedPlaceholders) {
    EXPECT_EQ(S::Format(u"%0/%1"_s, u"a"_s), u"a/null"_s);
    // Leading zeros do not matter: %01 is argument 1, and the long run of zeros ending in 2 is
    // argument 2.
    EXPECT_EQ(S::Format(u"Lv.%0 %01 %00000000000000000000002"_s, 12, 0.5, true), u"Lv.12 0.5 true"_s);
    // All digits are taken together, so %10 is the eleventh argument and not %1 followed by a 0.
    EXPECT_EQ(S::Format(u"%10%1"_s, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, u"ten"_s), u"ten1"_s);
    // Inserted text is not searched again, otherwise the %1 put in for %0 would become 7.
    EXPECT_EQ(S::Format(u"100% %%0 %x %"_s, u"%1"_s, 7), u"100% %%1 %x %"_s);
    EXPECT_EQ(S::Format(u"%0 %99999999999999999999"_s, Value()), u"null null"_s);
    EXPECT_EQ(S::Format(u"plain"_s), u"plain"_s);
}

TEST(TUtilityString, WireForms) {
    // FlushUTF counts bytes, so "ação" has length 6. The other two count characters, and
    // FlushFixed pads with zeros or cuts to the given size.
    struct {
        void (*Write)(ByteBuffer&);
        const char* Hex;
    } const written[] = {
        {[](ByteBuffer& to) { S::FlushUTF(to, {}); }, "00000000"},
        {[](ByteBuffer& to) { S::FlushUTF(to, u"ação"_s); }, "0000000661c3a7c3a36f"},
        {[](ByteBuffer& to) { S::Flush(to, u"abc"_s); }, "00000003006100620063"},
        {[](ByteBuffer& to) { S::FlushFixed(to, u"abc"_s, 5); }, "000300610062006300000000"},
        {[](ByteBuffer& to) { S::FlushFixed(to, u"abcdef"_s, 4); }, "00040061006200630064"},
    };
    for (const auto& [write, hex] : written) {
        ByteBuffer to;
        write(to);
        EXPECT_EQ(to.Bytes().toHex(), hex);
    }
    // Fetch turns a CR LF pair into LF but keeps a lone CR. FetchFixed skips the padding, and a
    // count above the fixed size is still read in full.
    struct {
        QString (*Read)(ByteBuffer&);
        const char* Hex;
        Text Expected;
        int Left;
    } const read[] = {
        {&S::FetchUTF, "0000000661c3a7c3a36fff", u"ação", 1},
        {&S::Fetch, "00040061000d000a0062", u"a\nb", 0},
        {&S::Fetch, "00030061000d0062ff", u"a\rb", 1},
        {[](ByteBuffer& from) { return S::FetchFixed(from, 4); }, "00020061006200000000ff", u"ab", 1},
        {[](ByteBuffer& from) { return S::FetchFixed(from, 1); }, "000200610062ff", u"ab", 1},
    };
    for (const auto& [fetch, hex, expected, left] : read) {
        ByteBuffer from(QByteArray::fromHex(hex));
        EXPECT_EQ(fetch(from), QString(expected));
        EXPECT_EQ(from.BytesAvailable(), left);
        ByteBuffer cut(from.Bytes().left(from.Position() - 1));
        EXPECT_THROW(fetch(cut), EndOfData) << hex;
    }
    // Such a length must fail as too long and not wrap round to a small or negative number.
    ByteBuffer huge(QByteArray::fromHex("fffffffe61"));
    EXPECT_THROW(S::FetchUTF(huge), EndOfData);
}

TEST(TUtilityString, SmallOperations) {
    EXPECT_EQ(S::Trim(u"\t a b \r\n"_s), u"a b"_s);
    EXPECT_EQ(S::LTrim(u" a "_s), u"a "_s);
    EXPECT_EQ(S::Trim(u"  "_s), u""_s);
    EXPECT_EQ(S::Replace(u"aaaa"_s, u"aa"_s, u"b"_s), u"bb"_s);
    // An empty search text matches nothing.
    EXPECT_EQ(S::Replace(u"abc"_s, u""_s, u"x"_s), u"abc"_s);
    EXPECT_EQ(S::Remove(u"aXbX"_s, u"X"_s), u"ab"_s);
    // Without a matching partner, a > drops all text before it and a < drops only itself. Entities
    // stay as written.
    const std::pair<Text, Text> plain[] = {
        {u"<b>Red</b> text", u"Red text"}, {u"5 > 3", u" 3"}, {u"x<y", u"xy"}, {u"&lt;", u"&lt;"}, {u"", u""}};
    for (const auto& [markup, text] : plain) EXPECT_EQ(S::HtmlTextConvertText(markup), QString(text));
    EXPECT_TRUE(S::StringsAreEquals(u"Açc"_s, u"aÇC"_s));
    // The third argument makes case count.
    EXPECT_FALSE(S::StringsAreEquals(u"Abc"_s, u"aBC"_s, true));
    EXPECT_TRUE(S::CompareArray({}, {}));
    EXPECT_FALSE(S::CompareArray(u"a"_s, {}));
}
} // namespace
