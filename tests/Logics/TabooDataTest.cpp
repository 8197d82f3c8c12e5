/*
 * Checks the bag, the cells shown from it, the learned skills and the stages of TabooData. The
 * fixture adds two items, of types 1 and 3, with the same quality and stack size; the tests change
 * the bag by identifier and read it back by type. Stacks are split anew at each call of
 * GetVectorByType(), so a changed row shows at the next call.
 */
#include "Logics/Taboo/TabooData.h"

#include "Game.h"
#include "Logics/Characters/THero.h"
#include "Resources/Constants/CONST_TABOO.h"
#include "Rows.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {
constexpr quint32 First = CONST_TABOO::Configuration_Base + 1001, Third = First + 1;

struct TabooDataTest : Game {
    TabooData Data;
    TabooDataTest() {
        for (const auto& [id, type] : {std::pair(First, 1), {Third, 3}}) {
            auto* item = AddRow<TTabooConfig>(id);
            item->Type = type;
            item->Quality = 2;
            item->StackNum = 10;
            AddRow<TTabooAddition>(id, R"({"AdditiveEffect":"[[6,5]]","Synthesis":"[]","AddAttribute":"[[6,20]]"})");
        }
    }
    // The member pointer chooses the number read from the cells: Count unless told otherwise, or
    // SkillCount for learned skills.
    static QList<qint32> Counts(const TabooData::TCells& cells, qint32 TabooDataCell::*count = &TabooDataCell::Count) {
        QList<qint32> counts;
        for (const auto& cell : cells) counts.append((*cell).*count);
        return counts;
    }
};

TEST_F(TabooDataTest, CountsWhatIsInTheBag) {
    Data.AddBackPackageById(First, 7);
    Data.AddBackPackageById(First, 3); // the new total
    Data.AddBackPackageById(Third, 0); // shown all the same
    Data.AddBackPackageById(99, 5);    // no such item
    EXPECT_THAT(Counts(Data.GetVectorByType(1)), ElementsAre(3));
    EXPECT_THAT(Counts(Data.GetVectorByType(3)), ElementsAre(0));
    EXPECT_THAT(Counts(Data.GetVectorByType(4)), IsEmpty());
    EXPECT_TRUE(Data.GetBooleanToBagById(1, 1));
    EXPECT_FALSE(Data.GetBooleanToBagById(1, 2)); // of another type
    EXPECT_EQ(Data.GetJinShuCountById(First), 3);

    // A total of 0 takes an item of type 1 out of view, unlike one of type 3, which stays with the
    // count 0.
    Data.AddBackPackageById(First, 0);
    EXPECT_THAT(Counts(Data.GetVectorByType(1)), IsEmpty());
    Data.AddBackPackageById(Third, 1);
    // The first deletion lowers the count from 1 to 0 and leaves the cell; the second, at 0,
    // removes it.
    Data.DeleteBackPackageById(Third);
    EXPECT_THAT(Counts(Data.GetVectorByType(3)), ElementsAre(0));
    Data.DeleteBackPackageById(Third);
    EXPECT_THAT(Counts(Data.GetVectorByType(3)), IsEmpty());
}

TEST_F(TabooDataTest, ShowsStacks) {
    // With a stack size of 10, 25 pieces show as 10, 10 and 5, while GetCountById() still gives
    // the whole.
    Data.AddBackPackageById(First, 25);
    EXPECT_THAT(Counts(Data.GetVectorByType(1)), ElementsAre(10, 10, 5));
    EXPECT_EQ(Data.GetCountById(First), 25);
    FindRow<TTabooConfig>(First)->StackNum = 0; // never splits
    EXPECT_THAT(Counts(Data.GetVectorByType(1)), ElementsAre(25));
}

TEST_F(TabooDataTest, ShowsASkillForEachTimeThatItWasLearned) {
    const auto hero = Create<THero>(1);
    for (const quint32 id : {First, Third}) {
        const auto cell = Create<TabooDataCell>();
        cell->SetValueById(id);
        // A count of 3 shows as three cells of 1, but a count of 0 still shows one cell, which
        // gives 1, 1, 1, 0.
        cell->SkillCount = id == First ? 3 : 0;
        hero->AddTaboo(cell);
    }
    EXPECT_THAT(Counts(TabooData::GetTabooDataCellVector(*hero, 0, 2), &TabooDataCell::SkillCount),
                ElementsAre(1, 1, 1, 0));
    // Splitting for display must not change the hero's own cell.
    EXPECT_EQ(hero->TabooMounted()[0]->SkillCount, 3);
    EXPECT_THAT(TabooData::GetTabooDataCellVector(*hero, 1, 2), IsEmpty());
    EXPECT_EQ(TabooData::GetAllValueByType(1), 20u * 4 + 5 + 20 * 5 + 5); // the other steps have no row
}

TEST_F(TabooDataTest, StandsAtAStage) {
    AddRow<TTabooBattle>(1001)->Location = 13;
    AddRow<TTabooBattle>(1002)->Location = 20;
    Data.SetCurGuanQia(1001);
    EXPECT_EQ(Data.CurSceneIdentifier(), 13);
    EXPECT_EQ(Data.CurSceneCode, 3);
    // Stage 5 has no row, so the scene falls back to 0 instead of staying at 13.
    Data.SetCurGuanQia(5);
    EXPECT_EQ(Data.CurSceneIdentifier(), 0);

    Data.AddGuanQiaVec(1001, false);
    Data.AddGuanQiaVec(1002, false);
    // Adding 1001 again updates its flag in place: the size stays 2, and 1002 keeps index 1.
    Data.AddGuanQiaVec(1001, true);
    ASSERT_EQ(Data.GuanQiaVec().size(), 2);
    EXPECT_TRUE(Data.GetGuanQiaCellByConfig(*FindRow<TTabooBattle>(1001))->IsGetRewards);
    EXPECT_EQ(Data.GuanQiaVec()[1]->ScreenId, 20u);
}
} // namespace
