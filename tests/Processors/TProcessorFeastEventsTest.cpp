/*
 * Tests three holiday windows: a wheel that gives rewards for recharging, Christmas socks with a
 * ranking, and a gift from Santa Claus. Each test opens its window, answers the request for its
 * data and then follows the clicks. The main concern is timing: rewards are told only when the
 * wheel stands, impatient clicks send nothing, and a feast that ends closes its window.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/NewActivity/TFeastEvents.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorChristmasDay.h"
#include "Processors/Game/Lobby/Events/FeastEvents/TProcessorDayRechargeGift.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorFeastEventsTest : Lobby {
    TProcessorFeastEventsTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
    }
};

TEST_F(TProcessorFeastEventsTest, TheWheelTellsWhenItStands) {
    const auto window = Open<TProcessorDayRechargeGift>(u"-DayRecharge"_s);
    TheServer.Take(PACKETID_CS_DayRechargeGift_Info_Req);
    TDayRechargeGift gift;
    // Row 0 has no reward, so its button is dead. Row 1 is known to the server by its 500, which
    // the request carries.
    gift.BoxList = {{1, 100, {}}, {0, 500, {{14100061, 5}}}};
    TheServer.Answer(*window, PACKETID_SC_DayRechargeGift_Info_Ret, gift);
    EXPECT_TRUE(Text("MC_Row1/TF_chongzhi").contains(u"500"_s));
    Click("MC_Row0/BTN_turn"); // nothing waits there
    Click("MC_Row1/BTN_turn");
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_DayRechargeGift_Award_Req), 500);
    Click("MC_Row1/BTN_turn"); // he is impatient
    EXPECT_TRUE(TheServer.Silent());
    // Twelve rewards of 700 are more than one text holds: ten lines come first, then the other
    // two.
    const TDayRechargeAward award{4, QList<TDayRechargeAward::TReward>(12, {0, 0, 700})};
    TheServer.Answer(*window, PACKETID_SC_DayRechargeGift_Award_Ret, 0, award);
    EXPECT_EQ(Told, QStringList());
    // Moves the clock and the window on until something is told, for 200 rounds at most, and
    // counts the reward lines in it.
    const auto lines = [this] { // of the next text
        for (int i = 0; i < 200 && Told.isEmpty(); ++i) {
            STimingCore->Update();
            Run();
        }
        return TakeTold().count(u"*700"_s);
    };
    EXPECT_EQ(lines(), 10);
    // The pointer may have made several full turns. The remainder drops them, so that only the
    // direction counts: half a turn from the top, give or take 0.01 degrees.
    EXPECT_NEAR(std::remainder(Part("mc_pointer").Rotation() + 180, 360), 0, 0.01);
    EXPECT_EQ(lines(), 2);
    // Fresh data makes the row ready for another turn.
    TheServer.Answer(*window, PACKETID_SC_DayRechargeGift_Info_Ret, gift); // once more
    Click("MC_Row1/BTN_turn");
    TheServer.Answer(*window, PACKETID_SC_DayRechargeGift_Award_Ret, 0, award);
    // The window goes while the wheel still turns, and the rewards must be told all the same.
    window->Unmount(); // he doesn't wait for it
    EXPECT_EQ(lines(), 10);
}

TEST_F(TProcessorFeastEventsTest, SocksAreOpened) {
    const auto window = Open<TProcessorChristmasDay>(u"-ChristmasDay"_s);
    TheServer.Take(PACKETID_CS_ChristmasDay_LoadInfoReq);
    TChristmasDay feast;
    // The text is taken from the second entry. %0 becomes the 30 recharged, and the tags don't
    // show in the field.
    feast.DescListNew = {u""_s, u"Ouro: <b>%0</b>"_s};
    feast.Recharge = 30;
    feast.SocksNum = 1;
    TheServer.Answer(*window, PACKETID_SC_ChristmasDay_LoadInfoRet, feast);
    EXPECT_EQ(Text("TF_chongzhi"), u"Ouro: 30"_s);
    Click("MC_Box"); // he has none, and the server says so
    TheServer.Take(PACKETID_CS_ChristmasDay_BuyBoxReq);
    Click("MC_Sock");
    TheServer.Take(PACKETID_CS_ChristmasDay_BuySockReq);
    TheServer.Answer(*window, PACKETID_SC_ChristmasDay_BuySockRet, 0, 0);
    TheServer.Take(PACKETID_CS_ChristmasDay_LoadInfoReq); // it brought points
    TChristmasRanking ranking;
    ranking.Ranking.RankInfoList = {{0, 9, 2, u"Ana"_s, 900, 1}};
    ranking.Ranking.RankRewardList = {{1, 1, {}, 800}, {2, 5, {{14100061, 5}}, 300}};
    Click("Btn_rank");
    TheServer.Answer(*window, PACKETID_SC_ChristmasDay_LoadRankInfoRet, ranking);
    // The first row of the list is the second reward, with its 300, and not the first, with 800.
    EXPECT_TRUE(Text("MC_Rank/mc_list/0/TF_Need").contains(u"300"_s));
    // Drops what is still waiting, so that the next request can only come from the news of a new
    // day.
    TheServer.Forget();
    SLobbyNews->Day.Tell(); // another feast may have begun
    TheServer.Take(PACKETID_CS_ChristmasDay_LoadInfoReq);
    const auto open = [] {
        return SLogicsCore->ActivityThirdModes()->getActivityStatus(CONST_SHORTCUTS::TYPE_ActiveListThird_ChristmasDay);
    };
    // The first number opens or ends the feast. It must reach the shared list of activities, not
    // just this window.
    TheServer.Answer(*window, PACKETID_SC_ChristmasDay_OpenActiveRet, 1u, 0u);
    EXPECT_TRUE(open());
    TheServer.Answer(*window, PACKETID_SC_ChristmasDay_OpenActiveRet, 0u, 0u);
    EXPECT_FALSE(open());
    EXPECT_EQ(Closed, 1);
}

TEST_F(TProcessorFeastEventsTest, SantaClausGivesOnce) {
    const auto window = Open<TProcessorSantaClaus>(u"-SantaClaus"_s);
    TheServer.Take(PACKETID_CS_SantaClaus_LoadInfo_Req);
    TheServer.Answer(*window, PACKETID_SC_SantaClaus_LoadInfo_Ret, 0, 0, 14100061u, 1, u"Ho"_s);
    Click("BTN_Reward");
    TheServer.Take(PACKETID_CS_SantaClaus_GetReward_Req);
    // The first click is still unanswered, so this one must not ask for a second gift.
    Click("BTN_Reward");
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_SantaClaus_GetReward_Ret, 0);
    EXPECT_TRUE(Part("MC_Got").Visible());
    EXPECT_FALSE(Part("BTN_Reward").Visible());
}
} // namespace
