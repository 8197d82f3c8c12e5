/*
 * Checks what rows of the world tables make of the JSON and text packed into their columns, such
 * as armies, rewards, groups and events. Many columns are worked out while AddRow() runs, so a
 * broken one throws there. The items of a battle are built when first asked for and then kept, and
 * the level of a mission also depends on the main hero of SLogicsCore.
 */
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"

#include "Game.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Rows.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
using WorldRowsTest = Game;

TEST_F(WorldRowsTest, AMissionHasItsArmiesAndTheirTips) {
    // The columns hold JSON as text inside JSON, hence the doubled quoting. The text "102" is read
    // as a number, duplicates stay, and null becomes an empty list, so that the positions of the
    // tips do not shift.
    const auto* point = AddRow<TBlockPoint>(1, R"({"Army":"{\"army\":[101,\"102\",101]}","Pop":"[[5,6],null,[7]]"})");
    EXPECT_THAT(point->Armys, ElementsAre(101, 102, 101));
    EXPECT_THAT(point->PopTipIds, ElementsAre(ElementsAre(5, 6), IsEmpty(), ElementsAre(7)));
    EXPECT_THROW(AddRow<TSinglePointPath>(1, R"({"Army":"{\"armee\":[1]}"})"), Failure);
}

TEST_F(WorldRowsTest, AMissionsLevelIsToldAsTheMainHeroCounts) {
    const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(1);
    SLogicsCore->Character()->Heros.Add(hero);
    // Level counts until the main hero is reincarnated, and TransLevel after that. 1020 is then
    // told as 1 reincarnation and level 20, while 999, below 1000, is shown as it is.
    auto* point = AddRow<TBlockPoint>(1, R"({"Level":45,"TransLevel":1020})");
    EXPECT_EQ(point->LvDec(), u"45");
    EXPECT_EQ(point->LevelCopy(), 45);
    hero->ReincarnationOneOrTwo = 1;
    EXPECT_EQ(point->LvDec(), u"1 RI Nv.20");
    EXPECT_EQ(point->LevelCopy(), 1020);
    point->TransLevel = 999;
    EXPECT_EQ(point->LvDec(), u"999");
}

TEST_F(WorldRowsTest, RewardsBecomeItems) {
    // Some rewards stand for an article other than their code: type 0 with code 1 becomes 14100023
    // and type 23 becomes 14107166. For types 1 and 12 the code is the article itself.
    for (const quint32 id : {14100022, 14100023, 14107166}) AddRow<TArticle>(id, "{}");
    const char* award = R"({"Award":"[{\"type\":0,\"code\":1,\"amount\":500},{\"type\":12,\"code\":14100022}]"})";
    const TInventories& box = AddRow<TDafubenAward>(7, award)->AwardList();
    ASSERT_EQ(box.Count(), 2);
    EXPECT_EQ(box.At(0)->IDTemplate, 14100023u);
    EXPECT_EQ(box.At(0)->Quantity, 500u);
    EXPECT_EQ(box.At(1)->IDTemplate, 14100022u);

    auto* battle = AddRow<TMasterRoadBattle>(1, R"({"award":"{}"})");
    EXPECT_THROW(battle->AwardItems(), Failure);
    battle->award = uR"([{"type":"23","code":5,"amount":2},{"type":1,"code":14100022,"amount":10}])"_s;
    const TInventories& items = battle->AwardItems(); // nothing was kept of the failure
    ASSERT_EQ(items.Count(), 2);
    EXPECT_EQ(items.At(0)->IDTemplate, 14107166u);
    EXPECT_EQ(items.At(0)->Quantity, 2u);
    EXPECT_EQ(items.At(1)->Quantity, 10u);
    // The second call must give the same list object, not a new one.
    EXPECT_EQ(&battle->AwardItems(), &items);
}

TEST_F(WorldRowsTest, WrappedRewardsShowTheFirstOfEach) {
    // Only the first reward of each value list is kept, so the codes are 1 and 3, without 2. With
    // an empty or missing value there is no first, and the row throws.
    const char* award = R"({"RandomAward":"[{\"value\":[{\"code\":1},{\"code\":2}]},{\"value\":[{\"code\":3}]}]"})";
    const auto& rewards = AddRow<TDungeonsPractise>(1, award)->RandomAwardVect;
    ASSERT_EQ(rewards.size(), 2);
    EXPECT_EQ(rewards[1].Code, 3u);
    EXPECT_THROW(AddRow<TDungeonsPractise>(2, R"({"RandomAward":"[{\"value\":[]}]"})"), Failure);
    EXPECT_THROW(AddRow<TDungeonsPractise>(3, R"({"RandomAward":"[{\"code\":1}]"})"), Failure);

    // Gifts keep the whole of each value list in one flat list, and an empty one adds nothing
    // instead of throwing.
    const char* gifts = R"({"Gifts":"[{\"value\":[7,8]},{\"value\":[]},{\"value\":[9]}]"})";
    EXPECT_THAT(AddRow<TGvgSlaveDrop>(1, gifts)->GiftArr, ElementsAre(7, 8, 9));
}

TEST_F(WorldRowsTest, ARankRewardIsForAGroupAndAFloor) {
    // Condition is split at the colons: the second part is the group and the third the floor. A
    // part that is not there gives 0.
    const struct {
        const char* Columns;
        quint32 Group, Floor;
    } cases[] = {{R"({"Condition":"1:2:3"})", 2, 3}, {R"({"Condition":"1:12"})", 12, 0}, {R"({"Condition":""})", 0, 0}};
    for (const auto& [columns, group, floor] : cases) {
        const auto* reward = AddRow<TGSPVP_Reward>(1, columns);
        EXPECT_EQ(reward->Group, group) << columns;
        EXPECT_EQ(reward->Floor, floor) << columns;
    }
}

TEST_F(WorldRowsTest, AVenueKnowsItsEventsAndBattles) {
    auto* venue = AddRow<TMasterRoadVenue>(1, R"({"includeFunction":"[1,2,3]","battleFunction":"[4]"})");
    EXPECT_EQ(venue->TotalType(), 3);
    EXPECT_EQ(venue->TotalBattleType(), 1);
    EXPECT_FALSE(venue->GetBattleByID(5));
    // Before this the list was empty and the search gave null. Of two battles with the identifier
    // 5 the first is found.
    venue->BattleList = {AddRow<TMasterRoadBattle>(4), AddRow<TMasterRoadBattle>(5), AddRow<TMasterRoadBattle>(5)};
    EXPECT_EQ(venue->GetBattleByID(5).Get(), venue->BattleList[1]);
    for (const qint32 status : {0, 1, -1}) {
        auto* event = AddRow<TMasterRoadEvent>(1, R"({"type":"[4,9]"})");
        event->Status = status;
        venue->EventList += event;
    }
    // Status 1 comes first and -1 last, which leaves 0 in the middle.
    venue->Sort();
    EXPECT_EQ(venue->EventList.first()->Status, 1);
    EXPECT_EQ(venue->EventList.last()->Status, -1);
    // The command is the second number of the type column, 9 of [4,9].
    EXPECT_EQ(venue->EventList.first()->Command(), 9);
}
} // namespace
