/*
 * Follows a treasure map from its choice to its arrival, and with it the robberies, the exchange
 * of proofs and the turn of the day. Opening the window sends an enter request, which the fixture
 * takes but leaves unanswered; a test calls Enter to be let in, or stays outside on purpose. From
 * then on the window keeps travellers, reports and daily limits by what the server answers. Hooks
 * note the icon glow and the type of a started battle.
 */
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorTreasureMap.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/DatebaseVO/VO/DiggingRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorTreasureMapTest : Lobby {
    TProcessorTreasureMapTest() {
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TDigging>(u"Digging"_s);
        AddTable<TArticle>(u"Article"_s);
        Parameters->CheckIconEffect = [this](quint32, quint32, bool on) { Glows = on; };
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        // Refreshing the maps is confirmed and costs gold, so he has some from the start.
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 100);
        Plate = Open<TProcessorTreasureMap>(u"-TreasureMap"_s);
        // Taken off here, so that silence at the start of a test means that no second request has
        // gone out.
        TheServer.Take(PACKETID_CS_Enter_TreasureMap);
    }
    // The index gives both the identity (500 + index) and the place, so two heros made with one
    // index count as the same traveller.
    static TTreasureMapHero Hero(quint8 index, const QString& name) {
        TTreasureMapHero hero;
        hero.Identifier1 = 500u + index;
        hero.UserIndex = index;
        hero.PlayerNick = name;
        hero.CurQuality = 2;
        return hero;
    }
    // Lets him in with a map of quality 1, three entries on the road and one old robbery. Ana and
    // Caio share index 1, so these three are but two travellers.
    void Enter() {
        TTreasureMapAll all;
        all.Base.CurQuality = 1;
        all.Heros.Heros = {Hero(1, u"Ana"_s), Hero(2, u"Bia"_s), Hero(1, u"Caio"_s)};
        // The robbed one is named first and the robber second; the last number is the quality of
        // the map.
        all.Reports.Reports = {{u"Ana"_s, 0, u"Bia"_s, 0, 2}};
        LetIn(*Plate, all);
    }
    Ref<TProcessorTreasureMap> Plate;
    bool Glows = false;
    quint32 Battle = 0;
};

TEST_F(TProcessorTreasureMapTest, AMapIsChosenAndBroughtHome) {
    Enter();
    EXPECT_TRUE(TheServer.Silent());
    Click("mc_treasureBaseData/Btn_Maps");
    Click("mc_mapSelect/Btn_Refresh");
    Plate->Unmount(); // he is led elsewhere
    // Leaving closes the open question, and the refresh that it stood for is not sent.
    EXPECT_FALSE(Question());
    Plate->Mount();
    Click("mc_treasureBaseData/Btn_Maps");
    Click("mc_mapSelect/Btn_Refresh");
    Agree();
    TheServer.Take(PACKETID_CS_TreasureMap_RefreshReq);
    Click("mc_mapSelect/Btn_Refresh"); // waits for the answer
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_RefreshRet, 0, 3u);
    EXPECT_EQ(TakeTold(), u"~Você achou um Mapa real!"_s);
    Click("mc_mapSelect/Btn_Start");
    // All mounds are clicked, so it doesn't matter which of them counts. The start request follows
    // only after some frames, hence the silence first and the 60 frames after it.
    for (int i = 0; i < TProcessorWindowTreasureMapGame::MOUNDS; ++i) Click("mc_game/MC_Mound" + QString::number(i));
    EXPECT_TRUE(TheServer.Silent()) << "he is still glad";
    Frames(60);
    TheServer.Take(PACKETID_CS_TreasureMap_StartReq);
    TTreasureMapHero own = Hero(6, u"Eva"_s);
    // His own escort is known by both identifiers. Hero() sets 506 as the second, so both are
    // overwritten with the character's.
    own.Identifier0 = SLogicsCore->Character()->Identifier0();
    own.Identifier1 = SLogicsCore->Character()->Identifier1();
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_StartRet, 0, TTreasureMapHeros{{Hero(4, u"Davi"_s), own}});
    // The answer brings the whole road anew: the place that was Caio's after Enter now shows Davi.
    EXPECT_EQ(Text("MC_Hero0/TF_Name"), u"Davi (Nv.0)"_s);
    EXPECT_EQ(Text("mc_treasureBaseData/TF_Map"), u"Mapa real: chegou"_s);
    Click("mc_treasureBaseData/Btn_Fast");
    TheServer.Take(PACKETID_CS_TreasureMap_FastReq);
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_FastRet, 0);
    // Once the treasure is brought home, the window asks for the whole state again.
    TheServer.Take(PACKETID_CS_Enter_TreasureMap);
    EXPECT_EQ(TakeTold(), u"~O tesouro chegou! O prêmio é seu.\nPrata*9000\nProva do Tesouro*2"_s);
    EXPECT_EQ(Text("mc_treasureBaseData/TF_Map"), u"Mapa concluído"_s);
    Click("mc_treasureBaseData/Btn_Maps"); // one a day
    EXPECT_EQ(TakeTold(), u"~Por hoje chega. Volte amanhã!"_s);
}

TEST_F(TProcessorTreasureMapTest, ItsButtonGlowsAlsoWhileItIsClosed) {
    Plate->Unmount();
    TTreasureMapHero own = Hero(6, u"Eva"_s);
    own.Identifier1 = SLogicsCore->Character()->Identifier1();
    // It glows while today's map is still to be started (times 0), or when one is on the way and
    // its time has come. So 60 seconds before arrival it stays dark, and at 0 seconds it glows,
    // but only as long as the map is on the way.
    for (const auto& [arrivesIn, times, onTheWay, glows] : {std::tuple(0, 0, false, true),
                                                            {60, 1, true, false},
                                                            {0, 1, true, true}, // the treasure waits for him
                                                            {0, 1, false, false}}) {
        own.LastTime = qint32(STimingCore->GetServerTick()) + arrivesIn;
        TTreasureMapAll all{.Heros = {{own}}};
        all.Base = {.CurEnterTimes = quint8(times), .CurQuality = 1, .TreasureStatus = onTheWay};
        // The window is unmounted and must take this message all the same, since the icon in the
        // lobby depends on it.
        TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_UpdataUserBaseInfo, 0, all);
        Run();
        EXPECT_EQ(Glows, glows) << arrivesIn << ' ' << onTheWay;
    }
}

TEST_F(TProcessorTreasureMapTest, OthersAreRobbed) {
    Enter();
    Enter();                                               // tells of all robberies again
    EXPECT_EQ(Text("MC_Hero0/TF_Name"), u"Caio (Nv.0)"_s); // the same escort as Ana's
    EXPECT_FALSE(Part("MC_Hero2").Visible());
    Click("MC_Hero1/Btn_Rob");
    // Mirrors the fight request, so that it can be read back field by field.
    struct TFight {
        quint32 Identifier0 = 0, Identifier1 = 0;
        quint8 UserIndex = 0;
        void Fields(FieldVisitor& v) {
            v("Identifier0", Identifier0)("Identifier1", Identifier1)("UserIndex", UserIndex);
        }
    };
    EXPECT_EQ(TheServer.Take<TFight>(PACKETID_CS_TreasureMap_FightReq).UserIndex, 2);
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_FightOk, 0);
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_TreasureMap));
    // The battle reports its outcome here, and a lost one is told too. Three wins then use up the
    // robberies of the day.
    Plate->BattleBack({.Won = false});
    EXPECT_EQ(TakeTold(), u"~O tesouro escapou."_s);
    for (int i = 0; i < 3; ++i) Plate->BattleBack({.Won = true});
    Click("MC_Hero1/Btn_Rob"); // not more than three a day
    EXPECT_TRUE(TheServer.Silent());
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_AddReportData,
                     TTreasureMapReports{{{u"Eva"_s, 0, u"Gil"_s, 0, 1}}});
    // The newest robbery stands on top. Ana's is listed once, though Enter has reported it twice.
    EXPECT_EQ(Text("mc_report/TF_Reports"), u"Gil roubou Eva: Mapa rasgado\nBia roubou Ana: Mapa de mercador\n"_s);
}

TEST_F(TProcessorTreasureMapTest, ProofsAreExchanged) {
    Enter();
    Click("MC_Proof/S_Btn_ProofChange");
    Click("mc_newProofs/mc_list/0/Btn_Change");
    EXPECT_TRUE(TheServer.Silent()) << "he has none";
    const auto proof = Create<TAppliance>(1);
    proof->IDTemplate = 14100072;
    proof->Quantity = 5;
    SLogicsCore->Character()->Appliances().Add(proof.Get());
    Click("MC_Proof/S_Btn_ProofChange");
    Click("mc_newProofs/mc_list/0/Btn_Change");
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_TreasureMap_NewProof), 0u);
    // The answer carries no more than a result, so the test itself takes the spent proofs away.
    // The next click must look at the bag as it is now, without the list being opened again.
    SLogicsCore->Character()->Appliances().Clear();
    TheServer.Answer(*Plate, PACKETID_SC_TreasureMap_NewProof, 0);
    Click("mc_newProofs/mc_list/0/Btn_Change");
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorTreasureMapTest, OnANewDayHeIsLetInAnew) {
    Enter();
    // While he is in, a new day asks at once. While he is away it is remembered, and the request
    // goes out with the next Mount.
    SLobbyNews->Day.Tell();
    TheServer.Take(PACKETID_CS_Enter_TreasureMap);
    Enter();
    Plate->Unmount();
    SLobbyNews->Day.Tell();
    EXPECT_TRUE(TheServer.Silent()) << "when he comes back";
    Plate->Mount();
    TheServer.Take(PACKETID_CS_Enter_TreasureMap);
}

TEST_F(TProcessorTreasureMapTest, WhoIsNotInYetAsksOnceEachTime) {
    EXPECT_TRUE(TheServer.Silent());
    Plate->Unmount();
    Plate->Mount();
    // Mounting has asked already; a further run must not repeat the request while the answer is
    // due.
    Run();
    TheServer.Take(PACKETID_CS_Enter_TreasureMap);
}
} // namespace
