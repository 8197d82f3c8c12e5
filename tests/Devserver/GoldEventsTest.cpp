#include "devserver/GoldEvents.h"

#include "devserver/World.h"
#include "devserver/game/GameAnswers.h"

#include <gtest/gtest.h>

namespace {
struct GoldEventsTest : testing::Test {
    GoldEventsTest() {
        World::Here().Begin();
        Answers.AddFeatures();
    }
    ~GoldEventsTest() override { World::Here().Begin(); }
    GameAnswers Answers;
};

TEST_F(GoldEventsTest, EachPurchaseAndTheTotalPayOnce) {
    Player& ana = World::Here().Named(u"ana"_s);
    TellGoldBought(ana, 250); // the reward of such a purchase
    EXPECT_EQ(ana.Amount(CONST_CHARACTER::BASEINFOINDEX_BlueSoul), 10);
    EXPECT_EQ(ana.Items.Count(14100001), 0);
    TellGoldBought(ana, 50); // that of the first total
    TellGoldBought(ana, 50);
    EXPECT_EQ(ana.Amount(CONST_CHARACTER::BASEINFOINDEX_BlueSoul), 10);
    EXPECT_EQ(ana.Items.Count(14100001), 5);
}
} // namespace
