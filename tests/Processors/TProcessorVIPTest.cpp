/*
 * Sets a VIP level and experience and checks the privileges that the window works out from the
 * table, then the daily reward. Whether the reward was taken today is asked and answered by
 * signals, and a new day makes the window ask again. Only after that answer can the reward be
 * requested from the server.
 */
#include "Processors/Game/Lobby/Shops/Vip/TProcessorVIP.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Tables.h"

using namespace CONST_NETWORK;
using namespace CONST_SIGNAL;

namespace {
struct TProcessorVIPTest : Lobby {
    TVip& Vip = SLogicsCore->Character()->VipData;
    bool Glows = false;
    TProcessorVIPTest() {
        AddTable<TVipConfig>(u"VipConfig"_s);
        AddTable<TArticle>(u"Article"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
    }
};

TEST_F(TProcessorVIPTest, ALevelBringsItsPrivilegesAndADailyReward) {
    Vip.VipLevel = 2;
    Vip.VipExp = 150;
    const auto window = Open<TProcessorVIP>(u"-Vip"_s);
    EXPECT_EQ(Vip.BagCount, 10) << "of both levels";
    // Level 2 asks for 300 in all, and 300 - 150 = 150 are left.
    EXPECT_EQ(Vip.RequirementNextExp, 150u);
    EXPECT_TRUE(Vip.SkipBlock);
    EXPECT_EQ(Vip.VipOpenLevel_ArenaSkip, 2);
    EXPECT_EQ(Text("MC_EXP/TF_EXP"), u"150/300"_s);
    EXPECT_TRUE(SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_VIP_Req)) << "was it taken today?";

    Click("MC_ReceiveAwards");
    EXPECT_FALSE(Glows) << "not known yet";
    SLobbyNews->Day.Tell();
    EXPECT_TRUE(SLogicsCore->SignalRetrieve(SIGNALDESTINATION_COUNTER_VIP_Req)) << "it waits again";
    // A count of 0 means not taken today, which lights the icon.
    SLogicsCore->SignalPost(SIGNALDESTINATION_COUNTER_VIP_Ret, 0, 0);
    Run();
    Run();
    EXPECT_TRUE(Glows);
    Click("MC_ReceiveAwards");
    TheServer.Take(PACKETID_CS_Vip_ReceiveReq);
    TheServer.Answer(*window, PACKETID_SC_Vip_ReceiveRet, 0, quint16(0));
    EXPECT_EQ(TakeTold(), u"~Recompensa diária recebida!\nPrata*2000\nPergaminho de EXP*2"_s);
    EXPECT_FALSE(Glows);

    // Levels count from 0, so the last one is the number of rows less one. No level follows, hence
    // no label and nothing left to gain.
    Vip.VipLevel = quint32(AllRows<TVipConfig>().size()) - 1;
    Run();
    EXPECT_FALSE(Part("TF_NextLevel").Visible());
    EXPECT_EQ(Vip.RequirementNextExp, 0u);
}
} // namespace
