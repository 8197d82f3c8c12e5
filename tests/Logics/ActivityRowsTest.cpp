/*
 * Feeds rows of the game's tables with columns as JSON, and once as XML, and checks what the rows
 * make of them. Many columns hold JSON inside a text, hence the escaped quotes. The cases show
 * that a malformed or unexpected cell yields an empty list or a zero, while the rest of the row
 * stays readable.
 */
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/VillageRows.h"

#include "Game.h"
#include "Rows.h"

#include <QXmlStreamReader>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
using ActivityRowsTest = Game;

// In a list of numbers 3.9 is cut to 3, -1 wraps to 4294967295 and a text counts as 0. In a list
// of texts the 7 becomes "7". An object, or no JSON at all, gives an empty list.
TEST_F(ActivityRowsTest, ACellOfAnotherFormLeavesTheRowUsable) {
    const auto* atom = AddRow<TActiveList>(
        1, R"({"ClientAward":"[3.9,-1,\"x\"]","Tip":"[\"a\",7]","Condition":"{\"a\":1}","DayTime":"no JSON"})");
    EXPECT_THAT(atom->ClientAwardVect, ElementsAre(3, 4294967295u, 0));
    EXPECT_THAT(atom->Tips, ElementsAre(u"a"_s, u"7"_s));
    EXPECT_THAT(atom->ConditionVect, IsEmpty());
    EXPECT_THAT(atom->DayTimeVect, IsEmpty());
}

// A step without rewards keeps its empty list, so that the index of a list stays the index of its
// step.
TEST_F(ActivityRowsTest, ATaskHasAListOfRewardsForEachStep) {
    const auto* task = AddRow<TActivityTask>(1, R"({"TaskAward":"[[{\"type\":1,\"code\":5,\"amount\":2}],[]]"})");
    ASSERT_EQ(task->Rewards.size(), 2);
    ASSERT_EQ(task->Rewards[0].size(), 1);
    EXPECT_EQ(task->Rewards[0][0].Amount, 2u);
    EXPECT_THAT(task->Rewards[1], IsEmpty());
}

TEST_F(ActivityRowsTest, OnlyXmlReplacesTheEscapesOfATable) {
    // The reader itself turns &amp;lt; into &lt;, and the row turns that into <. %s% becomes a
    // space and %n% a line break.
    QXmlStreamReader xml(u"<row><id>5</id><desc>&amp;lt;b&amp;gt;um%s%dois%n%</desc></row>"_s);
    xml.readNextStartElement();
    TActivityDesc row;
    row.ReadDataByXml(xml);
    EXPECT_EQ(row.Identifier(), 5);
    EXPECT_EQ(row.Desc, u"<b>um dois\n");
    EXPECT_EQ(AddRow<TActivityDesc>(1, R"({"Desc":"&lt;%n%"})")->Desc, u"&lt;%n%");
}

TEST_F(ActivityRowsTest, WhatWasMissedIsFoundByActivity) {
    // The -1 comes back as the largest unsigned number. A key that has no such amount, or a kind
    // that isn't one of the constants, gives 0.
    const auto* amounts = AddRow<TDailyWelfare_GetBack>(1, R"({"Monster_Exp":-1,"Teambattle_Points":30})");
    EXPECT_EQ(amounts->GetDateBySortKey(0, amounts->TYPE_EXP), 4294967295u);
    EXPECT_EQ(amounts->GetDateBySortKey(4, amounts->TYPE_SILVER), 30u);
    EXPECT_EQ(amounts->GetDateBySortKey(4, u"silver"_s), 0u);
    EXPECT_EQ(amounts->GetDateBySortKey(5, amounts->TYPE_SILVER), 0u);
}

TEST_F(ActivityRowsTest, RewardsOfTheGrowthRoadBeginWithTheirLevel) {
    // The first element is the level and the second the list of rewards. "[6]" has a level only,
    // so its list stays empty.
    const auto* task = AddRow<TKestorRoadTask>(1, R"({"Rewards":"[5,[{\"code\":7}]]","RewardsVip":"[6]"})");
    EXPECT_EQ(task->RewardLevel, 5);
    ASSERT_EQ(task->RewardsVect.size(), 1);
    EXPECT_EQ(task->RewardsVect[0].Code, 7u);
    EXPECT_EQ(task->RewardVipLevel, 6);
    EXPECT_THAT(task->RewardsVipVect, IsEmpty());
}

TEST_F(ActivityRowsTest, ATreeDropsAllThatItsEntriesHold) {
    // The lists are joined in order, 1, 2, 3. The entry whose value is 5 and no list adds nothing.
    const auto* drops = AddRow<TGodtreeDrop>(
        1, R"({"DropList":"[{\"value\":[{\"code\":1},{\"code\":2}]},{\"value\":5},{\"value\":[{\"code\":3}]}]"})");
    ASSERT_EQ(drops->DropListFixedAward.size(), 3);
    EXPECT_EQ(drops->DropListFixedAward[2].Code, 3u);
}

TEST_F(ActivityRowsTest, AVillageEntryHasANumberInBrackets) {
    // Brackets count only around a single number: none or two of them give 0.
    const std::pair<const char*, qint32> cases[] = {
        {R"({"Cz":"[120]"})", 120}, {R"({"Cz":"75"})", 75}, {R"({"Cz":"[]"})", 0}, {R"({"Cz":"[1,2]"})", 0}};
    for (const auto& [columns, number] : cases) EXPECT_EQ(AddRow<TNinjaVillage>(1, columns)->Cz, number) << columns;
}
} // namespace
