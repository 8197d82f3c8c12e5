/*
 * Checks the widgets that several ladders share: the point shop, the ranking and the age of a
 * fight report. Shop and ranking know nothing of their ladder; it hands them texts, numbers and
 * callbacks in a struct, and here the test does so with local variables.
 */
#include "Processors/Game/Lobby/Common/Widgets/TProcessorPointMall.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Common/Widgets/TUIFightReports.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Resources/Strings/STRING_LADDERS.h"
#include "Tables.h"

using namespace STRING_LADDERS;

namespace {
using TProcessorPointMallTest = Lobby;

TEST_F(TProcessorPointMallTest, SellsWhatThePlayerHasThePointsFor) {
    AddTable<TArticle>(u"Article"_s);
    const auto mall = Open<TProcessorPointMall>(u"-Ladders"_s);
    quint32 points = 250;
    QList<std::pair<quint32, quint32>> bought;
    TPointMallGoods goods{.Title = u"Loja"_s, .Points = u"Pontos"_s};
    goods.Offers = {{.Identifier = 7, .Item = 14100061, .Price = 100},
                    {.Identifier = 8, .Item = 14100062, .Price = 300}};
    // Asks for the points each time instead of keeping a copy, so changing the variable below is
    // enough to make the player poorer.
    goods.OnQueryPoints = [&] { return points; };
    goods.OnMallBuy = [&](quint32 offer, quint32 count) { bought.emplaceBack(offer, count); };
    mall->Open(goods);
    EXPECT_EQ(Text("TF_Title"), u"Loja"_s);
    EXPECT_EQ(Text("TF_Points"), FORMAT_Points.Arg(u"Pontos"_s, 250));

    // 250 points pay for two at 100, so further clicks leave the count at 2 and the price at 200.
    for (int i = 0; i < 3; ++i) Click("MC_Quantity/BTN_Add"); // he can pay for two
    EXPECT_EQ(Text("TF_Price"), u"200"_s);
    Click("BTN_Buy");
    EXPECT_EQ(bought.takeFirst(), std::pair(7u, 2u));
    points = 50;
    // Has the shop read the points again. With 50 left not even one can be paid for, and the click
    // must not reach OnMallBuy.
    mall->UpdateNinjaPointUI();
    Click("BTN_Buy");
    EXPECT_TRUE(bought.isEmpty());
    Click("BTN_Close");
    EXPECT_FALSE(mall->Visible());
}

TEST_F(TProcessorPointMallTest, RankingShowsItsPlaces) {
    const auto rank = Open<TProcessorLadderRank>(u"-Ladders"_s);
    int fetched = 0;
    rank->Open(
        {.Title = u"Ranking"_s, .Places = {{1, u"<b>Ana"_s, u"S1"_s, u"90"_s}}, .OwnRank = 12, .OnFetchReward = [&] {
             ++fetched;
         }});
    // Names come from players, so a tag in one shows as text.
    EXPECT_EQ(Text("MC_Row_0/TF_Name"), u"<b>Ana"_s);
    EXPECT_FALSE(Part("MC_Row_1").Visible());
    EXPECT_EQ(Text("TF_OwnRank"), FORMAT_OwnRank.Arg(12));
    Click("BTN_Reward");
    EXPECT_EQ(fetched, 1);
    // Opening it again with nothing must clear what the last ladder left: no own rank, and without
    // a callback no reward button.
    rank->Open({});
    EXPECT_EQ(Text("TF_OwnRank"), STRING_NoRank);
    EXPECT_FALSE(Part("BTN_Reward").Visible());
}

TEST_F(TProcessorPointMallTest, FightsHaveAnAge) {
    // Now is ten in the morning, counted from midnight, so that "today" began ten hours ago.
    constexpr quint32 hour = 3600, day = 24 * hour, now = 20000 * day + 10 * hour;
    STimingCore->SetServerTime(now);
    const auto& ages = STRING_ARENA::ARENA_Report_WhenVect;
    const struct {
        quint32 When;
        QString Age;
    } cases[] = {{now, ages[0]},
                 {now - 9 * hour, ages[0]},
                 {now - 11 * hour, ages[1]},
                 {now - 3 * day - 1, ages[4]},
                 {now - 6 * day - hour, ages[7]},
                 {now - 10 * day, ages[8]},
                 {now + 1, ages[0]}}; // told by a clock that is ahead
    // For the fight that lies a second ahead the unsigned difference wraps to 4294967295, and yet
    // it has to count as today's.
    for (const auto& each : cases) EXPECT_EQ(FightAge(each.When), each.Age) << now - each.When;
}
} // namespace
