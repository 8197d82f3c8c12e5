/*
 * Drives the challenge camp window against a scripted server: which buttons a battle shows, which
 * requests the clicks send and what the answers change. The fixture opens the window and answers
 * its first request with four battles, so the tests start from that list. A test then clicks,
 * takes the request that went out, answers it and looks at the window again.
 */
#include "Processors/Game/Lobby/Trials/ChallengeCamp/TProcessorChallengeCamp.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorChallengeCampTest : Lobby {
    TProcessorChallengeCampTest() {
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Window = Open<TProcessorChallengeCamp>(u"-ChallengeCamp"_s);
        // Opening the window sends this request; left untaken, it would spoil the later checks
        // that the server is silent.
        TheServer.Take(PACKETID_CS_ChallengeCamp_Info_Req);
        using TBattle = TChallengeCampBattle;
        // The number in MC_Battle_N is the place in this list and not the BattleID: MC_Battle_1 is
        // battle 8.
        TheServer.Answer(*Window, PACKETID_SC_ChallengeCamp_Info_Ret, 0,
                         TChallengeCamp{{{.BattleID = 7, .Status = TBattle::STATUS_Won},
                                         {.BattleID = 8, .Status = TBattle::STATUS_Open, .LimitCount = 1},
                                         {.BattleID = 9, .Status = TBattle::STATUS_Open, .Price = 10},
                                         {.BattleID = 10}}});
    }
    Ref<TProcessorChallengeCamp> Window;
    int Battles = 0;
};

TEST_F(TProcessorChallengeCampTest, EachFightLeadsToABattle) {
    EXPECT_FALSE(Part(u"MC_Battle_4"_s).Visible());
    EXPECT_FALSE(Part(u"MC_Battle_3/BTN_Fight"_s).Visible()); // locked
    Click(u"MC_Battle_2/BTN_Fight"_s);                        // no attempts left
    EXPECT_TRUE(TheServer.Silent());
    Click(u"MC_Battle_1/BTN_Fight"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_ChallengeCamp_Fight_Req), 8);
    TheServer.Answer(*Window, PACKETID_SC_ChallengeCamp_Fight_Ret,
                     TChallengeCampFought{8, TChallengeCampBattle::STATUS_Won});
    EXPECT_EQ(Battles, 1);
    EXPECT_TRUE(Part(u"MC_Battle_1/BTN_Reward"_s).Visible());
}

TEST_F(TProcessorChallengeCampTest, ARewardLoadsTheCampAnew) {
    Click(u"MC_Battle_0/BTN_Reward"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_ChallengeCamp_Reward_Req), 7);
    TheServer.Answer(*Window, PACKETID_SC_ChallengeCamp_Reward_Ret, 0, quint32(7));
    TheServer.Take(PACKETID_CS_ChallengeCamp_Info_Req);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_BASEACTIVITY::FORMAT_GET);
    EXPECT_TRUE(Part(u"MC_Battle_0/BTN_Reward"_s).Visible()); // until the camp is told
}

TEST_F(TProcessorChallengeCampTest, AttemptsCostGold) {
    const auto buy = [this] {
        Click(u"MC_Battle_2/BTN_Add"_s);
        Agree();
    };
    buy();
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(CloseRecharge());
    // Exactly the price of battle 9, so having just enough gold must suffice.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 10);
    buy();
    const auto wish = TheServer.Take<TChallengeCampCount>(PACKETID_CS_ChallengeCamp_Buy_Req);
    EXPECT_EQ(wish.BattleID, 9);
    TheServer.Answer(*Window, PACKETID_SC_ChallengeCamp_Buy_Ret, 0, TChallengeCampCount{9, 3});
    EXPECT_EQ(Text(u"MC_Battle_2/TF_Count"_s), u"3"_s);
    // The answer names battle 9, so battle 8 keeps its one attempt.
    EXPECT_EQ(Text(u"MC_Battle_1/TF_Count"_s), u"1"_s);
}
} // namespace
