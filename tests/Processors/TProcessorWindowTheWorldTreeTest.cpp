/*
 * Checks the window of the world tree against the test server: meditation with its drops and
 * settlement, watering, bought hours, gifts and the adventure with the toys. Most tests start with
 * Info, which answers the request for the state and so sets the prices, times and level that the
 * buttons rely on. Clicks lead to requests, answers change the logic data behind Tree, and the
 * tests read both this data and the visible parts. The window also listens while it is unmounted,
 * and one test depends on that.
 */
#include "Processors/Game/Lobby/City/WorldTree/TProcessorWindowTheWorldTree.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorWindowTheWorldTreeTest : Lobby {
    TProcessorWindowTheWorldTreeTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TGodtreeDrop>(u"GodtreeDrop"_s);
        AddTable<TArticle>(u"Article"_s);
        // Counts how often the window really lets go. A refused closing must leave the count as it
        // is.
        Parameters->OnReturnMainScene = [this](auto*) { ++Returned; };
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        Plate = Open<TProcessorWindowTheWorldTree>(u"-TheWorldTree"_s);
        TheServer.Take(PACKETID_C2S_World_Tree_Get_Info);
    }
    // State 0 is an idle player and 1 one who meditates. The online bonus ends at 900 while the
    // server's clock stands at 1000, so the rest must come out as 0; a plain unsigned 900 - 1000
    // would wrap round to a huge number.
    void Info(quint32 state, quint32 waterings = 0) {
        TWorldTreeInfo info;
        info.SeverCurTime = 1000;
        info.OnlineAdditionExpSurplusTimes = 900;
        info.CurPenetrateState = state;
        info.TheWorldTreeWateringCount = waterings;
        info.TheWorldTreeCurLevel = 2;
        TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Get_Info, info);
    }
    TTheWorldTreeLogicData& Tree() { return *SLogicsCore->TheWorldTreeLogicData(); }
    Ref<TProcessorWindowTheWorldTree> Plate;
    int Returned = 0;
    bool Glows = false;
};

TEST_F(TProcessorWindowTheWorldTreeTest, AMeditationBringsExperience) {
    Info(0);
    Click("MC_Tree/Btn_Start");
    TheServer.Take(PACKETID_C2S_World_Tree_Start_World_Tree);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Start_World_Tree, 0, 1000u);
    TheServer.Take(PACKETID_C2S_World_Tree_Get_All_Drop_Item);
    Click("MC_Tree/Btn_Close");
    EXPECT_EQ(Returned, 0);
    EXPECT_EQ(TakeTold(), u"~Pare de meditar antes de sair."_s);

    // Drops that come one by one are added to the list. The answer with all drops replaces it, so
    // an empty one takes the two away.
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Drop_Item, qint16(1), TWorldTreeDrop{14100061, 0, 1, 0});
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Drop_Item, qint16(1), TWorldTreeDrop{14100062, 0, 1, 0});
    EXPECT_EQ(Tree().TheWorldTreeDropOutGoods.size(), 2);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Get_All_Drop_Item, qint16(0));
    EXPECT_EQ(Tree().TheWorldTreeDropOutGoods.size(), 0);

    // The way out has a fixed order: stop, confirm, ask for the figures, confirm the settlement,
    // ask for the state anew. After that the window may close.
    Click("MC_Tree/Btn_Stop");
    TheServer.Take(PACKETID_C2S_World_Tree_Stop_World_Tree);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Stop_World_Tree, 0, 60u);
    Click("MC_Over/Btn_OK");
    TheServer.Take(PACKETID_C2S_World_Tree_Get_Calcu_Info);
    TWorldTreeSettlement figures;
    figures.AllExp1 = 700;
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Get_Calcu_Info, 0, figures);
    EXPECT_TRUE(Text("MC_Settlement/TF_Text").contains(u"Total: 700"_s));
    EXPECT_FALSE(Part("MC_Tree/Btn_Settle").Visible()); // only once
    Click("MC_Settlement/Btn_OK");
    TheServer.Take(PACKETID_C2S_World_Tree_Get_Info);
    Click("MC_Tree/Btn_Close");
    EXPECT_EQ(Returned, 1);
}

TEST_F(TProcessorWindowTheWorldTreeTest, WhoMeditatesIsLedBack) {
    Info(0);
    EXPECT_EQ(Tree().OnlineAdditionExpSurplusTimesCopy, 0u); // it has run out
    EXPECT_EQ(Opened, QStringList());
    // The state of a meditating player opens the window if it isn't mounted. The second Info(1)
    // comes when it is, and must not open it again.
    Plate->Unmount();
    Info(1);
    EXPECT_EQ(Opened, QStringList{u"TProcessorWindowTheWorldTree"_s});
    Plate->Mount();
    TheServer.Take(PACKETID_C2S_World_Tree_Get_Info); // for the prices
    TheServer.Take(PACKETID_C2S_World_Tree_Get_All_Drop_Item);
    Info(1);
    EXPECT_EQ(Opened.size(), 1) << "he is there";
}

TEST_F(TProcessorWindowTheWorldTreeTest, WateringAsksUntilHeWantsNoMoreQuestions) {
    Info(0);
    Click("MC_Tree/Btn_Water");
    EXPECT_TRUE(TheServer.Silent());
    // Ticks the box that spares him the question next time. It counts for this button and this
    // price.
    Question()->SetIsSelected(true);
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_World_Tree_Wartering), 1u);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Wartering, 0);
    TheServer.Take(PACKETID_C2S_World_Tree_Get_Info);
    // Let the time of reading pass, so that the silence after the click comes from the price that
    // is still unknown.
    Clock::Advance(TUIWindow::TIME_Read);
    Click("MC_Tree/Btn_Water");
    EXPECT_TRUE(TheServer.Silent()) << "the next price isn't known yet";
    Info(0);
    Click("MC_Tree/Btn_Water");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_World_Tree_Wartering), 1u);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Wartering, 0);
    TheServer.Take(PACKETID_C2S_World_Tree_Get_Info);
    Info(0);
    // The rain has its own question, although the one for watering was ticked away.
    Click("MC_Tree/Btn_Rain");
    EXPECT_TRUE(Question());
    Question()->SetVisible(false);
    // The count runs past the end of the price list, and the price asked is still a proper one,
    // 20. As he agreed to a lower price, the question comes back in spite of the tick.
    Info(0, 99); // more often than there are prices
    Click("MC_Tree/Btn_Water");
    ASSERT_TRUE(Question()) << "it has become dearer";
    EXPECT_TRUE(Question()->Text().contains(u"20"_s)) << qPrintable(Question()->Text());
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorWindowTheWorldTreeTest, HoursAreBoughtAndRunDown) {
    Info(0);
    Click("MC_Tree/Btn_BuyDrop");
    Click("MC_Tree/Btn_Water"); // behind the small window
    // The question about water is put away unanswered; the purchase after it must still be one for
    // hours.
    Question()->SetVisible(false);
    Click("MC_Buy/Btn_OK");
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_World_Tree_Buy_Item_Cost), 1u);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Buy_Item_Cost, 0);
    // One hour is added as soon as the answer comes, in seconds.
    EXPECT_EQ(Tree().PropsAdditionExpSurplusTimes, 3600u);
    Frames(100);
    STimingCore->Update();
    Run();
    // How much time the frames take isn't fixed, so the test asks for less than before and not for
    // an exact rest.
    EXPECT_LT(Tree().PropsAdditionExpSurplusTimes, 3600u);
}

TEST_F(TProcessorWindowTheWorldTreeTest, EachAnswerIsForItsGift) {
    Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
    Info(0);
    EXPECT_TRUE(Glows);
    // Level 9 is past both gifts, those of level 1 and level 5; with the 2 from Info the second
    // would be out of reach.
    Tree().TheWorldTreeCurLevel = 9;
    Click("MC_Tree/Btn_Gifts");
    Click("MC_Gifts/mc_list/0/Btn_Get");
    Click("MC_Gifts/mc_list/1/Btn_Get");
    for (const quint32 level : {1, 5}) EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_World_Tree_Get_Gift), level);
    // The answer doesn't say which gift it is for, so the window matches answers to requests in
    // the order of sending: this one settles level 1. The glow stays, as level 5 is still open,
    // and goes with the next answer.
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Get_Gift, 0);
    EXPECT_TRUE(Glows);
    TheServer.Answer(*Plate, PACKETID_S2C_World_Tree_Get_Gift, 0);
    EXPECT_FALSE(Glows);
    EXPECT_EQ(Tree().CurGetGiftedId, (QList<quint32>{1, 5}));
    // The small window has to go with the plate, or it would still lie open when he comes back.
    Plate->Unmount(); // led elsewhere
    EXPECT_FALSE(Part("MC_Gifts").Visible());
}

TEST_F(TProcessorWindowTheWorldTreeTest, AToyIsPicked) {
    Click("MC_Tree/Btn_Adventure");
    TheServer.Take(PACKETID_C2S_RISK_TOY_GET_USER_INFO);
    // A packet as it is by default, with no mode chosen yet, brings up the choice. The modes count
    // from 1, so Btn_Mode1 sends 2.
    TWorldTreeToys toys;
    TheServer.Answer(*Plate, PACKETID_S2C_RISK_TOY_GET_USER_INFO, toys);
    Click("MC_Choice/Btn_Mode1");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_RISK_TOY_Select_Game_Model), 2u);
    toys.CurProgressState = TWorldTreeToys::PROGRESS_Chosen;
    toys.CurChangeModeState = 2;
    TheServer.Answer(*Plate, PACKETID_S2C_RISK_TOY_GET_USER_INFO, toys);
    EXPECT_FALSE(Part("MC_Tree").Visible());
    // This click must send nothing: the next request taken is that for the start. The same button
    // works once the start is answered.
    Click("MC_Adventure/Btn_Toy1"); // not yet
    Click("MC_Adventure/Btn_Play");
    TheServer.Take(PACKETID_C2S_RISK_TOY_Accept_Game_Star);
    TheServer.Answer(*Plate, PACKETID_S2C_RISK_TOY_Accept_Game_Start, 0);
    Click("MC_Adventure/Btn_Toy1");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_RISK_TOY_Select_Game_Toy), 2u);
    TheServer.Answer(*Plate, PACKETID_S2C_RISK_TOY_Select_Game_Toy, 0, 200u, 250u);
    Click("MC_Adventure/Btn_Result");
    TheServer.Take(PACKETID_C2S_RISK_TOY_Accept_Game_Resul);
    TheServer.Answer(*Plate, PACKETID_S2C_RISK_TOY_Accept_Game_Result, 0, 500u);
    // Taking the reward asks for the state again, which closes the circle.
    Click("MC_Reward/Btn_OK");
    TheServer.Take(PACKETID_C2S_RISK_TOY_GET_USER_INFO);
}
} // namespace
