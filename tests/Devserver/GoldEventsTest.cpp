#include "devserver/GoldEvents.h"

#include "devserver/EventWeeks.h"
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

// Until Monday the end stays where it is. Then his place pays by mail, and his gold no longer counts.
TEST_F(GoldEventsTest, AWeekEndsWithALetter) {
    Player& ana = World::Here().Named(u"ana"_s);
    ana.Spent = 20'000;
    const TEventWeek week = EventWeek();
    EXPECT_LE(week.Begin, World::Here().Now());
    const auto letters = [&](const QString& event) {
        const Value::Items all = ana.All()[u"States"][u"Mail"][u"Content"][u"All"].AsList();
        Value::Items sent;
        for (const Value& letter : all)
            if (letter[u"Subject"].ToText() == event) sent += letter;
        return sent;
    };
    World::Here().SkipWeek();
    ana.LiveOn();
    EXPECT_EQ(EventWeek().Begin, week.End);
    ASSERT_EQ(letters(u"Ranking de gastos"_s).size(), 1);
    EXPECT_EQ(letters(u"Ranking de gastos"_s)[0][u"AccessoryNumList"][0].ToInt(), 3'000); // 15 percent of his gold
    EXPECT_EQ(ana.Items.Count(14100001), 12); // from the Morvath, which he hadn't collected
    World::Here().SkipWeek();
    ana.LiveOn();
    for (const QString& event : {u"Ranking de gastos"_s, u"Festa do Noel"_s, u"Treino do Morvath"_s})
        EXPECT_EQ(letters(event).size(), 1) << event.toStdString();
    ana.Spent += 20'000;
    World::Here().SkipWeek();
    ana.LiveOn();
    EXPECT_EQ(ana.Items.Count(14100001), 24) << "it begins anew each week";
}
} // namespace
