/*
 * Tests the window of masters and disciples that has its own packets. The fixture loads the
 * layouts it shares with the mentorship and ladder windows and answers the first request with a
 * master of two disciples. The tests then send results and read texts, and check that the list in
 * SLogicsCore->Mentorship() is left alone.
 */
#include "Processors/Game/Lobby/Social/Slave/TProcessorSlave.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/LadderRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Social/Slave/SlavePackets.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Tables.h"

using namespace CONST_MENTORSHIP;
using namespace CONST_NETWORK;

namespace {
struct TProcessorSlaveTest : Lobby {
    TProcessorSlaveTest() {
        AddTable<TSlaveMessage>(u"SlaveMessage"_s);
        // The only gain row is for 3, the level of disciple 1. Disciple 2 has level 99, so there
        // is nothing to look up for him.
        AddRow<TSlaveGainExp>(3)->Operation = 30;
        AddTable<TConfigValue>(u"ConfigValue"_s);
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        LoadModules(u"-Mentorship"_s);
        LoadModules(u"-Ladders"_s);
        Window = Open<TProcessorSlave>(u"-Slave"_s);
        TheServer.Take<quint32>(PACKETID_CS_Slave_LoadBaseDataReq);
        TMentorship own;
        own.Identity = IDENTITY_Master;
        own.TodayGetExp = 100;
        own.DiscipleList = {Disciple(1, 3), Disciple(2, 99)};
        TheServer.Answer(*Window, PACKETID_SC_Slave_LoadBaseDataRet, own);
    }
    static TDisciple Disciple(quint32 number, quint32 level) {
        TDisciple disciple;
        disciple.DiscipleID1 = number;
        disciple.DiscipleName = u"Ana %1"_s.arg(number);
        disciple.DiscipleLevel = level;
        return disciple;
    }
    Ref<TProcessorSlave> Window;
    quint32 Battle = 0;
};

TEST_F(TProcessorSlaveTest, HasPacketsAndDisciplesOfItsOwn) {
    Click("MC_Main/Btn_Rescue"); // no guild is needed
    TheServer.Take<quint32>(PACKETID_CS_Slave_RescueMembersListReq);
    Click("MC_Rescue/Btn_Close");
    // A won arrest sets the battle type through SetStatusType and puts the new disciple in the
    // third place, after the two from the fixture.
    TheServer.Answer(*Window, PACKETID_SC_Slave_ArrestDiscipleRet, 0, quint8(1), 1u, Disciple(3, 3));
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_CrossSlave));
    EXPECT_EQ(Text("MC_Main/MC_Disciple2/TF_Name"), u"Ana 3"_s);
    EXPECT_TRUE(SLogicsCore->Mentorship()->DiscipleList.isEmpty());

    // Disciple 2 goes first and must tell nothing. If he did, his message would be the one taken
    // below, and not that of disciple 1 with his 30.
    for (const quint32 disciple : {2u, 1u}) // what the first one brings isn't known
        TheServer.Answer(*Window, PACKETID_SC_Slave_IntercationRet, 0, 0u, disciple, 60u, 1u);
    EXPECT_EQ(TakeTold(), u"~Ana 1 trouxe 30 de experiência."_s);
    // A new day has begun.
    TheServer.Answer(*Window, PACKETID_SC_Slave_ReleaseRet, 0, 0u, 1u, IDENTITY_Master, 40u);
    EXPECT_EQ(TakeTold(), u"~Ana 1 está livre e deixou 40 de experiência."_s);
    // Once he is redeemed, the standing on the main page changes to that of a free man without
    // another load.
    TheServer.Answer(*Window, PACKETID_SC_Slave_RedeemRet, 0, 0u, 77u);
    EXPECT_EQ(Text("MC_Main/TF_Standing"), u"Você é livre"_s);
}

// The ranking opens as a window of its own above the main page, which stays visible; closing the
// ranking must not close this window too.
TEST_F(TProcessorSlaveTest, RankingLiesAboveIt) {
    Click("MC_Main/Btn_Rank");
    EXPECT_EQ(TheServer.Take<qint32>(PACKETID_CS_Slave_RankReq), TSlaveRanks::RANK_Today);
    TheServer.Answer(*Window, PACKETID_SC_Slave_RankRet, TSlaveRanks{0, {{1, u"Bia"_s, u"S2"_s, 8}}});
    EXPECT_TRUE(Part("MC_Main").Visible());
    Follow<TProcessorLadderRank>();
    EXPECT_EQ(Text("MC_Row_0/TF_Name"), u"Bia"_s);
    Click("BTN_Close");
    EXPECT_TRUE(Window->Visible());
}
} // namespace
