/*
 * Covers three parts of the purgatory window: the ladder with its stages, the collected rewards
 * and the growth of souls. The fixture adds a level 60 hero, opens the window and answers the
 * request for its progress, so the ladder is ready when a test begins. A battle takes the player
 * away from the window, and the mount argument brings him back to the circle he came from. Glows
 * and Battles record what the window reports through the lobby callbacks.
 */
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Trials/BloodSoulPurgatory/TProcessorWindowBloodSoulPurgatoryMain.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorBloodSoulPurgatoryTest : Lobby {
    TProcessorBloodSoulPurgatoryTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TBloodSoul_battle>(u"BloodSoul_battle"_s);
        AddTable<TBloodSoul_Attr>(u"BloodSoul_Attr"_s);
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 60;
        SLogicsCore->Character()->Heros.Add(hero);
        Parameters->CheckIconEffect = [this](auto, auto, bool on) { Glows = on; };
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Window = Open<TProcessorWindowBloodSoulPurgatoryMain>(u"-BloodSoulPurgatory"_s);
        TheServer.Take(PACKETID_CS_BloodSoulPurgatory_Customs_Req);
        // Progress stands at 2, so stage 3 is the next to fight.
        TheServer.Answer(*Window, PACKETID_SC_BloodSoulPurgatory_Customs_Ret, 0, TBloodSoulCustoms{2, 0});
    }
    Ref<TProcessorWindowBloodSoulPurgatoryMain> Window;
    bool Glows = false;
    int Battles = 0;
};

TEST_F(TProcessorBloodSoulPurgatoryTest, ComesBackToTheStagesUntilTheCircleIsDone) {
    Click("MC_Ladder/MC_Row_1/Btn_Enter"); // still closed
    Click("MC_Ladder/MC_Row_0/Btn_Enter");
    // Stages count from one and their clips from zero, so stage 3 is MC_Stage_2.
    for (const quint32 won : {3u, 4u}) {
        Click(u"MC_Custom/MC_Stages/MC_Stage_%1/Btn_0"_s.arg(won - 1));
        TheServer.Take(PACKETID_CS_BloodSoulPurgatory_Combat_Req);
        TheServer.Answer(*Window, PACKETID_SC_BloodSoulPurgatory_Combat_Ret, 0, TBloodSoulFought{won, 1});
        Window->Unmount();
        // The argument is the same for both returns, yet after stage 3 the stages open again and
        // after stage 4, the last of the circle, the ladder stays.
        Window->Mount(MountArguments(quint32(2)));
        EXPECT_EQ(Part("MC_Custom").Visible(), won == 3);
    }
    EXPECT_EQ(Battles, 2);
    TheServer.Take(PACKETID_CS_BloodSoulPurgatory_Customs_Req);
}

TEST_F(TProcessorBloodSoulPurgatoryTest, RewardsOfOneKindAndNumberAreTold) {
    // The icon glows from the first answer on, without a click, and stops once the rewards are
    // fetched.
    EXPECT_TRUE(Glows);
    Click("MC_Ladder/Btn_Reward");
    TheServer.Take(PACKETID_CS_BloodSoulPurgatory_GetReward_Req);
    // Entries with equal kind and number are added up: 5 and 2 make 7 gold. The 7 silver has the
    // same kind but another number, so it stays apart, and the messages follow the order of first
    // appearance.
    TheServer.Answer(*Window, PACKETID_SC_BloodSoulPurgatory_GetReward_Ret, 0,
                     TBloodSoulRewards{{{0, 1, 5}, {1, 14100101, 1}, {0, 1, 2}, {0, 0, 7}}});
    EXPECT_FALSE(Glows);
    EXPECT_EQ(Told, QStringList({u"~Prêmio: Ouro x7"_s, u"~Prêmio: Minério de Ferro x1"_s, u"~Prêmio: Prata x7"_s}));
}

TEST_F(TProcessorBloodSoulPurgatoryTest, SoulsGrowOnePracticeAtATime) {
    Click("MC_Ladder/Btn_Souls");
    TheServer.Take(PACKETID_CS_BloodSoulPurgatory_Initili_Req);
    TheServer.Answer(*Window, PACKETID_SC_BloodSoulPurgatory_Initili_Ret, 0, TBloodSouls{{{1, 101, 0, 0}}, 0});
    Click("MC_Souls/MC_Row_0/Btn_Many");
    // The second click comes before the answer to the first and must send nothing, which the check
    // for silence below confirms.
    Click("MC_Souls/MC_Row_0/Btn_Gold");
    const auto practice = TheServer.Take<TBloodSoulPractice>(PACKETID_CS_BloodSoulPurgatory_Practice_Req);
    EXPECT_EQ(practice.Mode, TBloodSoulPractice::MODE_Many);
    EXPECT_EQ(practice.Count, 10u);
    // Set to 1 while a practice waits for its answer and back to 0 afterwards.
    EXPECT_EQ(SLogicsCore->Character()->MaxTempValue, 1u);
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Window, PACKETID_SC_BloodSoulPurgatory_Practice_Ret, 0,
                     TBloodSoulPractised{{1, 102, 5, 10}, 0, 55});
    EXPECT_EQ(SLogicsCore->Character()->MaxTempValue, 0u);
    EXPECT_TRUE(Missed.contains(u"TProcessorTacticalDeployment"_s)) << "which tells of them, too";
    // The answer has freed the window, so another practice can be sent.
    Click("MC_Souls/MC_Row_0/Btn_Silver");
    TheServer.Take<TBloodSoulPractice>(PACKETID_CS_BloodSoulPurgatory_Practice_Req);
}
} // namespace
