/*
 * Covers the rankings by recharge and by spending, two windows opened on the same layout. A test
 * answers as the server would and reads texts, tabs or the request that follows. Time is an input
 * too: moving the clock on makes a window ask for its ranking again and brings an event to its
 * end. Glows keeps the latest value passed to the CheckIconEffect hook, which the fixture sets
 * before a window opens.
 */
#include "Processors/Game/Lobby/Events/RankEvents/TProcessorRankEvent.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorRankEventTest : Lobby {
    TProcessorRankEventTest() {
        AddTable<TArticle>(u"Article"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
    }
    bool Glows = false;
};

TEST_F(TProcessorRankEventTest, AScoreBringsRewards) {
    const auto window = Open<TProcessorRechargeRank>(u"-RankEvent"_s);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_RechargeRank_LoadInfoReq), 1);
    // Recharging has a single ranking, so the tab for a second one is hidden. The spending window
    // further down does use it.
    EXPECT_FALSE(Part("MC_Tab1").Visible());
    // No reward list has come yet, so a score of 90 can't be compared with anything and the icon
    // glows just in case. The list then shows that the lowest reward needs 100, and the glow goes
    // out until the score gets there.
    TheServer.Answer(*window, PACKETID_SC_RechargeRank_ChangeStatusRet, 90u); // there may be one
    EXPECT_TRUE(Glows);
    Click("MC_Tab2");
    TheServer.Take(PACKETID_CS_RechargeRank_LoadRewardReq);
    TheServer.Answer(*window, PACKETID_SC_RechargeRank_LoadRewardRet, 0,
                     TPerRewards{90, {{4, -1, 100, {{14100061, 5}}}, {5, -1, 500, {}}}});
    EXPECT_FALSE(Glows);
    TheServer.Answer(*window, PACKETID_SC_RechargeRank_ChangeStatusRet, 100u);
    EXPECT_TRUE(Glows);
    Click("mc_list/0/Btn_Get");
    // The request carries the reward's own number, 4, and not its row, 0. Once it is taken, the
    // next one needs 500 against a score of 100, so there is nothing left to glow for.
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_RechargeRank_GetRewardReq), 4);
    TheServer.Answer(*window, PACKETID_SC_RechargeRank_GetRewardRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nAlma Ninja Azul*5\n"_s);
    EXPECT_EQ(Text("mc_list/0/Btn_Get/Caption"), u"Recebido"_s);
    EXPECT_FALSE(Glows);
}

TEST_F(TProcessorRankEventTest, OnlyTheRankingIsAskedForAgain) {
    const auto window = Open<TProcessorRechargeRank>(u"-RankEvent"_s);
    // Drops the opening request. Otherwise the next Take could be met by it and not by the one
    // sent after five minutes.
    TheServer.Forget();
    Clock::Advance(300'000);
    TheServer.Take<qint32>(PACKETID_CS_RechargeRank_LoadInfoReq);
    SLobbyNews->Day.Tell();
    TheServer.Take<qint32>(PACKETID_CS_RechargeRank_LoadInfoReq);
    Click("MC_Tab2");
    TheServer.Take(PACKETID_CS_RechargeRank_LoadRewardReq);
    // On the reward tab the same five minutes pass in silence. Mounting the window again asks for
    // rewards and not for the ranking, which shows that the chosen tab was kept.
    Clock::Advance(300'000);
    EXPECT_TRUE(TheServer.Silent());
    window->Unmount();
    window->Mount();
    TheServer.Take(PACKETID_CS_RechargeRank_LoadRewardReq);
}

TEST_F(TProcessorRankEventTest, AnEventIsProlonged) {
    const auto window = Open<TProcessorRechargeRank>(u"-RankEvent"_s);
    const auto open = [&](quint32 seconds) {
        TheServer.Answer(*window, PACKETID_SC_RechargeRank_OpenActivityRet, quint8(1),
                         STimingCore->GetServerTick() + seconds);
    };
    const auto isOpenAfter = [](qint64 milliseconds) {
        Clock::Advance(milliseconds);
        STimingCore->Update();
        return SLogicsCore->NewActivityModes()->getActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_RechargeRank);
    };
    // Counted in seconds: the first end is at 12, and the event is still open at 9 and 11. The
    // second packet comes at 11 and moves the end to 31, so it is open at 20 and over at 40. An
    // end left standing from the first packet would close it too early.
    open(12);
    EXPECT_TRUE(isOpenAfter(9'000));
    EXPECT_TRUE(isOpenAfter(2'000));
    open(20);
    EXPECT_TRUE(isOpenAfter(9'000)) << "the first end has passed";
    EXPECT_FALSE(isOpenAfter(20'000));
}

TEST_F(TProcessorRankEventTest, RechargesAreToldBriefly) {
    const auto window = Open<TProcessorRechargeRank>(u"-RankEvent"_s);
    TheServer.Answer(*window, PACKETID_SC_RechargeRank_LoadInfoRet, 0, 1u, 2u, 3u, 4u, u"Ouro"_s,
                     u"Compre <b>ouro</b>"_s, 3u, 70u, 0u, quint16(1), 0u, 9u, 1u, u"Ana"_s, 900u, 1u, quint16(1), 2u,
                     5u, 14100061u, 20u);
    // Tags are cut out and the words between them stay. Further down, the ranks 2 and 5 of the
    // packet become one span of places.
    EXPECT_EQ(Text("TF_Desc"), u"Compre ouro"_s);
    EXPECT_EQ(Text("TF_Score"), u"70"_s);
    EXPECT_EQ(Text("mc_list/0/TF_Name"), u"Ana"_s);
    EXPECT_EQ(Text("MC_Standing/mc_rewards/0/TF_Rank"), u"2º a 5º"_s);
    EXPECT_FALSE(Part("MC_Standing/BTN_Help").Visible()); // it has nothing to say
    Clock::Advance(300'000);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_RechargeRank_LoadInfoReq), 1);
}

TEST_F(TProcessorRankEventTest, SpendingHasTwoRankings) {
    const auto window = Open<TProcessorConsumeRank>(u"-RankEvent"_s);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_ConsumeRank_LoadInfoReq), 1);
    TConsumeRank event;
    event.Ranking = {3, 70, 5, 7, 0, 0, {{0, 9, 1, u"Ana"_s, 900, 1}}, {{1, 3, {{14100061, 5}}, 500, 10}}};
    event.Ranking2.PerRank = 8;
    // The flag true goes with a configuration in the same packet. That is built from a pointer to
    // event, so event has to exist until the call is done.
    TheServer.Answer(*window, PACKETID_SC_ConsumeRank_LoadInfoRet, 0, event, true, TConsumeRankConfig{&event});
    EXPECT_EQ(Text("MC_Standing/TF_Place"), u"3º"_s);
    EXPECT_EQ(Text("MC_Return/TF_Now"), u"7%"_s);
    Click("MC_Tab1"); // what the places bring is known by now
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_ConsumeRank_LoadInfoReq), 0);
    EXPECT_EQ(Text("MC_Standing/TF_Place"), u"8º"_s);
    // This answer has no configuration with it. The span from 1 to 3 must still be there from the
    // first answer, since the window no longer asks for it.
    TheServer.Answer(*window, PACKETID_SC_ConsumeRank_LoadInfoRet, 0, event, false);
    Click("MC_Tab0");
    EXPECT_EQ(Text("MC_Standing/mc_rewards/0/TF_Rank"), u"1º a 3º"_s);
}
} // namespace
