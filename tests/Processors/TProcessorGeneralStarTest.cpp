/*
 * Plays the server to the star window and checks what a lit point changes. The fixture fills the
 * tables, adds a hero and 100 souls to the shared character and leaves the window closed; Show
 * opens it, so it has to come before the first click or text. From there a test feeds PointRet
 * answers, a status and then a point, and compares the told lines, the window's texts and the
 * character, which keeps the progress. The last test opens nothing and drives the window through
 * lobby news alone.
 */
#include "Processors/Game/Lobby/Growth/GeneralStar/TProcessorGeneralStar.h"

#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/GeneralStar/TUnstreamizerGeneralStar.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorGeneralStarTest : Lobby {
    TProcessorGeneralStarTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TSkillConfig>(u"SkillConfig"_s);
        AddTable<TStarPoint>(u"StarPoint"_s);
        AddTable<TStarMap>(u"StarMap"_s);
        AddTable<TStarPointDesc>(u"StarPointDesc"_s);
        TUnstreamizerGeneralStar().Unstreamize(*Character().EsotericPoints(), 1);
        Character().Heros.Add(Create<THero>(11000001));
        Character().GeneralsSoul = 100;
    }
    static TCharacter& Character() { return *SLogicsCore->Character(); }
    void Show() {
        Window = Open<TProcessorGeneralStar>(u"-GeneralStar"_s);
        // The window asks for the awakened souls on opening. Taking that request here leaves the
        // server silent, so that a later Silent() speaks of the clicks only.
        TheServer.Take(PACKETID_CS_GeneralStar_AwakenSoulReq);
        TheServer.Answer(*Window, PACKETID_SC_GeneralStar_AwakenSoulRet, 12u);
    }
    Ref<TProcessorGeneralStar> Window;
};

TEST_F(TProcessorGeneralStarTest, PointsAreLitOneAfterTheOther) {
    Show();
    Click("MC_Point1"); // not its turn
    EXPECT_TRUE(TheServer.Silent());
    Click("MC_Point0");
    TheServer.Take(PACKETID_CS_GeneralStar_PointReq);
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17300001u);
    EXPECT_EQ(TakeTold(), u"~Capitão Ataque físico+10\n"_s);
    EXPECT_EQ(Text("TF_Map"), u"Céu da Aldeia (1/15)"_s);
    Click("MC_Point1");
    TheServer.Take(PACKETID_CS_GeneralStar_PointReq);
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 77u); // refused
    EXPECT_EQ(Character().StarMapIndex, 17300001u);
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 5u); // no such point
    // The 12 souls from Show are untouched: the first point cost none of them, and neither the
    // refusal nor the unknown point took any.
    EXPECT_EQ(Character().AwakenGeneralsSoul, 12u);
}

TEST_F(TProcessorGeneralStarTest, SharesGoToTheFormation) {
    Show();
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17400001u); // costs 5
    EXPECT_EQ(TakeTold(), u"~Capitão Ataque físico+5%\n"_s);
    EXPECT_EQ(Character().AwakenGeneralsSoul, 7u);
    // The point is changed in place. Type, Target and Value run in parallel: entry 0 gives 0.29 of
    // life to target 3, entry 1 gives 150 to target 4, and each becomes a line of its own.
    const auto life = Character().EsotericPoints()->GetEsotericPointByIdentifier(17300003);
    life->Type = {CONST_COMMON::BASEATTRIBUTENAME_MAXHP, CONST_COMMON::BASEATTRIBUTENAME_AvoidhurtRate};
    life->Target = {3, 4};
    life->Value = {0.29, 150};
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17300003u);
    EXPECT_EQ(TakeTold(), u"~Atacante Vida+29%\nSuporte Resistência+150\n"_s);
    const auto& rates = Character().EsotericPoints()->GetRatesByIndex(1);
    ASSERT_EQ(rates.size(), 1);
    // In double precision 0.29 * 100 falls just below 29, so cutting off the fraction would give
    // 28; the 29 holds only with rounding.
    EXPECT_EQ(rates[0].Value, 29);
}

TEST_F(TProcessorGeneralStarTest, TheLastOfAMapTeachesASkillAndRaisesTheHero) {
    Parameters->OnQueryShortcutCoordinate = [](auto...) { return true; };
    Show();
    int changes = 0;
    SLobbyNews->MainHeroQuality.Hear([&] { ++changes; });
    // Drops the names gathered while the window opened, so that the effect found below stems from
    // the answers.
    Missed.clear();
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17400014u);
    // With 14 of 15 points the map isn't full, so the hero's quality isn't announced.
    EXPECT_EQ(changes, 0);
    Told.clear();
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17400015u);
    EXPECT_TRUE(TakeTold().startsWith(u"~Parabéns! Você aprendeu ["_s));
    EXPECT_TRUE(Missed.contains(u"TProcessorLobbyEffect"_s)) << "it flies to where skills are chosen";
    EXPECT_EQ(Character().MainHero()->Quality, 3u);
    EXPECT_EQ(Text("TF_Map"), u"Céu do Mar (0/15)"_s);
    // The points between are never lit here: the window takes the server's point as it stands, and
    // the quality goes from 3 to 6 at once.
    TheServer.Answer(*Window, PACKETID_SC_GeneralStar_PointRet, 0u, 17700015u); // the very last one
    EXPECT_EQ(Character().MainHero()->Quality, 6u);
    Click("Btn_Light");
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGeneralStarTest, ATipTellsOfEnoughSouls) {
    // Created but not opened, since the tip has to come without the window on screen.
    const auto window = Create<TProcessorGeneralStar>(Root.Get(), Parameters.Get());
    bool tip = false;
    SLobbyNews->Tip.Hear([&](quint32) { tip = true; });
    const auto told = [&](quint32 lit, quint32 soul, quint32 awakened) {
        // Cleared on each call, so the result tells of this call alone. The news is heard at once,
        // which is why tip can be read right after Tell().
        tip = false;
        Character().StarMapIndex = lit;
        Character().GeneralsSoul = soul;
        Character().AwakenGeneralsSoul = awakened;
        SLobbyNews->Tips.Tell();
        return tip;
    };
    EXPECT_FALSE(told(0, 9, 0));
    EXPECT_TRUE(told(0, 10, 0));
    EXPECT_FALSE(told(0, 10, 0));           // once for each point
    EXPECT_FALSE(told(17300001, 10, 0));    // the second costs more
    // 17300015 ends its map, so the prices are those of the following map's first point.
    EXPECT_TRUE(told(17300015, 160, 5));    // the next map
    EXPECT_FALSE(told(17300015, 160, 4));   // costs awakened souls, too
    EXPECT_FALSE(told(17700015, 9999, 99)); // none is left
    EXPECT_FALSE(told(5, 9999, 99));        // unknown
}
} // namespace
