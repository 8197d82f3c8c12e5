/*
 * Drives the shop window through a test server: a test sends an answer in, then reads the shared
 * model in SLogicsCore, the visible parts or the request that comes out. The fixture loads the
 * tables first, because the window is made inside the test bodies. Show opens it and takes the
 * opening request, so that later checks see just what follows. Info then sends a state and the
 * time it still has to run.
 */
#include "Processors/Game/Lobby/Shops/QuandrisSevrin/TProcessorQuandrisSevrin.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorQuandrisSevrinTest : Lobby {
    TProcessorQuandrisSevrinTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TNightPowerConfig>(u"NightPowerConfig"_s);
        AddTable<TNightPowerPrivilege>(u"NightPowerPrivilege"_s);
    }
    void Show() {
        Window = Open<TProcessorQuandrisSevrin>(u"-QuandrisSevrin"_s);
        TheServer.Take(PACKETID_CS_Dark_Bright_Get_Info);
    }
    // left is added to the server's present tick, so 500 lies ahead, while 0 has run out by the
    // time it arrives.
    void Info(TProcessorGame& window, quint32 state, qint32 left) {
        TheServer.Answer(window, PACKETID_SC_Dark_Bright_Get_Info, 0, 0u, 100u,
                         quint32(qint32(STimingCore->GetServerTick()) + left), 40u, 2u, state);
    }
    QuandrisSevrinData& Data() { return *SLogicsCore->SevrinData(); }
    Ref<TProcessorQuandrisSevrin> Window;
};

TEST_F(TProcessorQuandrisSevrinTest, TheModelIsKeptBeforeItIsOpen) {
    // Create doesn't open the window as Show does, so the model has to be filled by the answers
    // alone and not by anything done on opening.
    const auto window = Create<TProcessorQuandrisSevrin>(Root.Get(), Parameters.Get());
    Info(*window, 2, 500);
    EXPECT_EQ(Data().CurLevel(), 2);
    EXPECT_EQ(Data().IsLongTime, QuandrisSevrinData::STATE_Running);
    EXPECT_EQ(Data().PropertyTypeVec, QList<qint32>{16});
    EXPECT_EQ(Data().PropertyValueVec, QList<qint32>{100});
    TheServer.Answer(*window, PACKETID_SC_Dark_Bright_Privilege, 0, 10u, 3);
    EXPECT_EQ(Data().Type_Count_Vector[10], 3);
    // Read as a signed number this type is -1. The vector must not grow to make room for it and
    // keeps its 15 entries.
    TheServer.Answer(*window, PACKETID_SC_Dark_Bright_Privilege, 0, 0xFFFFFFFFu, 3); // no such type
    EXPECT_EQ(Data().Type_Count_Vector.size(), 15);
    SLogicsCore->GroupBattleData()->PVETimes = 1;
    TheServer.Answer(*window, PACKETID_SC_Dark_Bright_addTems, 0); // one more was bought
    EXPECT_EQ(SLogicsCore->GroupBattleData()->PVETimes, 2u);
}

TEST_F(TProcessorQuandrisSevrinTest, ItShowsTheOfferOrHowItStands) {
    Show();
    Info(*Window, 0, 0);
    Click("MC_Offer/Btn_Free");
    TheServer.Take(PACKETID_CS_Dark_Bright_Get_Free);
    TheServer.Answer(*Window, PACKETID_SC_Dark_Bright_Get_Free, 0);
    TheServer.Take(PACKETID_CS_Dark_Bright_Get_Info);
    Info(*Window, 1, 500);
    EXPECT_FALSE(Part("MC_Offer").Visible());
    Click("MC_Running/Btn_Reward");
    TheServer.Take(PACKETID_CS_Dark_Bright_Get_Reward);
    TheServer.Answer(*Window, PACKETID_SC_Dark_Bright_Get_Reward, 0);
    Click("MC_Running/Btn_Reward"); // once a day
    EXPECT_TRUE(TheServer.Silent());
    // The first Run brings the offer back and asks the server how things stand. The second must
    // send nothing, or an offer that has run out would ask again on every frame.
    Info(*Window, 1, 0); // its time is over
    Run();
    EXPECT_TRUE(Part("MC_Offer").Visible());
    TheServer.Take(PACKETID_CS_Dark_Bright_Get_Info);
    Run();
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorQuandrisSevrinTest, MoreDaysCostGold) {
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 50);
    Show();
    Info(*Window, 1, 0); // has run out
    EXPECT_TRUE(Part("MC_Offer").Visible());
    const auto buy = [this](const char* option) {
        Click(option);
        Agree();
    };
    buy("MC_Offer/MC_Option0/Btn_Buy");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_Dark_Bright_Get_RMB), 0u);
    // This option costs more than the 50 gold he has, so nothing may be sent, even with his
    // consent.
    buy("MC_Offer/MC_Option1/Btn_Buy"); // 120
    EXPECT_TRUE(TheServer.Silent());
}
} // namespace
