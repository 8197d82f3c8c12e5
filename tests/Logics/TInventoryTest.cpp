/*
 * Checks what items do in lists, slots, the pool and the warehouse. Lists time, sort, count and
 * delete their items, while a slot holds one item and releases it when another takes its place.
 * Listed builds a list from short descriptions, and Templates turns it back into numbers that can
 * be compared after each operation.
 */
#include "Logics/Inventories/TPoolInventory.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/Warehouse/TWarehouse.h"

using namespace CONST_INVENTORY;

namespace {
using TInventoryTest = Game;

struct Stack {
    quint32 IDTemplate = 0, SortIndex = 0, UpgradingLevel = 0, RequirementLevel = 0, Quantity = 1;
};
TInventories Listed(const std::vector<Stack>& stacks) {
    TInventories list;
    for (const Stack& stack : stacks) {
        // The identifier pair is 1 and the template, so stacks of one template share it too.
        const auto item = Create<TAppliance>(1u, stack.IDTemplate);
        item->IDTemplate = stack.IDTemplate;
        item->SortIndex = stack.SortIndex;
        item->UpgradingLevel = stack.UpgradingLevel;
        item->RequirementLevel = stack.RequirementLevel;
        item->Quantity = stack.Quantity;
        list.Add(item);
    }
    return list;
}
QList<quint32> Templates(const TInventories& list) {
    QList<quint32> templates;
    for (const TInventory* item : list) templates += item->IDTemplate;
    return templates;
}

TEST_F(TInventoryTest, CountsDownToItsEnd) {
    TInventories list;
    const auto item = Create<TAppliance>();
    list.Add(item);
    const auto pass = [&](qint64 milliseconds) {
        // The order matters: the clock moves, the timing core takes up the new time, and only then
        // does the list count down.
        Clock::Advance(milliseconds);
        STimingCore->Update();
        list.TimingUpdate();
        return std::pair(item->TimingTime(), item->TimingState());
    };
    item->SetTimingState(TIMINGSTATE_Unstarted);
    item->SetTempTimingTime(7);
    // An item that hasn't been started reports 0 and ignores the 7 it was given.
    EXPECT_EQ(pass(1000), std::pair(0u, TIMINGSTATE_Unstarted));

    item->SetTimingState(TIMINGSTATE_Started);
    item->SetTempTimingTime(10);
    // Remaining time is rounded up to whole seconds: 9.001 s is shown as 10 and 0.001 s as 1. Only
    // at the full 10,000 ms does it reach 0 and expire.
    EXPECT_EQ(pass(999), std::pair(10u, TIMINGSTATE_Started));
    EXPECT_EQ(pass(9000), std::pair(1u, TIMINGSTATE_Started));
    EXPECT_EQ(pass(1), std::pair(0u, TIMINGSTATE_Expired));
    // Time beyond the end neither wraps below 0 nor changes the state.
    EXPECT_EQ(pass(5000), std::pair(0u, TIMINGSTATE_Expired));
}

TEST_F(TInventoryTest, ComesBackFromThePoolAsNew) {
    const auto pool = Create<TPoolInventory>();
    TEquipment* piece = pool->AcquireEquipment(1, 2);
    piece->RequirementLevel = 1001;
    EXPECT_TRUE(piece->IsEpic());
    piece->Display = 3;
    piece->SuitMemberId = {5};
    piece->SuitData.MaxCount = 6;
    piece->GiftedStoneItems.Add(pool->AcquireAppliance());
    // Nothing holds the piece, so this pass takes it back, and the next one acquired is the same
    // object.
    pool->Update();

    ASSERT_EQ(pool->AcquireEquipment(3), piece);
    EXPECT_EQ(piece->Identifier0(), 3u);
    EXPECT_FALSE(piece->IsEpic());
    // A new piece starts with 7 here, not 0, so recycling has to restore that value.
    EXPECT_EQ(piece->Display, 7);
    EXPECT_EQ(piece->SuitMemberId.size() + piece->SuitData.MaxCount + piece->GiftedStoneItems.Count(), 0);
}

TEST_F(TInventoryTest, ListsSort) {
    auto list = Listed({{1, 1, 0, 90}, {2, 2, 9, 10}, {3, 1, 5, 20}, {4, 1, 5, 20}});
    list.Sort();
    // Sort puts the lower SortIndex first, then the higher upgrading level, which outweighs item
    // 1's requirement of 90. Items 3 and 4 are equal, and the higher template leads.
    EXPECT_EQ(Templates(list), QList<quint32>({4, 3, 1, 2}));
    list.SortCopy();
    // SortCopy lets the upgrading level decide first, so item 2 with its 9 moves from last to
    // first.
    EXPECT_EQ(Templates(list), QList<quint32>({2, 4, 3, 1}));
}

TEST_F(TInventoryTest, ListsCountAndDeleteByTemplate) {
    auto list = Listed({{7, 0, 0, 0, 30}, {8}, {7, 0, 0, 0, 12}});
    // Quantities are added up over both stacks, 30 + 12.
    EXPECT_EQ(list.GetAllCountByTempletID(7), 42u);
    EXPECT_EQ(list.GetAllCountByTempletID(9), 0u);
    // Only one stack of template 7 goes, and the absent 9 changes nothing. With 8 deleted by its
    // identifier, one 7 is left.
    list.DeleteInventoryByTempletID(7);
    list.DeleteInventoryByTempletID(9);
    list.DeleteInventoryByIdentifier(1, 8);
    EXPECT_EQ(Templates(list), QList<quint32>({7}));
}

TEST_F(TInventoryTest, SlotsHoldTheirItem) {
    TCollectionInventory slots(4);
    const auto first = Create<TEquipment>(1u, 2u), second = Create<TEquipment>(1u, 3u);
    slots.SetInventoryByIndex(2, first);
    // Filling an occupied slot releases the old item, which can then no longer be found by its
    // identifier.
    slots.SetInventoryByIndex(2, second);
    EXPECT_EQ(first->StubReferences().Count(), 0);
    EXPECT_EQ(second->StubReferences().Count(), 1);
    EXPECT_EQ(slots.GetInventoryByIdentifier(1, 3), slots.GetInventoryByIndex(2));
    EXPECT_FALSE(slots.GetInventoryByIdentifier(1, 2));
    // Four slots end at index 3, and one beyond gives null rather than an exception.
    EXPECT_FALSE(slots.GetInventoryByIndex(4));
}

TEST_F(TInventoryTest, WarehouseResetsAllButItsCurrentCapacity) {
    TWarehouse warehouse;
    warehouse.BackpackCapacity = warehouse.CurrentCapacity = 80;
    warehouse.Gems() = Listed({{1}});
    // The backpack returns to 60 and the gems are emptied, but the 80 of the current capacity
    // survives.
    warehouse.Reset();
    EXPECT_EQ(warehouse.BackpackCapacity, 60u);
    EXPECT_EQ(warehouse.CurrentCapacity, 80u);
    EXPECT_EQ(warehouse.GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Gems).Count(), 0);
    // Unlike a slot, a backpack index out of range throws.
    EXPECT_THROW(warehouse.GetBackpackByIndex(8), Failure);
}
} // namespace
