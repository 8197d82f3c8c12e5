/*
 * Plays the dungeon window: the ladder of stages, its reset and sweep, and the practice layers
 * with what drops in them. Answers of the server are written into the logic data shared through
 * SLogicsCore, and the tests compare that data with the texts and with the requests that go out.
 * The fixture needs the tables, a hero of level 60, a VIP level and gold in place before the
 * window opens, and then drops whatever opening has sent.
 */
#include "Processors/Game/Lobby/Trials/Undertown/TProcessorUndertown.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Undertown/TUndertownLogicData.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorUndertownTest : Lobby {
    TProcessorUndertownTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TVipConfig>(u"VipConfig"_s);
        AddTable<TDungeonsBattle>(u"DungeonsBattle"_s);
        AddTable<TDungeonsBattleConfig>(u"DungeonsBattleConfig"_s);
        AddTable<TDungeonsPractise>(u"DungeonsPractise"_s);
        const auto hero = SLogicsCore->PoolCharacter()->AcquireHero(11100101);
        hero->Level = 60;
        SLogicsCore->Character()->Heros.Add(hero);
        SLogicsCore->Character()->VipData.VipLevel = 4;
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        Parameters->CoerceProperties(nullptr, Root);
        Parameters->OnInitBattle = [this](auto*) { ++Battles; };
        Parameters->CheckIconEffect = [this](auto, auto, bool on) { Glows = on; };
        Window = Open<TProcessorUndertown>(u"-Undertown"_s);
        TheServer.Forget();
    }
    static TUndertownLogicData& Data() { return *SLogicsCore->UndertownLogicData(); }
    Ref<TProcessorUndertown> Window;
    int Battles = 0;
    bool Glows = false;
};

TEST_F(TProcessorUndertownTest, ClimbsTheLadderAndIsSentBack) {
    // The first number is the last stage won and the second the record. With 1001 won he stands
    // before 1002, and a record of 1002 reads as 2 of 6. The last two are the fights used and the
    // souls he owns.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_BaseInfo, TUndertownBase{1001, 1002, 0, 0, 5, 7});
    EXPECT_FALSE(Glows); // all five fights are used
    EXPECT_EQ(SLogicsCore->Character()->AwakenGeneralsSoul, 7u);
    EXPECT_EQ(Text("MC_Fighting/TF_Record"), u"Recorde: 2/6"_s);
    Click("MC_Fighting/MC_Stages/MC_Stage_1/Btn_0");
    TheServer.Take(PACKETID_C2S_Dungeons_FightBoss);
    // Right after the fight request the window asks for its base info anew, so two requests are
    // taken.
    TheServer.Take(PACKETID_C2S_Dungeons_Get_BaseInfo);
    // The second number tells whether he won. A lost fight is played as well, which is why three
    // answers make three battles.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_FightBoss, 0, TUndertownFought{1002, 0});
    EXPECT_EQ(Data().CurCustomsData()->Identifier(), 1002); // lost: he stays
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_FightBoss, 0, TUndertownFought{1002, 1});
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_FightBoss, 0, TUndertownFought{1003, 1});
    EXPECT_EQ(Battles, 3);
    EXPECT_EQ(Data().CurCustomsData()->Identifier(), 1004);
    // Winning 1002 and 1003 moves him on to 1004, while the record names the highest stage won,
    // 1003.
    EXPECT_EQ(Data().HistoricHighsCustomsData()->Identifier(), 1003);
    Click("MC_Fighting/Btn_Reset");
    // The confirmation is looked up among the root's components. Hidden ones are passed over, as a
    // dialog may stay there after it was closed.
    for (const auto& each : Root->Components())
        if (auto* dialog = dynamic_cast<TUIWindowConfirmation*>(each.Get()); dialog && dialog->Visible())
            Click(*dialog->ButtonOK());
    TheServer.Take(PACKETID_C2S_Dungeons_Reset_Fight);
    Click("MC_Fighting/Btn_Reset"); // before he knows what the next one costs
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Reset_Fight, 0);
    EXPECT_EQ(Data().CurCustomsData()->Identifier(), 1001);
    // A reset sends him back to the first stage but leaves the record, and counts as one of the
    // day's resets.
    EXPECT_EQ(Data().HistoricHighsCustomsData()->Identifier(), 1003);
    EXPECT_EQ(Data().RestCount, 1u);
    Click("MC_Fighting/Btn_Sweep");
    TheServer.Take(PACKETID_C2S_Dungeons_Auto_FightBoss);
}

TEST_F(TProcessorUndertownTest, ANewDayForgetsTheLastFight) {
    // Looks the clip up at each call, so it gives the frame of the moment. Frame 1 is the one
    // without a result.
    const auto result = [this] { return dynamic_cast<TimelineClip&>(Part("MC_Fighting/MC_Result")).CurrentFrame(); };
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_FightBoss, 0, TUndertownFought{1001, 1});
    // The same stage as last won means the same day, so the result stays. Zero below means that
    // nothing is won yet, and the old result has to go.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_BaseInfo, TUndertownBase{1001, 1001});
    EXPECT_NE(result(), 1);
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_BaseInfo, TUndertownBase{0, 1001});
    EXPECT_EQ(result(), 1);
}

TEST_F(TProcessorUndertownTest, TakesALayerAndWhatDropsThere) {
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_BaseInfo, TUndertownBase{1003, 1003});
    // No fight is used yet, unlike in the ladder test with its five, so the icon glows.
    EXPECT_TRUE(Glows);
    Click("MC_Fighting/Btn_Practice");
    TheServer.Take(PACKETID_C2S_Dungeons_Get_Practise_Info); // what has dropped meanwhile
    const quint32 later = STimingCore->GetServerTick() + 1000;
    TUndertownLayer held;
    held.Identifier1 = 9;
    held.UserName = u"Ren"_s;
    held.PracticeEndTime = later;
    held.Layer = 3;
    // A layer that the tables don't have must be passed over without harming the one beside it.
    TUndertownLayer unknown = held;
    unknown.Layer = 99;
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_DisciplineList, TUndertownLayers{{held, unknown}});
    EXPECT_EQ(Text("MC_Practice/MC_Layers/MC_Row_2/TF_Holder"), u"Ren"_s);
    Click("MC_Practice/MC_Layers/MC_Row_0/Btn_Go"); // he is above its levels
    EXPECT_TRUE(TheServer.Silent());
    // Layer 3 is held by Ren, so the request is a fight against a player. Layer 2 further down is
    // free and is taken by another request.
    Click("MC_Practice/MC_Layers/MC_Row_2/Btn_Go");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Dungeons_PVP_User), 3u);
    Click("MC_Practice/MC_Layers/MC_Row_1/Btn_Go"); // one fight at a time
    EXPECT_TRUE(TheServer.Silent());
    // A refusal starts no battle, but it ends the waiting, so the next layer can be tried.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_PVP_User, 1); // refused
    EXPECT_EQ(Battles, 0);
    Click("MC_Practice/MC_Layers/MC_Row_1/Btn_Go");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Dungeons_Occupation_Tower), 2u);
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Occupation_Tower, 0);
    EXPECT_EQ(Battles, 1);
    EXPECT_EQ(Text("MC_Practice/TF_Count"), u"Lutas por lugares hoje: 4"_s);

    // The first number of a drop is its time, which also serves as its key: taking row 0 asks for
    // 5.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_Practise_Info,
                     TUndertownDrops{{{5, 60, 1, u"Treino"_s, {{1, 14100002, 1}}}, {6, 60, 1, u"Treino"_s, {}}}});
    TheServer.Forget();
    Click("MC_Practice/MC_Drops/MC_Row_0/Btn_Take");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_C2S_Dungeons_Get_Practise_Award), 5u);
    Click("MC_Practice/MC_Drops/MC_Row_1/Btn_Take"); // before the answer
    // The answer doesn't say which drop it means. The one asked for, 5, has to go, though row 1
    // was clicked last, and 6 remains.
    TheServer.Answer(*Window, PACKETID_S2C_Dungeons_Get_Practise_Award, 0);
    // Stops the test here if the size is wrong, before the list is indexed.
    ASSERT_EQ(Data().UndertownRewardListDataVector.size(), 1);
    EXPECT_EQ(Data().UndertownRewardListDataVector[0].DiaoLuoTime, 6u);

    // The clock counts milliseconds and the server tick seconds: 1001 seconds are one more than
    // Ren's 1000. The timing core has to take over the new time before the window looks at it.
    Clock::Advance(1001 * 1000);
    STimingCore->Update();
    Window->LogicsPerform();
    EXPECT_EQ(Text("MC_Practice/MC_Layers/MC_Row_2/TF_Holder"), u"Lugar livre"_s); // Ren's time is over
}
} // namespace
