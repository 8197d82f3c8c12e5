/*
 * Plays the dice window against a scripted server. Each test clicks a button, takes the request it
 * should have sent, feeds back an answer and then reads the dice state that the client keeps in
 * SLogicsCore. The fixture holds a second TDice as the server's copy, so a test must change that
 * one before OpenIt sends it. Later answers change only the client's state, which is the one the
 * tests check.
 */
#include "Processors/Game/Lobby/Events/Dice/TProcessorDice.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorDiceTest : Lobby {
    TProcessorDiceTest() {
        AddTable<TArticle>(u"Article"_s);
        Game->ResetData();
        Game->BoxList = {{1, 1, 1, -1, 14100061}, {2, 5, 1, -1, 14100062}};
        Game->DescList = {u"Ligar?"_s, u"Rodada %0: "_s, u"derrota"_s, u"vitória"_s};
        Game->Life = 1;
        // All three prices are 100, and so is the balance of gift certificates set next, so a
        // price counts as covered until a test takes the balance to 0.
        Game->DiceGold = Game->WrongGold = Game->WinPrice = 100;
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, 100);
    }
    void OpenIt() {
        Window = Open<TProcessorDice>(u"-Dice"_s);
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Dice_LoadInfoReq), 1u) << "with the logs";
        TheServer.Answer(*Window, PACKETID_SC_Dice_LoadInfoRet, 0, *Game);
        Click("BTN_SelectMovie"); // without
    }
    // The number ends up as the last field of the server's answer. The tests pass 0 after a Life
    // of 1 and 4 after a Life of 5.
    void Throw(qint32 left) {
        Click("MC_Table/BTN_Start");
        TheServer.Take(PACKETID_CS_Dice_StartReq);
        TheServer.Answer(*Window, PACKETID_SC_Dice_StartRet, 0, TDiceThrow{{1, 2, 3}, left});
    }
    // He bets on big every time. The outcome comes from the argument alone, not from the dice 4,
    // 5, 6.
    void Guess(qint32 result) {
        Click("MC_Table/BTN_Big");
        EXPECT_EQ(TheServer.Take<TDiceChoice>(PACKETID_CS_Dice_ChoiceReq).ChoiceType, TDice::CHOICE_BIG);
        TheServer.Answer(*Window, PACKETID_SC_Dice_ChoiceRet, 0, TDiceOutcome{{4, 5, 6}, result});
    }
    TDice& Dice() { return *SLogicsCore->Dice(); }
    Ref<TDice> Game = Create<TDice>(); // as the server has it
    Ref<TProcessorDice> Window;
};

TEST_F(TProcessorDiceTest, AStreakBringsABox) {
    OpenIt();
    Click("MC_AccumBar/BTN_Reward"); // not yet
    Throw(0);
    Guess(TDice::RESULT_WIN);
    EXPECT_EQ(Dice().WinCount, 1);
    Throw(0); // the next one is free, and he isn't asked
    Guess(TDice::RESULT_WIN);
    EXPECT_EQ(Dice().WinCount, 2);
    Click("MC_AccumBar/BTN_Reward");
    TheServer.Take(PACKETID_CS_Dice_GetRewardReq);
    TheServer.Answer(*Window, PACKETID_SC_Dice_GetRewardRet, 0,
                     TDiceRewards{{{1000, RowItems::Make({14100061}, {1})}}});
    EXPECT_EQ(Dice().BoxList[0].Status, TDiceBox::STATUS_Opened);
    EXPECT_EQ(Dice().DiceLogList.size(), 1);
    // Two rounds won in a row make one entry in the log, and the last automatic entry counts both
    // as Turn 2.
    EXPECT_EQ(Dice().AutoDiceLog.last().Turn, 2);
}

TEST_F(TProcessorDiceTest, ALostRoundIsBoughtBackOrNot) {
    Game->WinCount = 3;
    Game->BoxList[0].Status = TDiceBox::STATUS_Opened; // else he would have to open it first
    Game->Life = 5;
    OpenIt();
    // Buying comes first, as it keeps the streak of 3. Declining sets it to 0, after which a
    // purchase could no longer show that 3 was kept.
    for (const bool buys : {true, false}) {
        Throw(4);
        Guess(TDice::RESULT_LOSE);
        Click("MC_Table/BTN_Start");
        buys ? Agree() : Decline();
        EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Dice_BuyWrongReq), qint32(buys));
        TheServer.Answer(*Window, PACKETID_SC_Dice_BuyWrongRet, 0);
        EXPECT_EQ(Dice().WinCount, buys ? 3 : 0);
        EXPECT_EQ(Dice().Status, TDice::NOT_BEGIN);
    }
    Throw(4);
    Guess(TDice::RESULT_LOSE);
    // The balance goes only after the round is lost. Agreeing then opens the recharge window
    // instead of sending a request.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_GiftCertificate, 0);
    Click("MC_Table/BTN_Start");
    Agree();
    EXPECT_TRUE(CloseRecharge());
    EXPECT_TRUE(TheServer.Silent());
    Decline(); // the question is still open
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Dice_BuyWrongReq), TDice::TYPE_NO_BUY);
}

TEST_F(TProcessorDiceTest, WhatCostsIsAsked) {
    Game->Life = 0;
    OpenIt();
    Click("MC_Table/BTN_Start");
    Decline();
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Table/BTN_Start");
    Agree();
    TheServer.Take(PACKETID_CS_Dice_StartReq);
    // A result other than 0 refuses the start, so no round has begun and he can still choose
    // another way to play.
    TheServer.Answer(*Window, PACKETID_SC_Dice_StartRet, 3);
    Click("BTN_SelectWin"); // for gold alone
    Agree();
    EXPECT_TRUE(CloseRecharge());
    // The 100 gift certificates were there all along and didn't help; the same click goes through
    // once he has 100 in gold.
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 100);
    Click("BTN_SelectWin");
    Agree();
    Click("MC_Table/BTN_Start");
    Agree();
    TheServer.Take(PACKETID_CS_Dice_StartReq);
    TheServer.Answer(*Window, PACKETID_SC_Dice_StartRet, 0, TDiceThrow{{1, 2, 3}, 0});
    Click("MC_Table/BTN_Small");
    // The way of playing chosen before the throw travels with the guess, not just with the start.
    EXPECT_EQ(TheServer.Take<TDiceChoice>(PACKETID_CS_Dice_ChoiceReq).StartType, TDiceChoice::TYPE_WIN_START);
}

// He has seen no second throw, but it counts.
TEST_F(TProcessorDiceTest, ClosedWhileTheCupMoves) {
    OpenIt();
    // OpenIt has switched the movie off, so this second click switches it on again and the cup
    // takes its time.
    Click("BTN_SelectMovie");
    Throw(0);
    Click("MC_Table/BTN_Big"); // under the cup
    EXPECT_TRUE(TheServer.Silent());
    // Guess clicks the same button that was dead a moment ago, so the cup must have come to rest
    // first.
    for (int i = 0; i < 150; ++i) Frames();
    Guess(TDice::RESULT_WIN);
    Window->Unmount();
    // These frames give a movie left behind by the closed window the chance to count the win twice
    // or lose it.
    for (int i = 0; i < 150; ++i) Frames();
    EXPECT_EQ(Dice().WinCount, 1);
}
} // namespace
