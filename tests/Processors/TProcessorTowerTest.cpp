/*
 * Follows a player up a tower of three floors, with the server's answers given by hand. The
 * fixture builds the floors and answers the first LoadInfo, so a test starts with floor 5 passed
 * and 6 next. For a fight the outcome is answered first; Return then plays the way back from the
 * battle, after which the awards are told and the progress is loaded again.
 */
#include "Processors/Game/Lobby/Trials/Tower/TProcessorTower.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorTowerTest : Lobby {
    TProcessorTowerTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TEnemyArmy>(u"EnemyArmy"_s);
        // Ids run on through the towers while stages start at 1 in each: 5, 6 and 7 are stages 1
        // to 3 of tower 2.
        const auto floor = [](quint32 id, quint32 tower, quint32 stage, const QString& name) {
            TEnchantBattle* row = AddRow<TEnchantBattle>(id);
            row->Tower = tower;
            row->Stageid = stage;
            row->Name = name;
            return row;
        };
        floor(1, 1, 1, u"A"_s)->Level = 90;
        floor(5, 2, 1, u"B"_s)->Awards = {{0, 0, 2}};
        TEnchantBattle* second = floor(6, 2, 2, u"C"_s);
        second->Awards = {{0, 0, 2}, {0, 1, 3}};
        second->Awardexs = {{0, 1, 5}};
        floor(7, 2, 3, u"D"_s);
        Window = Open<TProcessorTower>(u"-Tower"_s);
        TheServer.Take(PACKETID_CS_Tower_LoadInfo_Req);
        TheServer.Answer(*Window, PACKETID_SC_Tower_LoadInfo_Ret, TTowerData{{{2, 5}}, 2, 0, 1});
    }
    // As the lobby does it when the battle is left.
    void Return() {
        Window->Unmount();
        Window->Mount();
        Window->BattleEnd({});
    }
    Ref<TProcessorTower> Window;
};

TEST_F(TProcessorTowerTest, AWonFloorIsToldAndLeadsToTheNext) {
    EXPECT_FALSE(Part(u"MC_List/MC_Tower_0/BTN_Enter"_s).ButtonMode());
    Click(u"MC_List/MC_Tower_1/BTN_Enter"_s);
    EXPECT_EQ(Text(u"MC_Level/TF_Floor"_s), u"C"_s);
    for (const bool late : {false, true}) {
        Click(u"MC_Level/BTN_Fight"_s);
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Tower_Challenge_Req), 1); // among the open ones
        TheServer.Answer(*Window, PACKETID_SC_Tower_Challenge_Ret, 0, TTowerFought{1, 1, 6, 2, 1});
        Return();
        TheServer.Take(PACKETID_CS_Tower_LoadInfo_Req); // a new day may have begun meanwhile
        // Floor C has the second award in both of its lists, and the two are added: 3 + 5 = 8.
        EXPECT_EQ(TakeTold(), u"~Você ganhou Prata x2\nVocê ganhou Ouro x8\n"_s);
        // Progress that arrives under the guard leaves C on show until the frames have passed;
        // arriving later, it shows D at once.
        if (late) Frames(60); // the guard goes
        TheServer.Answer(*Window, PACKETID_SC_Tower_LoadInfo_Ret, TTowerData{{{2, 6}}, 2, 0, 1});
        EXPECT_EQ(Text(u"MC_Level/TF_Floor"_s), late ? u"D"_s : u"C"_s);
        Frames(60);
        EXPECT_EQ(Text(u"MC_Level/TF_Floor"_s), u"D"_s);
    }

    Click(u"MC_Level/BTN_Fight"_s);
    TheServer.Take<quint32>(PACKETID_CS_Tower_Challenge_Req);
    TheServer.Answer(*Window, PACKETID_SC_Tower_Challenge_Ret, 0,
                     TTowerFought{0, 9, 7, 0, 1}); // lost, and no such tower
    // A loss tells of no awards and stays on floor D, even with a tower number that matches
    // nothing.
    Return();
    EXPECT_EQ(TakeTold(), QString());
    EXPECT_EQ(Text(u"MC_Level/TF_Floor"_s), u"D"_s);
}

TEST_F(TProcessorTowerTest, ExploresAndBuysLives) {
    Click(u"MC_List/MC_Tower_1/BTN_Enter"_s);
    Click(u"MC_Level/BTN_Explore"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Tower_AutoBattle_Req), 1);
    // The way leads over floors 6 and 7. D has no awards, so the sum is that of C alone.
    TheServer.Answer(*Window, PACKETID_SC_Tower_AutoBattle_Ret, 0, TTowerExplored{1, 7, 0});
    EXPECT_EQ(TakeTold(), u"~Você ganhou Prata x2\nVocê ganhou Ouro x8\n"_s) << "on two floors";
    EXPECT_EQ(Text(u"MC_Level/TF_Explore"_s), u"0"_s);
    EXPECT_FALSE(Part(u"MC_Level/BTN_Fight"_s).ButtonMode()); // the top is reached
    EXPECT_FALSE(Part(u"MC_Level/MC_Labels"_s).Visible());

    // Without Gold, agreeing leads to the recharge window; with 1000 the same clicks send the
    // request.
    Click(u"MC_Level/BTN_Add"_s);
    Agree();
    EXPECT_TRUE(CloseRecharge());
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    Click(u"MC_Level/BTN_Add"_s);
    Agree();
    TheServer.Take(PACKETID_CS_Tower_BuyPlayerHP_Req);
    TheServer.Answer(*Window, PACKETID_SC_Tower_BuyPlayerHP_Ret, 0, TTowerHP{4, 1});
    EXPECT_EQ(Text(u"MC_Level/TF_HP"_s), u"4"_s);
}
} // namespace
