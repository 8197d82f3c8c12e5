/*
 * Loads single table rows from short JSON texts and checks what the row classes derive from their
 * packed cells: flags, lists, names, items and links to other rows. Many cells hold JSON inside a
 * JSON string or parts joined by separators, so the texts below are escaped twice. AddRow also
 * puts a row into its table, which is how one row finds another by its identifier. Rows that
 * another one refers to are therefore added before the derived value is asked for.
 */
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Game.h"
#include "Logics/DatebaseVO/VO/ArtifactRows.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_MASTERROAD.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"
#include "Rows.h"

using testing::ElementsAre;

namespace {
using ItemRowsTest = Game;

TEST_F(ItemRowsTest, AnItemSaysWhatMayBeDoneWithIt) {
    // The parts of Expand answer the four questions in order. In "1_0_1_1" the second part is 0,
    // so the article can't be sold. In "2_1" the first part isn't 1, so it isn't usable, and the
    // two parts that are absent count as no. An empty cell says no to everything.
    const struct {
        const char* Columns;
        bool Usable, IsCanSell, IsCanDiscard, IsCanReveal;
    } cases[] = {{R"({"Expand":"1_0_1_1"})", true, false, true, true},
                 {R"({"Expand":"2_1"})", false, true, false, false},
                 {R"({"Expand":""})", false, false, false, false}};
    for (const auto& each : cases) {
        const auto* article = AddRow<TArticle>(1, each.Columns);
        EXPECT_EQ(article->ExpandUsable(), each.Usable) << each.Columns;
        EXPECT_EQ(article->ExpandIsCanSell(), each.IsCanSell) << each.Columns;
        EXPECT_EQ(article->ExpandIsCanDiscard(), each.IsCanDiscard) << each.Columns;
        EXPECT_EQ(article->ExpandIsCanReveal(), each.IsCanReveal) << each.Columns;
    }
}

TEST_F(ItemRowsTest, ABoxHoldsTheFirstAwardOfItsCell) {
    // The first award is the first one in the text, not the one with the smallest key: sorting the
    // keys would put 3 before 5 and give the wrong RewardNum.
    const auto* award = AddRow<TItemAward>(1, R"({"Sperewards":"{\"5\":[1,2],\"3\":[]}"})");
    EXPECT_EQ(award->RewardNum, 5);
    EXPECT_EQ(award->SperewardArr.Count(), 2);
    // An empty object leaves the list as none.
    EXPECT_TRUE(AddRow<TItemAward>(2, R"({"Sperewards":"{}"})")->SperewardArr.IsNone());
}

TEST_F(ItemRowsTest, APieceIsFoundByTheLastOfItsSuits) {
    // SuitId2r is absent and leaves no gap, so the suits are 7 and 9. A lookup by the bare column
    // name gives the last one, 9, and likewise 4 for the EightsuitId columns.
    const auto* piece = AddRow<TBaseEquip>(1, R"({"SuitId1r":7,"SuitId3r":9,"EightsuitId":3,"EightsuitId2r":4})");
    EXPECT_THAT(piece->SuitIdArr(), ElementsAre(7, 9));
    EXPECT_EQ(piece->ValueByName(u"SuitId"), 9);
    EXPECT_EQ(piece->ValueByName(u"EightsuitId"), 4);
    // Without a column for professions the list holds a single 0 instead of being empty.
    EXPECT_THAT(piece->DressProfessions, ElementsAre(0));
    EXPECT_EQ(AddRow<TBaseEquip>(2, "{}")->SuitId(), 0);
}

TEST_F(ItemRowsTest, ASuitHasFourEffects) {
    // The cell lists the effects from 8 pieces down to 2, while SuitEffects runs upwards, so index
    // 0 is the effect of 2 pieces and index 3 that of 8.
    const auto* suit = AddRow<TSuit>(
        1,
        R"({"SEffect":"{\"8\":[],\"6\":[],\"4\":[],\"2\":[\"3_0.05_1\",\"5_120\"]}","SEffectIdDesc":"{\"2\":[7]}"})");
    ASSERT_EQ(suit->SuitEffects.size(), 4);
    EXPECT_EQ(suit->SuitEffects[3].SuitQuantity, 8u);
    const Json::TSuitEffect& first = suit->SuitEffects[0];
    // Each text splits into category, value and percentage: "3_0.05_1" gives 3, 0.05 and 1.
    // "5_120" has no third part, which counts as 0 so that the three lists stay equally long.
    // Values stay text. The description comes from the other column, matched by the same key 2.
    EXPECT_THAT(first.Category, ElementsAre(3, 5));
    EXPECT_THAT(first.Value, ElementsAre(u"0.05"_s, u"120"_s));
    EXPECT_THAT(first.Percentage, ElementsAre(1, 0));
    EXPECT_THAT(first.EffectDesc, ElementsAre(u"7"_s));
}

TEST_F(ItemRowsTest, ItemsInTablesNameRewards) {
    using STRING_COMMON::GetItemNameByType;
    // With no rows loaded yet, a name is empty text and not a failure.
    EXPECT_EQ(GetItemNameByType(1, 5), u"");
    EXPECT_EQ(STRING_SOULFORMATION::Wings_GeneralItemName(), u"");
    AddRow<TArticle>(5)->Name = u"Kunai"_s;
    AddRow<TArticle>(14111276)->Name = u"Essência"_s;
    // This value is the identifier of the article Kunai, which Wings_GeneralItemName gives at the
    // end.
    AddRow<TConfigValue>(1)->Value = 5;
    EXPECT_EQ(GetItemNameByType(1, 5), u"Kunai");
    // The type decides whether the second argument names an article: type 4 gives nothing,
    // although article 5 exists.
    EXPECT_EQ(GetItemNameByType(4, 5), u"");
    EXPECT_EQ(GetItemNameByType(21, 40), u"Vigor");
    // These types take the name of one fixed article and not of article 5. For type 21 the second
    // argument still matters, since 40 gave another name above.
    for (const qint32 type : {17, 21, 24, 25}) EXPECT_EQ(GetItemNameByType(type, 5), u"Essência") << type;
    EXPECT_EQ(STRING_SOULFORMATION::Wings_GeneralItemName(), u"Kunai");
}
TEST_F(ItemRowsTest, AnArmyStandsInThreeRows) {
    const auto* army =
        AddRow<TEnemyArmy>(1, R"({"Front":"{\"front\":[101,101,102]}","Middle":"{\"middle\":[102,103]}","Back":""})");
    // An enemy is listed once, with the place where it first stands: 101 repeats within the front
    // row and 102 again in the middle row. The second 101 takes up no place, so 102 stands at 2
    // and not at 3. The empty back row adds nothing.
    EXPECT_THAT(army->EnemyIdVect, ElementsAre(101, 102, 103));
    EXPECT_THAT(army->EnemyPosVect, ElementsAre(1, 2, 6));
}

TEST_F(ItemRowsTest, AnAccessoryIsFoundByItselfAndItsLevel) {
    const auto* level = AddRow<TOrnamentBuildConsume>(1, R"({"ItemId":"3001:2","CostItems":"1001_5|1002"})");
    // ItemId packs the accessory and its level, split at the colon; both can be asked for by names
    // that aren't columns.
    EXPECT_EQ(level->ValueByName(u"AccessoryId"), 3001);
    EXPECT_EQ(level->ValueByName(u"AccessoryLevel"), 2);
    // Costs split at the bar and then at the underscore. A cost without a quantity stays a list of
    // one text and isn't filled up.
    EXPECT_THAT(level->ItemsArr, ElementsAre(QStringList{u"1001"_s, u"5"_s}, QStringList{u"1002"_s}));
}

TEST_F(ItemRowsTest, AnArtifactsLevelSaysWhatAllLevelsGive) {
    const auto* level = AddRow<TLostsacredUpgrade>(1, R"({"AddextraValue":"{\"typeEffect\":\"3_120\"}",
               "AddextraValueclient":"[[1,{\"typeEffect\":\"3_120_0_0\"}],[5,{\"typeEffect\":\"3_300_5\"}],[9,{}]]"})");
    // "3_120" has no third part, so the percentage is 0.
    EXPECT_EQ(std::tuple(level->Category, level->Value, level->Percentage), std::tuple(3u, 120u, 0u));
    // The three vectors run in parallel, one entry for each level. Level 9 has an empty effect but
    // still adds zeros, since leaving it out would shift the values against the levels.
    EXPECT_THAT(level->JieXiObject.LevelVector, ElementsAre(1, 5, 9));
    EXPECT_THAT(level->JieXiObject.Value1Vector, ElementsAre(120, 300, 0));
    EXPECT_THAT(level->JieXiObject.Value2Vector, ElementsAre(0, 5, 0));
    EXPECT_EQ(AddRow<TLostsacredUpgrade>(2, "{}")->Category, 0u);
}

TEST_F(ItemRowsTest, WingsCostItems) {
    AddRow<TArticle>(7)->Name = u"Pena"_s;
    // Each cost is an article, a quantity and a highest price. The item takes its name from
    // article 7 added above.
    const auto* wings = AddRow<TWingAdvanced>(1, R"({"expend":"[[7,5,100],[7,2]]"})");
    const TInventories items = wings->ExpendItems();
    ASSERT_EQ(items.Count(), 2);
    EXPECT_EQ(std::tuple(items.At(0)->Name, items.At(0)->Quantity, items.At(0)->MaxPrice),
              std::tuple(u"Pena"_s, 5u, 100));
    EXPECT_EQ(items.At(1)->MaxPrice, 0);
    // An empty cost makes no item, not a blank one.
    EXPECT_EQ(AddRow<TWingAdvanced>(2, R"({"expend":"[[]]"})")->ExpendItems().Count(), 0);
}

TEST_F(ItemRowsTest, TheMasterRoadSellsForPointsInAVenue) {
    AddRow<TSystemLanguage>(STRING_MASTERROAD::STRING_007)->Desc = u"%0%X%1"_s;
    TMasterRoadVenue* venue = AddRow<TMasterRoadVenue>(3, R"({"name":"Pavilhão"})");
    // The model holds the same venue that the loop below changes, so the status follows CurPoint
    // without any reload.
    SLogicsCore->MasterRoad()->VenuesData = {venue};
    const auto* goods = AddRow<TMasterRoadMall>(1, R"({"venueCondition":"[3,500]"})");
    EXPECT_EQ(goods->Desc(), u"Pavilhão/500");
    // The bound is inclusive: 499 points are too few for 500, and 500 are enough.
    for (const auto& [points, status] : {std::pair(499, 0), {500, 1}}) {
        venue->CurPoint = points;
        EXPECT_EQ(goods->Status(), status);
    }
    // Venue 0 with 0 points means no condition: there is no text to show and the goods are
    // available.
    const auto* free = AddRow<TMasterRoadMall>(2, R"({"venueCondition":"[0,0]"})");
    EXPECT_EQ(free->Desc(), u"");
    EXPECT_EQ(free->Status(), 1);
    // A condition without its points isn't taken as free, even though venue 3 holds 500 points by
    // now.
    EXPECT_EQ(AddRow<TMasterRoadMall>(4, R"({"venueCondition":"[3]"})")->Status(), 0);
}

TEST_F(ItemRowsTest, TheLastConsumeVipIsItsOwnNext) {
    auto* first = AddRow<TConsumeVip>(1, R"({"VipPack":"1001_5|1002","DailyItem":"7_3"})");
    auto* last = AddRow<TConsumeVip>(2, "{}");
    // The second pack has no quantity and gets 0, which keeps the list as long as the list of
    // packs.
    EXPECT_THAT(first->Quantitys, ElementsAre(5, 0));
    EXPECT_EQ(std::pair(first->DailyItemId, first->Quantity), std::pair(7, 3));
    EXPECT_EQ(first->NextConsumeVip().Get(), last);
    // The chain ends in a row that returns itself, so whoever walks it has to stop when the next
    // row is the same one, not wait for null.
    EXPECT_EQ(last->NextConsumeVip().Get(), last);
}

TEST_F(ItemRowsTest, AnOfferWithABrokenRewardIsStillRead) {
    // Text that isn't valid JSON leaves the list empty, and the row is still there.
    EXPECT_TRUE(AddRow<TheFirstRecharge>(1, R"({"actAward":"[{"})")->awardList.isEmpty());
    const auto* offer = AddRow<TheFirstRecharge>(2, R"({"actAward":"[{\"type\":1,\"code\":1001}]"})");
    ASSERT_EQ(offer->awardList.size(), 1);
    EXPECT_EQ(offer->awardList[0].id, 1001);
    // An absent count reads as 0.
    EXPECT_EQ(offer->awardList[0].count, 0);
}
} // namespace
