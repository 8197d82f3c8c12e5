/*
 * Drives the frog wallet window against a scripted server and checks what the player sees, which
 * requests go out and when the lobby icon glows. The fixture answers with hand-made parts:
 * LoadPots sends one pot, LoadShadow one stake with or without a finished draw. A test opens the
 * window first, feeds it such answers, clicks by path and then takes the requests that came of it.
 * Glows holds the last state passed to CheckIconEffect.
 */
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorFrogWallet.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/Exercise/FrogWallet/TActivitiesData.h"
#include "Logics/Exercise/FrogWallet/TCornucopia.h"
#include "Logics/Exercise/FrogWallet/TRechargeAccum.h"
#include "Logics/Exercise/FrogWallet/TShadow.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Events/FrogWallet/FrogWalletPackets.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using enum TActivitiesData::TActivity;

namespace {
struct TProcessorFrogWalletTest : Lobby {
    TProcessorFrogWalletTest() {
        AddTable<TArticle>(u"Article"_s);
        // Keeps just the latest on or off, whichever icon it was for.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
    }
    template <class T> static Ref<T> Part(qint32 identify, const QString& name) {
        const auto part = Create<T>();
        part->Identify = identify;
        part->ActivityTabName = name;
        return part;
    }
    void LoadPots(qint32 status) {
        const auto part = Part<FrogWallet::TCornucopia>(ACTIVITY_1_ID, u"Sapos"_s);
        const auto pot = Create<TBaseBox>();
        pot->Identify = 7;
        pot->Status = status;
        pot->Price = 100;
        pot->LimitCount = 2;
        pot->Inventories = RowItems::Make({14100001}, {3});
        part->Pots = {pot};
        TheServer.Answer(*Module, PACKETID_SC_FrogWallet_LoadInfoRet, 0, part);
    }
    // With a result of zero the part only offers its stake, and put goes unused. Another result
    // makes it a finished draw in which put pieces were staked and nothing has been collected yet.
    void LoadShadow(qint32 result = TShadow::RESULT_None, qint32 put = 3) {
        const auto part = Part<TShadow>(ACTIVITY_4_ID, u"Sombra"_s);
        const auto stake = Create<TBaseBox>();
        stake->Identify = 14100001;
        stake->Count = 4;
        stake->ExchangeVect = {0, 20};
        stake->MaxVect = {40, 60};
        stake->Inventories = RowItems::Make({14100006}, {1});
        part->Stakes = {stake};
        part->Result = result;
        if (result) part->PutCount = put;
        if (result) part->Inventories = RowItems::Make({14100001}, {3});
        TheServer.Answer(*Module, PACKETID_SC_FrogWallet_LoadShadowRet, 0, part);
    }
    using Lobby::Part;
    bool Glows = false;
};

TEST_F(TProcessorFrogWalletTest, HasATabForEachPartThatIsOn) {
    const auto window = Open<TProcessorFrogWallet>(u"-FrogWallet"_s);
    TheServer.Take(PACKETID_CS_FrogWallet_LoadInfoReq);
    TheServer.Take(PACKETID_CS_FrogWallet_LoadRechargeAccumReq);
    TheServer.Take(PACKETID_CS_FrogWallet_LoadMorvathReq);
    // Opening asks for the shadow with 1, while the reload on a new day at the end of this test
    // asks with 0.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_FrogWallet_LoadShadowReq), 1);
    LoadPots(TWalletActivity::REWARD_Waits);
    LoadShadow();
    EXPECT_TRUE(Glows);
    EXPECT_EQ(Text("MC_Tab1/TF_TITLE"), u"Sombra"_s);
    EXPECT_FALSE(Part("MC_Tab2").Visible());
    EXPECT_TRUE(Part("MC_Activity/MC_Cornucopia").Visible());
    Click("MC_Tab1");
    // A code of 1 instead of 0 takes the pots away. The shadow moves from tab 1 to tab 0 and stays
    // the part on show, and the player is told nothing about it.
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_LoadInfoRet, 1); // it isn't on any more
    EXPECT_FALSE(Glows);
    EXPECT_EQ(Text("MC_Tab0/TF_TITLE"), u"Sombra"_s);
    EXPECT_TRUE(Part("MC_Activity/MC_Shadow").Visible());
    EXPECT_EQ(TakeTold(), QString());
    window->Unmount();
    SLobbyNews->Day.Tell();
    EXPECT_TRUE(TheServer.Silent()) << "the event hasn't begun";
    // The same news of a new day that was ignored above sends the four load requests again once
    // this answer has come.
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_OpenActivityRet, quint8(1), 0);
    SLobbyNews->Day.Tell();
    TheServer.Take(PACKETID_CS_FrogWallet_LoadInfoReq);
    TheServer.Take(PACKETID_CS_FrogWallet_LoadRechargeAccumReq);
    TheServer.Take(PACKETID_CS_FrogWallet_LoadMorvathReq);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_FrogWallet_LoadShadowReq), 0);
}

TEST_F(TProcessorFrogWalletTest, AFullPotIsEmptied) {
    const auto window = Open<TProcessorFrogWallet>(u"-FrogWallet"_s);
    LoadPots(TWalletActivity::REWARD_NotYet);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_StatusChangeRet, TWalletStatus{ACTIVITY_2_ID, 0, 0, 0});
    EXPECT_TRUE(Glows); // for a part that isn't known
    // The pot's price is 100, so 60 leaves it unfilled and the glow goes out. The next change
    // brings 100 and lights it again.
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_StatusChangeRet, TWalletStatus{ACTIVITY_1_ID, 7, -1, 60});
    EXPECT_FALSE(Glows);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_StatusChangeRet, TWalletStatus{ACTIVITY_1_ID, 7, 0, 100});
    EXPECT_TRUE(Glows);
    // Drops the requests sent on opening, which Silent() would otherwise still see below.
    TheServer.Forget();
    // The second click comes before the answer and must not ask for the same award again.
    for (int i = 0; i < 2; ++i) Click("MC_Activity/MC_Cornucopia/mc_list/0/Btn_Get");
    EXPECT_EQ(TheServer.Take<TWalletAward>(PACKETID_CS_FrogWallet_GetAwardReq).Reward, 7);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_GetAwardRet, 0, qint32(ACTIVITY_1_ID));
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nSaco de Prata*3\n"_s);
    EXPECT_FALSE(Glows);
}

TEST_F(TProcessorFrogWalletTest, ADrawWithTheShadowGoesOn) {
    const auto item = RowItems::Make({14100001}, {9}).At(0);
    // The 5 set here comes back as Identifier1 of the practice, which shows that this very item
    // was put up.
    item->Coerce(0, 5);
    SLogicsCore->Character()->Appliances().Add(item);
    const auto window = Open<TProcessorFrogWallet>(u"-FrogWallet"_s);
    LoadShadow();
    TheServer.Forget();
    Click("MC_Activity/MC_Shadow/Btn_Start"); // nothing is put up
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Activity/MC_Shadow/Btn_Put");
    Click(*FindPart(Root.Get(), u"MC_FrogWalletPackage/MC_Slot_0"_s)); // from his bag
    Click("MC_Activity/MC_Shadow/Btn_Gold_1");
    Click("MC_Activity/MC_Shadow/Btn_Start");
    // PutCount is the stake's Count of 4, not the 9 pieces he owns. Btn_Gold_1 picks entry 1 of
    // ExchangeVect {0, 20}, hence 20 gold.
    const auto practice = TheServer.Take<TWalletPractice>(PACKETID_CS_FrogWallet_StartPracticeReq);
    EXPECT_EQ(practice.Identifier1, 5);
    EXPECT_EQ(practice.PutCount, 4);
    EXPECT_EQ(practice.PutGold, 20);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_StartPracticeRet, 0, qint32(TShadow::RESULT_NOCHANGE));
    // After a draw the window collects by itself, without a click. Start then works again with the
    // same 4 pieces, and nothing has to be put up anew.
    TheServer.Take(PACKETID_CS_FrogWallet_ShadowGetAwardReq);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_ShadowGetAwardRet, 0);
    EXPECT_EQ(TakeTold(), u"~Empate! Tudo volta para você. Continue!"_s);
    Click("MC_Activity/MC_Shadow/Btn_Start");
    EXPECT_EQ(TheServer.Take<TWalletPractice>(PACKETID_CS_FrogWallet_StartPracticeReq).PutCount, 4);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_StartPracticeRet, 0, qint32(TShadow::RESULT_WIN));
    // A win waits for the player's click. The stake gives one 14100006 for a piece, so 4 pieces
    // bring 4.
    Click("MC_Activity/MC_Shadow/MC_Result/Btn_Get");
    TheServer.Take(PACKETID_CS_FrogWallet_ShadowGetAwardReq);
    TheServer.Answer(*window, PACKETID_SC_FrogWallet_ShadowGetAwardRet, 0);
    EXPECT_EQ(TakeTold(), u"~Você recebeu:\nChá Revigorante*4\n"_s);
    EXPECT_EQ(SLogicsCore->ActivitiesData()->GetActivityByIdentify(ACTIVITY_4_ID)->CanCollect(), false);
}

TEST_F(TProcessorFrogWalletTest, WhatWasNotCollectedStillWaits) {
    const auto window = Open<TProcessorFrogWallet>(u"-FrogWallet"_s);
    // The part arrives with its draw already finished, so the result shows without a start.
    LoadShadow(TShadow::RESULT_LOSE);
    EXPECT_TRUE(Glows);
    EXPECT_TRUE(Part("MC_Activity/MC_Shadow/MC_Result").Visible());
    const auto shadow = SLogicsCore->ActivitiesData()->GetActivityByIdentify(ACTIVITY_4_ID);
    EXPECT_EQ(dynamic_cast<TShadow&>(*shadow).Reward.At(0)->Quantity, 1); // half of three
    LoadShadow();
    // Half of one piece rounds down to zero, so the text says that nothing comes back. The plain
    // load before it replaces the earlier result.
    LoadShadow(TShadow::RESULT_LOSE, 1);
    EXPECT_EQ(Text("MC_Activity/MC_Shadow/MC_Result/TF_Result"), u"A sombra venceu. Nada volta para você."_s);
}
} // namespace
