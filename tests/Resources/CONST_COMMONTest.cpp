/*
 * Checks the level, memory, reward and list helpers of CONST_COMMON against fixed inputs and
 * results, among them the values on both sides of a limit.
 */
#include "Resources/Constants/CONST_COMMON.h"

#include <gtest/gtest.h>

using namespace CONST_COMMON;

// The thousands pick a base and the rest is added to it: 1037 gives 120 + 37 = 157, and 2999 gives
// 170 + 999 = 1169. Below 1000 a level is its own result, and -1 wraps to the largest quint32.
TEST(CONST_COMMON, ComparesLevelsOfAllTiers) {
    const std::pair<qint32, quint32> cases[] = {{85, 85},     {999, 999},  {1000, 120}, {1037, 157},     {2000, 170},
                                                {2999, 1169}, {3000, 220}, {3005, 225}, {-1, 4294967295}};
    for (const auto& [level, logic] : cases) EXPECT_EQ(GetMainHeroLogicLevel(level), logic) << level;
}

TEST(CONST_COMMON, MemoryMark) {
    EXPECT_FALSE(GAME_MemCriticalUpperLimit(716799999));
    EXPECT_TRUE(GAME_MemCriticalUpperLimit(716800000));
}

TEST(CONST_COMMON, ItemsOfRewards) {
    struct {
        // Type 4 looks its code up here; a code without an article gives 0.
        quint32 GetArticleIdByValue(qint32 value) const { return value == 11100101 ? 14100043 : 0; }
    } articles;
    struct {
        qint32 Type, Code;
        quint32 Item;
    } const cases[] = {
        {0, 0, 14100022},        {0, 2, 14100024},  {0, 3, 14100025},   {1, 14100022, 14100022}, {2, 9, 14100025},
        {4, 11100101, 14100043}, {4, 1, 0},         {7, 2, 2},          {7, 6, 14100064},        {12, 2, 2},
        {13, 8, 14101021},       {13, 9, 14111283}, {13, 15, 14111289}, {13, 16, 14111273},      {21, 0, 14111273},
        {-1, -1, 4294967295}};
    for (const auto& [type, code, item] : cases)
        EXPECT_EQ(GetItemIDByType(type, code, &articles), item) << type << " " << code;
    EXPECT_EQ(RewardIDToTemplateID(4, 11100102), 14100044u);
    EXPECT_EQ(RewardIDToTemplateID(1, 0), 0u);
}

TEST(CONST_COMMON, ListsAnswerWhatTheyDoNotHold) {
    EXPECT_EQ(BASEATTRIBUTENAMES.IndexOf(44), 53);
    EXPECT_EQ(BASEATTRIBUTENAMES.IndexOf(5), -1);
    // An index outside the list, on either side, reads as 0 or as an empty string.
    EXPECT_EQ(QUALITYCOLOR_INDEX[-1], 0u);
    EXPECT_EQ(QUALITYCOLOR_INDEX[9], 0u);
    EXPECT_EQ(QString(QUALITYCOLOR_INDEX_1[9]), QString());
}
