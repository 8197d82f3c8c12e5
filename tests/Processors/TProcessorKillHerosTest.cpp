/*
 * Drives the trial window through clicks, battle results and server packets, and checks what it
 * shows and sends. The fixture gives the character a hero of level 30, opens the window, takes the
 * request that opening sends, and hands over a trial in which 102 is the next stage. The tests
 * share that hero and window, so a change to either in the fixture shifts the expected captions
 * and requests.
 */
#include "Processors/Game/Lobby/Trials/KillHeros/TProcessorKillHeros.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorKillHerosTest : Lobby {
    TProcessorKillHerosTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TRaidersDailyConfig>(u"RaidersDailyConfig"_s);
        Hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        Hero->Level = 30;
        SLogicsCore->Character()->Heros.Add(Hero);
        Window = Open<TProcessorKillHeros>(u"-KillHeros"_s, MountArguments(qint32(0))); // as a button of the bars does
        TheServer.Take(PACKETID_CS_Enter_KillHeros);
        // The stages are still hidden here, since the trial arrives with LetIn below.
        EXPECT_FALSE(Part("MC_Stages").Parent()->Visible());
        LetIn(*Window, Trial());
    }
    static TKillHero Trial() {
        TKillHero trial;
        trial.CurHeroId = 102;
        trial.ResetsLeft = 1;
        // MC_Stage_n counts from 0 while the identifiers start at 101, so MC_Stage_1 is 102, the
        // one that CurHeroId names.
        trial.Stages = {{101, true}, {102}, {103}, {104}};
        return trial;
    }
    Ref<THero> Hero;
    Ref<TProcessorKillHeros> Window;
};

TEST_F(TProcessorKillHerosTest, TheChainGoesOnWithThePlayersLevel) {
    Click("MC_Stages/MC_Stage_2/Btn_0"); // not yet
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Stages/MC_Stage_1/Btn_0");
    EXPECT_EQ(TheServer.Take<TEnterHurdleRequest>(PACKETID_CS_Enter_Hurdle).MissionId, 102u);
    // Neither a defeat nor a victory for some other stage moves the chain on.
    Window->BattleBack({.Won = false, .Identifier = 102});
    Window->BattleBack({.Won = true, .Identifier = 103}); // he isn't there yet
    EXPECT_EQ(Text("MC_Stages/MC_Stage_1/Btn_0/Caption"), u"Lutar"_s);
    Window->BattleBack({.Won = true, .Identifier = 102});
    EXPECT_EQ(Text("MC_Stages/MC_Stage_1/Btn_0/Caption"), u"Vencida"_s);
    EXPECT_FALSE(Part("MC_Stages/MC_Stage_2/Btn_0").Visible()); // from level 35 on
    Hero->Level = 40;
    Window->Mount();
    EXPECT_TRUE(Part("MC_Stages/MC_Stage_2/Btn_0").Visible());
}

TEST_F(TProcessorKillHerosTest, ASweepTellsItsRewardsInTheEnd) {
    Click("Btn_Sweep");
    TheServer.Take(PACKETID_CS_LOBBY_KillHeros_AutoFire);
    TKillHeroSwept swept;
    // Article 14100101 comes once from each stage and is told as one sum, 100 + 100 = 200.
    swept.Stages = {{101, {{1, 14100101, 100}}}, {102, {{0, 1, 5}, {1, 14100101, 100}}}};
    TheServer.Answer(*Window, PACKETID_SC_LOBBY_KillHeros_AutoFire, 0, swept);
    Click("Btn_Sweep"); // one at a time
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Shown<TUIWindowInformation>());
    // Twelve turns of a second each bring the sweep to its end, where the rewards are told.
    for (int i = 0; i < 12; ++i) {
        Clock::Advance(1000);
        STimingCore->Update();
        SLogicsCore->Character()->TimeCoolDowns.TimingUpdate();
        Run();
    }
    EXPECT_EQ(Shown<TUIWindowInformation>()->Text(), u"Você recebeu · Minério de Ferro x200 · Ouro x5"_s);
}
} // namespace
