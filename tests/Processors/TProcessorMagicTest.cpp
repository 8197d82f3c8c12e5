/*
 * Follows the magic window through its two views, practising energies and climbing the mountain.
 * The constructor brings the hero to level 30, lets the window ask for energies and stages and
 * answers both, so tests start with two energies and stage 100003 next. From then on the server's
 * replies drive TMagicData, the messages told and the glow on the lobby icons, which Glows records
 * by type.
 */
#include "Processors/Game/Lobby/Growth/Magic/TProcessorMagic.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/TrialRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_MAGIC.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Tables.h"

using namespace CONST_MAGIC;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
struct TProcessorMagicTest : Lobby {
    TProcessorMagicTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TMewMagic>(u"MewMagic"_s);
        AddTable<TMewBattle>(u"MewBattle"_s);
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 30;
        SLogicsCore->Character()->Heros.Add(hero);
        Parameters->CheckIconEffect = [this](auto, quint32 type, bool on) { Glows[type] = on; };
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Window = Open<TProcessorMagic>(u"-Magic"_s);
        // The shortcut stays shut until both replies have come; the same call succeeds at the end
        // of the constructor.
        EXPECT_FALSE(Window->ShortcutOpens(nullptr));
        // News of the level makes the window ask for its data, although it was opened before.
        SLobbyNews->Level.Tell(); // beyond the one that opens it
        TheServer.Take(PACKETID_CS_Magic_InitEnergyReq);
        TMagicEnergies energies{{}, 2};
        // The order of adding decides the index: 101 is at 0 and 201, with 30 experience, at 1.
        energies.Magics.Add({101});
        energies.Magics.Add({201, 30});
        TheServer.Answer(*Window, PACKETID_SC_Magic_InitEnergyRet, energies);
        EXPECT_TRUE(Glows[TYPE_Activity_Moutain]); // as soon as the level opens it
        TheServer.Take(PACKETID_CS_Magic_InitStageReq);
        TheServer.Answer(*Window, PACKETID_SC_Magic_InitStageRet, 100003u);
        EXPECT_TRUE(Window->ShortcutOpens(nullptr));
    }
    static TMagicData& Data() { return *SLogicsCore->MagicData(); }
    void Answer(const TMagicPractised& practised) {
        TheServer.Answer(*Window, PACKETID_SC_Magic_LevelupRet, 0, practised);
    }
    Ref<TProcessorMagic> Window;
    std::map<quint32, bool> Glows;
    int Battles = 0;
};

TEST_F(TProcessorMagicTest, PractisesItsEnergies) {
    Click("MC_Practice/MC_Row_1/Btn_0");
    EXPECT_EQ(TheServer.Take<TMagicPractice>(PACKETID_CS_Magic_LevelupReq).Index, 1u);
    // The fourth number is the energy's index and the fifth its new id, so 201 turns into 202 and
    // reaches level 2. Then come the experience gained, 20, and at the end the practices done so
    // far, 3.
    Answer({TYPE_SilverPractice, 0, 0, 1, 202, 20, 10, 3});
    EXPECT_EQ(Data().SilverPracticeCount, 3u);
    EXPECT_EQ(Data().Magics.GetMagicByIndex(1)->Level(), 2u);
    EXPECT_EQ(TakeTold(), u"~+20 de experiência para a energia"_s);
    EXPECT_TRUE(Glows[TYPE_Activity_Moutain]);
    // After the third silver practice this glow is out; the mountain's stays, since a stage is
    // still to be fought.
    EXPECT_FALSE(Glows[TYPE_Activity_Magic]);

    Click("MC_Practice/MC_Row_0/Btn_2");
    EXPECT_EQ(TheServer.Take<TMagicPractice>(PACKETID_CS_Magic_LevelupReq).Count, COUNT_Batch);
    Answer({TYPE_GoldPractice, 2, 1, 0, 101, 500, 5, 10});
    // Gold practices are counted for each energy, while the silver count above is one for the
    // whole of the data.
    EXPECT_EQ(Data().Magics.GetMagicByIndex(0)->GoldPracticeCount, 10u);
    EXPECT_EQ(TakeTold(),
              u"~Práticas: 10, acertos críticos: 2, grandes críticos: 1, +500 de experiência. Energia no nível 1!"_s);

    // Places that there aren't.
    Answer({TYPE_GoldPractice, 0, 0, 9, 101, 500, 5, 10});
    TheServer.Answer(*Window, PACKETID_SC_Magic_EnergyUpdate, TMagicUpdate{7, 102});
    TheServer.Answer(*Window, PACKETID_SC_Magic_EnergyUpdate, TMagicUpdate{0, 999});
    // Index 9 above, index 7 and the unknown id 999 leave the energy as it was and tell nothing.
    EXPECT_EQ(Data().Magics.GetMagicByIndex(0)->MagicID, 101u);
    EXPECT_EQ(TakeTold(), QString());

    // The next level waits for a stage of the mountain.
    TheServer.Answer(*Window, PACKETID_SC_Magic_EnergyUpdate, TMagicUpdate{0, 102});
    Click("MC_Practice/MC_Row_0/Btn_0");
    // At 102 the energy can't be practised further before the stage is won, so the window names
    // that stage and sends no request.
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_EQ(TakeTold(), u"~Vença na montanha: Ponte de Corda."_s);

    TheServer.Answer(*Window, PACKETID_SC_Magic_EnergyResetNotify);
    // The reset returns the silver count to 0, and with it the glow comes back.
    EXPECT_EQ(Data().SilverPracticeCount, 0u);
    EXPECT_TRUE(Glows[TYPE_Activity_Magic]);
}

TEST_F(TProcessorMagicTest, ClimbsTheMountain) {
    // One fight from request to return: the reply starts the battle, the window is taken down and
    // put up again, and only then does BattleEnd report. The reward can therefore be told after
    // the fight and not at the reply.
    const auto fight = [this](quint32 next, bool won) {
        TheServer.Take(PACKETID_CS_Magic_StageFightReq);
        TheServer.Answer(*Window, PACKETID_SC_Magic_StageFightRet, 0, TMagicFought{next, won});
        Window->Unmount();
        Window->Mount();
        Run();
        Window->BattleEnd({});
    };
    Window->Mount(MountArguments(quint32(TProcessorMagic::VIEW_Moutain)));
    EXPECT_FALSE(Part("MC_Levels").Visible());
    Click("MC_Moutain/MC_Level_1/Btn_Enter"); // the way there is closed
    EXPECT_FALSE(Part("MC_Levels").Visible());
    Click("MC_Moutain/MC_Level_0/Btn_Enter");
    // The third button of the first stretch is stage 100003, the one that the fixture set as next.
    Click("MC_Levels/MC_Stages/MC_Stage_2/Btn_0");
    // A lost fight leaves the next stage unchanged, so the same button works again below.
    fight(100003, false);
    EXPECT_EQ(Battles, 1);
    EXPECT_TRUE(Part("MC_Levels").Visible());
    EXPECT_EQ(TakeTold(), QString());
    Click("MC_Levels/MC_Stages/MC_Stage_2/Btn_0"); // the last of a stretch brings more
    fight(100004, true);
    // The win tells two rewards, one after the other: 6 and then 3.
    EXPECT_EQ(TakeTold(), u"~A montanha deu a você 6 de essência."_s);
    EXPECT_EQ(TakeTold(), u"~A montanha deu a você 3 de essência."_s);
    Window->SetVisible(true);
    Click("MC_Levels/Btn_Close");
    // The stretch that was closed before is open now, because 100004 is its first stage.
    Click("MC_Moutain/MC_Level_1/Btn_Enter");
    Click("MC_Levels/MC_Stages/MC_Stage_0/Btn_0"); // brings none
    fight(100005, true);
    EXPECT_EQ(TakeTold(), QString());
}
} // namespace
