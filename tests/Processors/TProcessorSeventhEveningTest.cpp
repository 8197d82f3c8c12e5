/*
 * Plays out the Seventh Evening window against a scripted server: a test clicks, takes the request
 * this must have sent, answers it, and then reads the window's parts or the shared
 * SLogicsCore->SeventhEvening(). Feast is the server's side of the data and goes out with OpenIt,
 * so a test fills it beforehand or sends it again in a later answer. The second fixture adds the
 * shop and looks for smaller windows among the components of the main one. Module is pointed at
 * the window in front for the clicks and texts that follow, and has to be set back to Window once
 * that one is closed.
 */
#include "Processors/Game/Lobby/Events/SeventhEvening/TProcessorSeventhEvening.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Events/SeventhEvening/SeventhEveningPackets.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorSeventhEveningTest : Lobby {
    TProcessorSeventhEveningTest() {
        AddTable<TArticle>(u"Article"_s);
        // Only the last flag is kept, so Glows tells whether the icon was last switched on or off,
        // whatever the two numbers were.
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 50);
        for (qint32 i = 0; i < 5; ++i) { // one more than there are places
            const auto ballon = Create<TSeventhEveningBallon>();
            // The balloons get the numbers 11 to 15 and the prices 0, 25, 50, 75 and 100. With the
            // 50 gold set above, balloons 1 and 2 can be paid for and balloon 3 can't.
            ballon->Identify = 11 + i;
            ballon->Price = 25 * i;
            Feast->BallonList += ballon;
        }
        // mid drops the first BALLON_COUNT entries. Balloon 0 is number 11 in the tests only
        // because a new feast already holds that many entries before the loop appends its own.
        Feast->BallonList = Feast->BallonList.mid(TSeventhEvening::BALLON_COUNT);
        Feast->MaxTotalHeartScore = 100;
        Feast->FreeCount = 1;
    }
    // Whatever a test changes in Feast for the first answer must be changed before this call. The
    // request carries 1 here, while nothing has been loaded; a later mount sends 0.
    void OpenIt() {
        Window = Open<TProcessorSeventhEvening>(u"-SeventhEvening"_s);
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_SeventhEvening_LoadInfoReq), 1u);
        TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadInfoRet, 0, *Feast);
    }
    void ClickBallon(int index) { Click(u"MC_Balloon%1/MC_Tip"_s.arg(index)); }
    // While a balloon bursts, clicks on others are ignored. These 200 rounds of frames let the
    // burst end, so that the next click counts.
    void BurstOut() {
        for (int i = 0; i < 200; ++i) Frames();
    }
    Ref<TSeventhEvening> Feast = Create<TSeventhEvening>(); // as the server has it
    Ref<TProcessorSeventhEvening> Window;
    bool Glows = false;
};

// Goes through the ways a click on a balloon can end: free, ignored while an answer or a burst is
// pending, refused by the server, paid for, and too dear.
TEST_F(TProcessorSeventhEveningTest, OneBalloonAfterTheOther) {
    OpenIt();
    EXPECT_EQ(Text("MC_Balloon3/MC_BallonPic/mc_ball3/TF_Price"), u"75"_s);
    ClickBallon(0);
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_BuyBoxReq), 11);
    ClickBallon(1); // the first one isn't there yet
    // The 7 is his score shown in TF_PerPoint, the 3 is the gain shown as +3, and the last two are
    // the item and its quantity, shown as *5.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_BuyBoxRet, 0, TSeventhEveningBought{7, 3, 14100061, 5});
    const QString desc = Text("MC_Balloon0/MC_BallonPic/mc_ball0/MC_Effect/MC_Desc/TF_Desc");
    EXPECT_TRUE(desc.contains(u"+3"_s) && desc.contains(u"Alma Ninja Azul*5"_s));
    EXPECT_EQ(Text("TF_PerPoint"), u"7"_s);
    ClickBallon(1); // it bursts
    EXPECT_TRUE(TheServer.Silent());
    BurstOut();
    ClickBallon(0); // no more for nothing
    EXPECT_TRUE(TheServer.Silent());
    // The one free balloon is used up, so this one, at 25 gold, asks first and sends its number
    // only after Agree.
    ClickBallon(1);
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_BuyBoxReq), 12);
    // Any result but 0 is a refusal. Nothing bursts then, so no BurstOut is needed before the next
    // click.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_BuyBoxRet, 5);
    ClickBallon(2); // refused: the next one at once
    Agree();
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_BuyBoxReq), 13);
    // Item 999 stands for one the tables don't know. The window has to get through the burst all
    // the same.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_BuyBoxRet, 0, TSeventhEveningBought{1, 1, 999, 1}); // unknown
    BurstOut();
    // The price is 75 and he has 50. Even after he agrees no request goes out; the offer to
    // recharge comes instead.
    ClickBallon(3); // he hasn't got as much
    Agree();
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_TRUE(CloseRecharge());
}

TEST_F(TProcessorSeventhEveningTest, TheBoxOnTheBridge) {
    Feast->SeventhEveningBox = RowItems::Make({14100061}, {1});
    OpenIt();
    const auto mask = [this] { return Part("MC_Bridge0/MC_Mask").Width(); };
    // 1000 is far above the maximum of 100 and has to count as 100. Without that limit the 50 sent
    // next would give a twentieth of this width and not half of it.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_ChangeScoreRet, 0, 1000);
    const double full = mask();
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_ChangeScoreRet, 0, 50);
    EXPECT_EQ(mask(), std::floor(full / 2));
    // A click on the box sends nothing until ChangeStatusRet has come, which also makes the icon
    // glow. Fetching the reward puts the glow out.
    Click("MC_Box");
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_ChangeStatusRet);
    EXPECT_TRUE(Glows);
    Click("MC_Box");
    TheServer.Take(PACKETID_CS_SeventhEvening_GetRewardReq);
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_GetRewardRet, 0);
    EXPECT_TRUE(TakeTold().contains(u"Alma Ninja Azul*1"_s));
    EXPECT_FALSE(Glows);
    // A load answer with a result other than 0 closes the whole window.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadInfoRet, 1);
    EXPECT_EQ(Closed, 1);
}

// The second load leaves out the balloons and the reward, and the empty lists must not wipe what
// the first load brought.
TEST_F(TProcessorSeventhEveningTest, WhatIsToldOnceStays) {
    Feast->HeartRewardNameNew = {u"Ana"_s};
    Feast->HeartReward = RowItems::Make({14100061}, {1});
    OpenIt();
    EXPECT_EQ(Text("TF_Name0"), u"Ana"_s);
    EXPECT_EQ(Text("TF_Name1"), u"Ninguém ainda"_s);
    Feast->BallonList.clear();
    Feast->HeartReward = {};
    // Mounting the same window again asks anew, now with 0 since the lists are known.
    Window->Mount();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_SeventhEvening_LoadInfoReq), 0u);
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadInfoRet, 0, *Feast);
    EXPECT_EQ(SLogicsCore->SeventhEvening()->HeartReward.Count(), 1);
    EXPECT_EQ(SLogicsCore->SeventhEvening()->BallonList[1]->Identify, 12);
}

// Adds a shop for the windows opened from the feast: 100 magpies to spend on entry 5, which costs
// 30 and has been bought 2 times out of 4.
struct TSeventhEveningWindowsTest : TProcessorSeventhEveningTest {
    TSeventhEveningWindowsTest() {
        AddTable<TTitleConfig>(u"TitleConfig"_s);
        Shop.WithItems = true;
        Shop.Magpie = 100;
        Shop.Items = RowItems::Make({14100061}, {10});
        const auto goods = Create<TExchangeItem>();
        goods->Identify = 5;
        goods->CostPoint = 30;
        goods->BuyCount = 2;
        goods->LimitCount = 4;
        Shop.Entries = {goods};
    }
    // What lies in front of the feast.
    TSeventhEveningWindow* Shown() {
        // Returns the last visible window among the components, or null. Module moves only if one
        // was found, so after a null it still points at the window closed before.
        TSeventhEveningWindow* shown = nullptr;
        for (const auto& each : Window->Components())
            if (auto* window = dynamic_cast<TSeventhEveningWindow*>(each.Get()); window && window->Visible())
                shown = window;
        if (shown) Module = shown;
        for (int i = 0; i < 5; ++i) Run();
        return shown;
    }
    TSeventhEveningShop Shop;
};

TEST_F(TSeventhEveningWindowsTest, MagpiesBuyThings) {
    OpenIt();
    // Both clicks ask with 1, as no answer has brought the list yet. The one answer below is
    // enough to open the window.
    for (int i = 0; i < 2; ++i) { // he is impatient
        Click("BTN_Exchange");
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_SeventhEvening_LoadExchangeReq), 1u);
    }
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadExchangeRet, 0, Shop);
    ASSERT_TRUE(dynamic_cast<TProcessorWindowSeventhEveningExchange*>(Shown()));
    Click("mc_list/0/Btn_Exchange");
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_ExchangeReq), 5);
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_ExchangeRet, 0);
    EXPECT_EQ(TakeTold(), u"~Troca feita!"_s);
    // After a good answer the window counts for itself: 100 - 30 = 70 magpies, and BuyCount goes
    // from 2 to 3.
    EXPECT_EQ(Text("TF_Magpie"), u"70"_s);
    const TSeventhEvening& feast = *SLogicsCore->SeventhEvening();
    EXPECT_EQ(feast.ExchangeItemList[0]->BuyCount, 3);
    // The list comes anew before the answer: it is right already.
    Click("mc_list/0/Btn_Exchange");
    TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_ExchangeReq);
    // The fresh list has 40 magpies and, as Shop was never changed there, BuyCount 2. The late
    // answer to the purchase must not be counted on top, which would give 10 and 3.
    Shop.Magpie = 40;
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadExchangeRet, 0, Shop);
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_ExchangeRet, 0);
    EXPECT_EQ(feast.Magpie, 40);
    EXPECT_EQ(feast.ExchangeItemList[0]->BuyCount, 2);
    Shown();
    Click("BTN_Close");
    Module = Window;
    Click("BTN_Exchange");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_SeventhEvening_LoadExchangeReq), 0u);
    // This answer brings no items, in keeping with the 0 just asked with. The item known from
    // before has to stay while the new BuyCount of 4 is taken over.
    Shop.WithItems = false;
    Shop.Count = 1;
    Shop.Entries[0]->BuyCount = 4;
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadExchangeRet, 0, Shop);
    EXPECT_EQ(feast.ExchangeInventories.Count(), 1);
    EXPECT_EQ(feast.ExchangeItemList[0]->BuyCount, 4);
}

TEST_F(TSeventhEveningWindowsTest, OneWindowGivesWayToAnother) {
    OpenIt();
    Click("BTN_Rank");
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_SeventhEvening_LoadRankReq), 1);
    TSeventhEveningRanking ranking;
    ranking.Gifts = {{1, 3, 2, 14100061}};
    ranking.Players = {Create<TConsumeRankInfo>()};
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadRankRet, 0, ranking);
    ASSERT_TRUE(dynamic_cast<TProcessorSeventhEveningRank*>(Shown()));
    EXPECT_EQ(SLogicsCore->SeventhEvening()->RankGiftList[0]->Inventories.At(0)->Quantity, 1);
    Click("BTN_Close");
    EXPECT_FALSE(Shown());
    // Nothing was shown after the close, so Shown left Module on the closed ranking and the next
    // click would miss the feast.
    Module = Window;
    Click("BTN_Log");
    TheServer.Take(PACKETID_CS_SeventhEvening_LoadLogReq);
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadLogRet, 0, TSeventhEveningLog{{{14100061, 5, 100}}});
    ASSERT_TRUE(dynamic_cast<TProcessorWindowSeventhEveningLog*>(Shown()));
    // A new load answer for the feast closes whatever window lies in front of it.
    TheServer.Answer(*Window, PACKETID_SC_SeventhEvening_LoadInfoRet, 0, *Feast); // a new day
    EXPECT_FALSE(Shown());
}
} // namespace
