/*
 * Checks which loading pictures and which welcome background an agent number selects.
 */
#include "Resources/Constants/CONST_PLATE.h"

#include <gtest/gtest.h>

TEST(CONST_PLATE, PicturesOfEachEdition) {
    struct {
        quint32 Agent;
        qint32 Start, Battle, Welcome; // second start picture, second background
    } const cases[] = {{1, 10001, 2001, 838860800},  {75, 10001, 2001, 838860800}, {65, 10009, 2005, 838860800},
                       {73, 10019, 2001, 838860800}, {54, 10023, 2001, 838860800}, {109, 10005, 2003, 838860801},
                       {110, 10005, 2003, 838860801}};
    for (const auto& [agent, start, battle, welcome] : cases) {
        // Index 1 counts from zero. Agents 1 and 75 share all three numbers, while 73 and 54
        // differ from them in the start picture alone.
        EXPECT_EQ(CONST_PLATE::GetStartLoadingID(1, agent), start) << agent;
        EXPECT_EQ(CONST_PLATE::GetBattleLoadingID(1, agent), battle) << agent;
        EXPECT_EQ(CONST_PLATE::GetWelcomeID(agent), welcome) << agent;
    }
}
