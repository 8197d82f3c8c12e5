/*
 * Checks how the star window counts free upgrades, applies growth and decides whether an upgrade
 * may be requested. The fixture loads the star tables and gives the player gold; each test then
 * feeds in star lists from the server. The level cap comes from the player's star map, so the
 * tests change StarMapIndex together with the lists to reach each refusal. Free upgrades go out at
 * once, paid ones only after a question.
 */
#include "Processors/Game/Lobby/Growth/BigDipper/TProcessorBigDipper.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorBigDipperTest : Lobby {
    TProcessorBigDipperTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TServenStar>(u"SevenStar"_s);
        AddTable<TServenStarExp>(u"SevenStarExp"_s);
        AddTable<TStarPoint>(u"StarPoint"_s);
        AddTable<TStarPointDesc>(u"StarPointDesc"_s);
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
    }
    static TStarsInfor Stars(qint8 used, qint32 level, qint32 experience = 5) {
        TStarsInfor stars;
        stars.UsedTimes = used;
        // Gives all seven stars, ids 1 to 7, the same level and experience.
        for (quint32 i = 1; i <= 7; ++i) stars.Stars += {i, level, experience};
        return stars;
    }
};

TEST_F(TProcessorBigDipperTest, FreeUpgradesAreKnownFromTheStart) {
    // The window is created but not opened, so the count must be kept even while nobody looks at
    // it.
    const auto window = Create<TProcessorBigDipper>(Root.Get(), Parameters.Get());
    TheServer.Answer(*window, PACKETID_SC_BigDipper_StartsInfoRet, Stars(2, 0));
    // Two of three free upgrades are used, which leaves one.
    EXPECT_EQ(SLogicsCore->BigDipperFreeTime(), 1);
}

TEST_F(TProcessorBigDipperTest, StarsGrow) {
    const auto window = Open<TProcessorBigDipper>(u"-BigDipper"_s);
    TheServer.Take(PACKETID_CS_BigDipper_StartsInfoReq);
    TheServer.Answer(*window, PACKETID_SC_BigDipper_StartsInfoRet, Stars(2, 1));
    Click("Btn_OneTime");
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_BigDipper_UpgradeStartInfoReq), 1);
    TStarUpgradeInfor grown;
    // One more free upgrade is spent: 3 - 2 - 1 = 0.
    grown.CostFreeTime = 1;
    grown.Stars.resize(2);
    grown.Stars[0].StarNameID = 3;
    grown.Stars[0].StarLevel = 2;
    grown.Stars[0].ReceiveExperience = 20;
    // An id that matches no star must be passed over without harming the growth of the others.
    grown.Stars[1].StarNameID = 99; // nobody's
    grown.Stars[1].ReceiveExperience = 20;
    TheServer.Answer(*window, PACKETID_SC_BigDipper_UpgradeStartsInfoRet, 0u, grown);
    TheServer.Take(PACKETID_CS_BigDipper_StartsInfoReq);
    EXPECT_EQ(SLogicsCore->BigDipperFreeTime(), 0);
    EXPECT_TRUE(Missed.contains(u"TProcessorHeros"_s)) << "the heroes are stronger now";
    // Star 3 is shown by the clip with index 2. It has level 2 while the map allows 1.
    EXPECT_EQ(Text("MC_Star2/TF_Level"), u"Nv. 2/1"_s);
    Run();
    SLogicsCore->Character()->StarMapIndex = 17500002; // goes further than the stars do
    TheServer.Answer(*window, PACKETID_SC_BigDipper_StartsInfoRet, Stars(0, 3));
    EXPECT_EQ(Text("MC_Star2/TF_Level"), u"Nv. 3/3"_s);
    SLogicsCore->Character()->StarMapIndex = 0;
    Click("Btn_AnyTime");
    EXPECT_EQ(TakeTold(), u"~Todas as estrelas chegaram ao nível máximo."_s);
    // The level equals the cap and the experience is full, so only progress on the map helps; with
    // the default experience of 5 the stars could still grow.
    TheServer.Answer(*window, PACKETID_SC_BigDipper_StartsInfoRet, Stars(0, 1, 100));
    Click("Btn_OneTime");
    EXPECT_EQ(TakeTold(), u"~As estrelas crescem de novo quando o mapa estelar avançar."_s);
    TheServer.Answer(*window, PACKETID_SC_BigDipper_StartsInfoRet, Stars(3, 1));
    Click("Btn_OneTime"); // costs gold now: it asks
    EXPECT_TRUE(TheServer.Silent());
    Decline();
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 100); // brings five of the fifty
    SLogicsCore->Character()->VipData.VipLevel = 10;
    Click("Btn_AnyTime");
    Agree();
    // The request still names all fifty, although the gold covers only a part.
    EXPECT_EQ(TheServer.Take<quint8>(PACKETID_CS_BigDipper_UpgradeStartInfoReq), 50);
}
} // namespace
