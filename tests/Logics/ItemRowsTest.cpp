#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"
#include "Rows.h"

using testing::ElementsAre;

namespace {
using ItemRowsTest = Game;

TEST_F(ItemRowsTest, AnItemSaysWhatMayBeDoneWithIt) {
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
    const auto* award = AddRow<TItemAward>(1, R"({"Sperewards":"{\"5\":[1,2],\"3\":[]}"})");
    EXPECT_EQ(award->RewardNum, 5);
    EXPECT_EQ(award->SperewardArr.Count(), 2);
    EXPECT_TRUE(AddRow<TItemAward>(2, R"({"Sperewards":"{}"})")->SperewardArr.IsNone());
}

TEST_F(ItemRowsTest, APieceIsFoundByTheLastOfItsSuits) {
    const auto* piece = AddRow<TBaseEquip>(1, R"({"SuitId1r":7,"SuitId3r":9,"EightsuitId":3,"EightsuitId2r":4})");
    EXPECT_THAT(piece->SuitIdArr(), ElementsAre(7, 9));
    EXPECT_EQ(piece->ValueByName(u"SuitId"), 9);
    EXPECT_EQ(piece->ValueByName(u"EightsuitId"), 4);
    EXPECT_THAT(piece->DressProfessions, ElementsAre(0));
    EXPECT_EQ(AddRow<TBaseEquip>(2, "{}")->SuitId(), 0);
}

TEST_F(ItemRowsTest, ASuitHasFourEffects) {
    const auto* suit = AddRow<TSuit>(
        1,
        R"({"SEffect":"{\"8\":[],\"6\":[],\"4\":[],\"2\":[\"3_0.05_1\",\"5_120\"]}","SEffectIdDesc":"{\"2\":[7]}"})");
    ASSERT_EQ(suit->SuitEffects.size(), 4);
    EXPECT_EQ(suit->SuitEffects[3].SuitQuantity, 8u);
    const Json::TSuitEffect& first = suit->SuitEffects[0];
    EXPECT_THAT(first.Category, ElementsAre(3, 5));
    EXPECT_THAT(first.Value, ElementsAre(u"0.05"_s, u"120"_s));
    EXPECT_THAT(first.Percentage, ElementsAre(1, 0));
    EXPECT_THAT(first.EffectDesc, ElementsAre(u"7"_s));
}

TEST_F(ItemRowsTest, ItemsInTablesNameRewards) {
    using STRING_COMMON::GetItemNameByType;
    EXPECT_EQ(GetItemNameByType(1, 5), u"");
    EXPECT_EQ(STRING_SOULFORMATION::Wings_GeneralItemName(), u"");
    AddRow<TArticle>(5)->Name = u"Kunai"_s;
    AddRow<TArticle>(14111276)->Name = u"Essência"_s;
    AddRow<TConfigValue>(1)->Value = 5;
    EXPECT_EQ(GetItemNameByType(1, 5), u"Kunai");
    EXPECT_EQ(GetItemNameByType(4, 5), u"");
    EXPECT_EQ(GetItemNameByType(21, 40), u"Vigor");
    for (const qint32 type : {17, 21, 24, 25}) EXPECT_EQ(GetItemNameByType(type, 5), u"Essência") << type;
    EXPECT_EQ(STRING_SOULFORMATION::Wings_GeneralItemName(), u"Kunai");
}
} // namespace
