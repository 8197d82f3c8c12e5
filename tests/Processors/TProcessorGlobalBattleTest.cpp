/*
 * Checks the match window: starting a fight, the player's place in the ranking and the list of his
 * last fights. The fixture swaps the score display and the start of a battle for a recorded number
 * and a counter, then opens the window. The tests answer its requests and read those two, the
 * texts and the stored choice about skipping battles. A start goes from the click to a question
 * and only then to the server, whichever way the question is answered.
 */
#include "Processors/Game/Lobby/Ladders/GlobalBattle/TProcessorGlobalBattle.h"

#include "Lobby.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_GLOBALBATTLE.h"
#include "Resources/Strings/STRING_LADDERS.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorGlobalBattleTest : Lobby {
    TProcessorGlobalBattleTest() {
        Parameters->SetGlobalBattleScore = [this](qint32 change) { Change = change; };
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        LoadModules(u"-Ladders"_s);
        Plate = Open<TProcessorGlobalBattle>(u"-GlobalBattle"_s);
    }
    Ref<TProcessorGlobalBattle> Plate;
    // No test expects a change of -1, so the 0 after the first fight proves that the score was
    // really reported.
    qint32 Change = -1, Battles = 0;
};

TEST_F(TProcessorGlobalBattleTest, BothAnswersBeginTheMatchAndTheScoreGoesOn) {
    const auto skips = [] { return TUIWindowBattleSkip::GetBattleSkipStatus(CONST_BATTLE::BattleType_GlobalBattle); };
    // Drops what the window asked on opening; otherwise Silent() would fail before the question is
    // answered.
    TheServer.Forget();
    Click("MC_BasicInfo/MC_Start");
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    TheServer.Take(PACKETID_CS_GlobalBattle_Fight);
    EXPECT_TRUE(skips());
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Fight, 0, 1030);
    EXPECT_EQ(Change, 0); // the score before it wasn't known
    EXPECT_EQ(Battles, 1);

    Click("MC_BasicInfo/MC_Start");
    Decline();
    EXPECT_FALSE(skips());
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Fight, 0, 1018);
    // 1018 - 1030 = -12: the change is worked out from the score in the answer before.
    EXPECT_EQ(Change, -12);
    EXPECT_EQ(Text("MC_BasicInfo/TF_TotalScore"), u"1018"_s);

    Click("MC_BasicInfo/MC_Start");
    Agree();
    // A status other than 0 is a refusal, so the count of battles stays at 2.
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Fight, 8);
    EXPECT_EQ(Battles, 2);
}

TEST_F(TProcessorGlobalBattleTest, ShowsHisPlaceAlsoBeforeTheRankingIsOpened) {
    for (const quint32 asked : {PACKETID_CS_GlobalBattle_Info, PACKETID_CS_GlobalBattle_Rank}) TheServer.Take(asked);
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Rank, 0, TGlobalBattleRanking{.SelfRank = 7, .SelfScore = 1030});
    EXPECT_EQ(Text("MC_BasicInfo/TF_CurrentRank"), u"7"_s);

    Click("MC_BasicInfo/MC_NinjaRank");
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Rank, 0, TGlobalBattleRanking{.SelfRank = 7});
    Follow<TProcessorLadderRank>();
    SLobbyNews->Day.Tell();
    // The answer still goes to the match window, which has to hand it on to the ranking opened
    // from it.
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Rank, 0, TGlobalBattleRanking{.SelfRank = 3});
    EXPECT_EQ(Text("TF_OwnRank"), STRING_LADDERS::FORMAT_OwnRank.Arg(3)) << "also while the ranking is open";
}

TEST_F(TProcessorGlobalBattleTest, ShowsTheLastFights) {
    const TGlobalBattleReport won{0, 1, u"5"_s}, lost{0, 2, u"4"_s};
    // The leading 7 is the status, and the report is shown despite it. The 3 is the number of
    // plays left, and the second of the seven fights is the lost one.
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Info,
                     TGlobalBattleInfo{7, 3, 2, {won, lost, won, won, won, won, won}}); // whatever its result
    EXPECT_EQ(Text("MC_BasicInfo/TF_RestPlayCount"), u"3"_s);
    EXPECT_EQ(Text("TF_Result_1"), STRING_GLOBALBATTLE::STRING_Fail);
    TheServer.Answer(*Plate, PACKETID_SC_GlobalBattle_Info, TGlobalBattleInfo{0, 2, 2, {won}}); // also unasked
    EXPECT_EQ(Text("TF_Result_0"), STRING_GLOBALBATTLE::STRING_Win);
    // The shorter list has to blank the rows it no longer fills, including their replay buttons.
    EXPECT_EQ(Text("TF_Result_1"), u""_s);
    EXPECT_FALSE(Part("btn_Replay_1").Visible());
}
} // namespace
