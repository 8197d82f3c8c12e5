/*
 * Checks how rows turn their text columns into typed values, system texts and lists. Most columns
 * are filled by hand, then Derive() works out the other fields. It may run again on the same row
 * and then replaces the earlier result.
 */
#include "Logics/DatebaseVO/VO/TextRows.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Game.h"
#include "Logics/DatebaseVO/ConsumeFrameCopy.h"
#include "Logics/DatebaseVO/VO/ChatRows.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Rows.h"

namespace {
using TextRowsTest = Game;

TEST_F(TextRowsTest, AConfigValueIsWhatItsTypeSays) {
    // Numbers are read as far as they go: "42x" gives 42 and "none" gives 0, while "-1" wraps to
    // 4294967295. Type names are case-sensitive: "String" parses JSON and keeps the order of keys,
    // but "string" is unknown and gives 0.
    const struct {
        QString Type, Text, Json;
    } cases[] = {
        {u"int"_s, u"42x"_s, u"42"_s},
        {u"int"_s, u"-1"_s, u"4294967295"_s},
        {u"int"_s, u"0x10"_s, u"16"_s},
        {u"int"_s, u"none"_s, u"0"_s},
        {u"float"_s, u"0.25"_s, u"0.25"_s},
        {u"String"_s, u"[1,[2,\"a\"]]"_s, u"[1,[2,\"a\"]]"_s},
        {u"String"_s, uR"({"b":1,"a":2})"_s, uR"({"b":1,"a":2})"_s},
        {u"string"_s, u"7"_s, u"0"_s},
    };
    for (const auto& [type, text, json] : cases) {
        const auto row = AddRow<TConfigValue>(5);
        row->ValueType = type;
        row->ValueText = text;
        row->Derive();
        EXPECT_EQ(QString::fromUtf8(row->Value.ToJson()), json) << type.toStdString() << text.toStdString();
    }
}

TEST_F(TextRowsTest, AConfigValueIsFoundByItsKey) {
    AddRow<TConfigValue>(60101005)->Value = 4294967295u;
    EXPECT_EQ(ConfigValue(60101005).ToUInt(), 4294967295u);
    // The value is too large for a signed 32-bit integer, so the result is 0 and not -1.
    EXPECT_EQ(ConfigValue(60101005).ToIntOrZero(), 0);
    EXPECT_THROW(ConfigValue(60101006), Failure);

    TConfigValue row; // not the client's: nothing follows the flag
    ByteBuffer record(QByteArray(1, '\0'));
    row.ReadDataByStream(record);
    EXPECT_EQ(row.Value, 0);
}

TEST_F(TextRowsTest, SystemTextsHaveOneKeyOrTheOther) {
    using namespace CONST_SYSTEMLANGUAGE;
    // With neither row the text is empty, with only the other key that one is used, and Pro_5 wins
    // as soon as it exists.
    EXPECT_EQ(TUtilityString::GetText(Pro_5), u"");
    AddRow<TSystemLanguage>(Pro_5_Otherwise)->Desc = u"Mestre"_s;
    EXPECT_EQ(TUtilityString::GetText(Pro_5), u"Mestre");
    AddRow<TSystemLanguage>(Pro_5)->Desc = u"Ninja"_s;
    EXPECT_EQ(TUtilityString::GetText(Pro_5), u"Ninja");
    EXPECT_EQ(TUtilityString::GetText(Pro_4), u"");
}

TEST_F(TextRowsTest, MarksInASystemTextBecomeWhatTheTableCantHold) {
    // %L and %R become angle brackets and %X a slash, and the 5 fills %0. Of "%%L" the first
    // percent sign stays; the lower-case "%l" is left alone.
    AddRow<TSystemLanguage>(70100124)->Desc = u"%Lb%R%0%L%Xb%R %%L %l"_s;
    EXPECT_EQ(TUtilityString::Format(ConsumeFrameCopy(70100124).DescribeString(), 5), u"<b>5</b> %< %l");
    EXPECT_EQ(ConsumeFrameCopy(70100125).DescribeString(), u"");
}

TEST_F(TextRowsTest, NamesAndChannelsAreLists) {
    TRandomName names;
    // Empty parts are kept, so this gives three names, and an empty text gives one empty name.
    names.Urname = u"Uno,,Dois"_s;
    names.Derive();
    EXPECT_EQ(names.LastNames, QStringList({u"Uno"_s, u""_s, u"Dois"_s}));
    EXPECT_EQ(names.MaleNames, QStringList(u""_s));

    TChannelChet channel;
    channel.Derive();
    EXPECT_EQ(channel.CanUseIds, QList<quint32>());
    // Here an empty text gives an empty list, unlike the names, and a part that is no number
    // becomes 0.
    channel.CanUseId = u"3|x|5"_s;
    channel.Derive();
    EXPECT_EQ(channel.CanUseIds, QList<quint32>({3, 0, 5}));
}

TEST_F(TextRowsTest, AnAnnouncementKnowsItsChannelsAndTime) {
    TPost post;
    post.Show = u"1,6"_s;
    post.TextColorText = u"13421670"_s;
    post.Delay = u"[20,30]"_s;
    post.Derive();
    EXPECT_EQ(post.ShowChannels, QStringList({u"1"_s, u"6"_s}));
    EXPECT_EQ(post.TextColor, 13421670u);
    EXPECT_EQ(post.Time, QList<qint32>({20, 30}));
    // An object is no list of times, so the 20 and 30 of the earlier run must go.
    post.Delay = uR"({"hour":20})"_s;
    post.Derive();
    EXPECT_EQ(post.Time, QList<qint32>());
}
} // namespace
