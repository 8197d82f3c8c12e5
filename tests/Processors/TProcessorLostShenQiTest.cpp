/*
 * Plays the maze window against a scripted server: steps, events, questions and bought action
 * points. State is the server's picture of the maze, and Info sends it, so a test changes State
 * first and then calls Info. Clicks go through the window's parts, and the requests they cause are
 * taken from TheServer and answered by hand. The constructor already enters the maze, so tests
 * begin on the map with no request pending.
 */
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VillageRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Items/LostShenQi/TProcessorLostShenQiMain.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorLostShenQiTest : Lobby {
    TProcessorLostShenQiTest() {
        // The tables are added before the window is opened further down.
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TMazeconfig>(u"Mazeconfig"_s);
        AddTable<TMazeaward>(u"Mazeaward"_s);
        AddTable<TNinjiaQuestions>(u"NinjiaQuestions"_s);
        AddTable<TVipConfig>(u"VipConfig"_s);
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        Window = Open<TProcessorLostShenQiMain>(u"-LostShenQi"_s);
        // He starts with five steps at column 9, row 8, in a game that is already running.
        State.XingDongDianShu = 5;
        State.CurGameState = 1;
        State.CurPosition_X = 9;
        State.CurPosition_Y = 8;
        Info();
        Click("MC_Artifacts/Btn_Enter");
        TheServer.Forget();
    }
    void Info() { TheServer.Answer(*Window, PACKETID_S2C_MAZE_Get_Info, State); }
    // He meets it one step to the left.
    void Meet(quint32 event) {
        // The two digits of a cell are X and Y, so 88 lies directly left of his place at 9, 8.
        Click("MC_Map/MC_Cell_88");
        EXPECT_EQ(TheServer.Take<TMazeCell>(PACKETID_C2S_MAZE_Move_Position), (TMazeCell{8, 8}));
        TheServer.Answer(*Window, PACKETID_S2C_MAZE_Move_Position, 0, event);
        // The answer to the step names the event, and the state sent after it must carry the same
        // one.
        State.CurShiJianId = event;
        Info();
    }
    TLostShenQiState State;
    Ref<TProcessorLostShenQiMain> Window;
    int Battles = 0;
};

TEST_F(TProcessorLostShenQiTest, LeavesOnceTheServerHasTakenTheStep) {
    // The refusal comes first, because the accepted step ends the game.
    for (const quint32 result : {1u, 0u}) {
        Click("MC_Map/MC_Cell_99");
        TheServer.Take<TMazeCell>(PACKETID_C2S_MAZE_Move_Position);
        EXPECT_FALSE(Part("MC_Event").Visible());
        // A refusal consists of the result alone; an accepted step also carries the event, here 0
        // for none.
        if (result) TheServer.Answer(*Window, PACKETID_S2C_MAZE_Move_Position, result);
        else TheServer.Answer(*Window, PACKETID_S2C_MAZE_Move_Position, result, quint32(0));
        EXPECT_EQ(Part("MC_Event").Visible(), result == 0);
        // After a refusal nothing more is asked, while success sets off the requests taken below.
        EXPECT_EQ(TheServer.Silent(), result != 0);
    }
    for (const quint32 request : {PACKETID_C2S_MAZE_Get_Info, PACKETID_C2S_MAZE_Moved_Position,
                                  PACKETID_C2S_MAZE_Get_Event_Info, PACKETID_C2S_MAZE_Over_Game})
        TheServer.Take(request);
    EXPECT_TRUE(Part("MC_Artifacts").Visible());
}

TEST_F(TProcessorLostShenQiTest, ABossIsFoughtOrChangedForSomethingElse) {
    Meet(1);
    TheServer.Forget();
    Click("MC_Event/Btn_2");
    // Swapping the boss needs a confirmation, and declining it sends nothing to the server.
    EXPECT_EQ(Decline(), u"Trocar este evento por outro?"_s);
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Map/Btn_Event");
    Click("MC_Event/Btn_0");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_MAZE_Deal_Event), CHOICE_Take);
    TheServer.Answer(*Window, PACKETID_S2C_MAZE_Deal_Event, 0, TMazeDealt{.Kind = TMazeDealt::KIND_GoesAhead});
    EXPECT_EQ(Battles, 1);
    TheServer.Take(PACKETID_C2S_MAZE_Get_Info);
    Window->BattleBack({});
    // Taking the window down and up again stands for the way back from the battle; it must return
    // to the map, not to the entrance.
    Window->Unmount();
    Window->Mount();
    EXPECT_TRUE(Part("MC_Map").Visible());
}

TEST_F(TProcessorLostShenQiTest, AQuestionFollowsTheEventAndIsAnswered) {
    // This event is taken without a click: the request is there as soon as the state arrives.
    Meet(7); // at once
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_MAZE_Deal_Event), CHOICE_Take);
    TheServer.Forget();
    TheServer.Answer(*Window, PACKETID_S2C_MAZE_Deal_Event, 0,
                     TMazeDealt{.Next = 1, .Kind = TMazeDealt::KIND_GoesAhead});
    // The reply names a following question in Next, so going ahead starts no battle here, unlike
    // with the boss.
    EXPECT_EQ(Battles, 0);
    State.CurShiJianId = 0;
    State.CurQuestionID = 1;
    Info();
    Click("MC_Event/Btn_Close");
    Click("MC_Map/Btn_Event"); // it still waits
    TheServer.Forget();
    Click("MC_Event/Btn_1");
    // Answers count from 1 and buttons from 0, so Btn_1 sends 2.
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_MAZE_Answer_Question), 2u);
    TheServer.Answer(*Window, PACKETID_S2C_MAZE_Answer_Question, 0, TMazeAnswered{1, 12});
    EXPECT_EQ(TakeTold(), u"~Certo! +12 pontos."_s);
}

TEST_F(TProcessorLostShenQiTest, ActionPointsArriveAtOnce) {
    Click("MC_Map/Btn_BuyActions");
    EXPECT_EQ(Agree(), u"Comprar 10 passos por 10 de ouro?"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_MAZE_Buy_Skip), Maze::BUY_Actions);
    TheServer.Answer(*Window, PACKETID_S2C_MAZE_Buy_Skip, 0, quint32(Maze::BUY_Actions));
    // The 5 steps from the fixture and the 10 bought make 15, without a new state from the server.
    EXPECT_EQ(Text("MC_Map/TF_Actions"), u"15"_s);
}
} // namespace
