/*
 * Plays the server to the lobby's welfare windows and to the activity data processor. Each test
 * opens or creates a processor, answers it with packets, clicks parts by their path, and then
 * checks which requests went out, which message the player was told and whether the icon glows. A
 * request is taken from the fake server by its packet id, and a check for silence after that shows
 * that the clicks sent nothing more. The state of a window carries over from one step to the next,
 * so the steps within a test cannot be reordered.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Daily/SignIn/TProcessorDailySign.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorOnLineLiBao.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
struct WelfareTest : Lobby {
    WelfareTest() {
        AddTable<TArticle>(u"Article"_s);
        // Both numbers are dropped, so Glows holds the latest state reported for whichever icon it
        // was.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        // Noon on the 5th makes day 5 today, which is the day that the signing test expects to be
        // committed.
        STimingCore->SetServerTime(quint32(Calendar::Of(2026, 12, 5, 12).Seconds()));
    }
    bool Glows = false;
};

TEST_F(WelfareTest, ADayIsSignedOnce) {
    AddTable<TSignReward>(u"SignReward"_s);
    AddTable<TSignReward_Circle>(u"SignReward_Circle"_s);
    AddTable<TSignContinuous>(u"SignContinuous"_s);
    const auto window = Open<TProcessorDailySign>(u"-DailySign"_s);
    // The list covers days 1 to 5: day 2 was missed and day 5, today, is still open. Its three
    // signed days and the two commits answered below add up to the total of 5.
    TheServer.Answer(*window, PACKETID_SC_Sign_Load, 0, TDailySignState{{1, 0, 1, 1, 0}, 11, 3, 2});
    TheServer.Answer(*window, PACKETID_SC_Reward_NewInfo,
                     QList<TSignNewReward>{{1, TSignNewReward::STATE_Taken}, {2, TSignNewReward::STATE_CanGet}});
    EXPECT_TRUE(Glows);
    TheServer.Forget();
    // Of the three clicks only the one on today may reach the server; the single request taken
    // below carries 5.
    Click("MC_Day_1"); // signed
    Click("MC_Day_6"); // still to come
    Click("MC_Day_5");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Sign_Commit), 5u);
    EXPECT_TRUE(TheServer.Silent());
    // Signing day 2 afterwards must leave the icon glowing, since today is still unsigned; only
    // the answer for day 5 puts it out.
    TheServer.Answer(*window, PACKETID_SC_Sign_Commit, 0, 2u); // one that he had missed
    EXPECT_TRUE(Glows);
    TheServer.Answer(*window, PACKETID_SC_Sign_Commit, 0, 5u);
    EXPECT_FALSE(Glows);
    EXPECT_EQ(Text("TF_Total"), u"5"_s);
    // Midnight of the 6th opens the next day. No packet tells the window so; it has to notice from
    // the clock during Run.
    STimingCore->SetServerTime(quint32(Calendar::Of(2026, 12, 6, 0).Seconds()));
    Run();
    EXPECT_TRUE(Glows); // a new day
    TheServer.Forget();

    Click("Btn_GetReward");
    TheServer.Take(PACKETID_CS_Sign_Reward);
    TheServer.Answer(*window, PACKETID_SC_Sign_Reward, 0, 99u); // it was the last one
    EXPECT_EQ(TakeTold(), u"~Parabéns! Você recebeu: 2000 de prata\n"_s);
    // The window asks for the circle by itself once the last reward is taken. From then on the
    // same button sends the circle's request instead of the sign reward's.
    TheServer.Take(PACKETID_CS_Load_CircleReq);
    TheServer.Answer(*window, PACKETID_SC_Load_CircleRet, TCircleState{1, 7, 1});
    Click("Btn_GetReward");
    TheServer.Take(PACKETID_CS_Reward_CircleReq);
    TheServer.Answer(*window, PACKETID_SC_Reward_CircleRet, 0, 2u);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nOuro*50"_s);
    // The two parts stand for the rewards 1 and 2 loaded above, counted from 0. Reward 1 is
    // already taken, and the second click on reward 2 comes while its request is unanswered, so
    // just one request may go out.
    Click("MC_New_0/Btn_Get"); // taken
    Click("MC_New_1/Btn_Get");
    Click("MC_New_1/Btn_Get"); // a double click
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Reward_NewGet), 2u);
    EXPECT_TRUE(TheServer.Silent());
    // This is set between the request and its answer, and the answer carries no amount, so the
    // window has to work out the 2000 when the answer arrives.
    SLogicsCore->Character()->VipData.VipLevel = 1; // it doubles the day
    TheServer.Answer(*window, PACKETID_SC_Reward_NewGet, 0);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*2000"_s);

    // Leaves the goods page open on purpose, so that mounting again has something to reset.
    Click("Btn_Goods");
    window->Unmount();
    window->Mount();
    EXPECT_FALSE(Part("MC_Goods").Visible()) << "whoever opens it wants to sign";
}

TEST_F(WelfareTest, TheNextGiftTakesItsTime) {
    AddTable<TDailyOnlineReward>(u"DailyOnlineReward"_s);
    const auto window = Open<TProcessorOnLineLiBao>(u"-OnLineLiBao"_s);
    bool icon = false;
    // The listener has to be in place before the first answer, because that answer is what shows
    // the avatar icon.
    SLobbyNews->AvatarIcon.Hear([&](quint32, bool shown) { icon = shown; });
    TheServer.Answer(*window, PACKETID_S2C_OnLineLiBao_InforMation, 1u, 1u, 59u); // 60 s are asked
    TheServer.Forget();
    EXPECT_TRUE(icon);
    Run();
    Click("MC_GetReward");
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Glows);
    // Until this wait is over a click sends nothing and the icon stays dark. Each round moves the
    // clock with Update and then lets the window look at it with Run.
    for (int i = 0; i < 60; ++i) {
        STimingCore->Update();
        Run();
    }
    EXPECT_TRUE(Glows);
    Click("MC_GetReward");
    TheServer.Take(PACKETID_C2S_OnLineLiBao_Get_Award);
    TheServer.Answer(*window, PACKETID_S2C_OnLineLiBao_Get_Award, 0);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*500"_s);
    TheServer.Take(PACKETID_C2S_OnLineLiBao_InforMation);
    // This answers the request that the window made by itself after the award. Being told of gift
    // 77 withdraws the avatar icon at once; the glow is checked only after another Run.
    TheServer.Answer(*window, PACKETID_S2C_OnLineLiBao_InforMation, 1u, 77u, 0u); // none is left
    EXPECT_FALSE(icon);
    EXPECT_TRUE(Part("MC_Over").Visible());
    Run();
    EXPECT_FALSE(Glows);
}

TEST_F(WelfareTest, TheMicroClientHasGiftsOfItsOwn) {
    constexpr quint32 SILVER = 0, UNKNOWN = 99;
    TDailyOnlineReward& gift = *AddRow<TDailyOnlineReward>(5);
    // With no time to wait for, the gift can be claimed after a single Run.
    gift.NeedTime = 0;
    // The first reward is of a kind that no row describes. Each drawing reports it, which is why
    // the error is expected again before paging, although the second page does not hold it.
    gift.RewardweiVector = {{UNKNOWN, UNKNOWN, 1}};
    for (quint32 amount = 1; amount <= 5; ++amount) gift.RewardweiVector += {SILVER, 0, amount};
    const auto window = Open<TProcessorMicrologinLibao>(u"-MicroLogin"_s);
    TheServer.Forget();
    ExpectError(u"99"_s);
    TheServer.Answer(*window, PACKETID_S2C_OnLineMicroLogin_Info, 1u, 5u, 0u);
    // Slots count from 0 and a page has four, so slot 3 is the last of a full page. Six rewards
    // leave two for the next page, in slots 0 and 1.
    EXPECT_TRUE(Part("MC_Reward/MC_Slot_3").Visible());
    ExpectError(u"99"_s);
    Click("MC_Reward/BTN_Right"); // the fifth and the sixth
    EXPECT_TRUE(Part("MC_Reward/MC_Slot_1").Visible());
    EXPECT_FALSE(Part("MC_Reward/MC_Slot_2").Visible());
    Run();
    Click("MC_GetReward");
    TheServer.Take(PACKETID_C2S_OnLineMicroLogin_Get_Award);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(WelfareTest, WindowsHearOfTheirActivities) {
    AddTable<TActiveList>(u"ActiveList"_s);
    AddTable<TActivity>(u"Activity"_s);
    AddTable<TAward>(u"Award"_s);
    const auto data = Create<TProcessorActivityData>(Root.Get(), Parameters.Get());
    int refreshed = 0;
    SLobbyNews->Buttons.Hear([&] { ++refreshed; });
    TheServer.Answer(*data, PACKETID_SC_Activity_LoadActivityInfoRet,
                     TActivityInfo{{{1001, 1, 0, 9, true}, {5001, 5, 0, 9, true}, {5002, 5, 0, 9, false}}});
    // 5002 carries false as its last value and is left out of the request.
    EXPECT_EQ(TheServer.Take<TActivityStatusRequest>(PACKETID_CS_Activity_ActivityStatusReq).Atoms,
              QList<quint32>({1001, 5001}));
    // The statuses come in another order, with 5002 and an unknown activity among them. Just two
    // signals may result, and the whole packet counts as one refresh of the buttons.
    TheServer.Answer(*data, PACKETID_SC_Activity_ActivityStatusRet,
                     TActivityStatuses{{{5001, 5, 1}, {1001, 1, -1}, {5002, 5, 0}, {9, 9, 1}}});
    EXPECT_EQ(SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_FirstRecharge_Ret)->Identifier(), 5u);
    EXPECT_EQ(SLogicsCore->SignalRetrieve(SIGNALDESTINATION_ACTIVE_GiftBag_Ret)->Identifier(), 1u);
    EXPECT_EQ(SLogicsCore->SignalCount(), 0);
    EXPECT_EQ(refreshed, 1);
    TheServer.Answer(*data, PACKETID_SC_Activity_ReceiveAwardsRet, 0, 1001u);
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!\nPrata*1000"_s);
    // After an award the status of one activity is asked for again, not that of the whole list.
    EXPECT_EQ(TheServer.Take<TActivityStatusRequest>(PACKETID_CS_Activity_ActivityStatusReq).Atoms.size(), 1);
    TheServer.Answer(*data, PACKETID_SC_Activity_ActivityNotify, 4242u); // unknown
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
