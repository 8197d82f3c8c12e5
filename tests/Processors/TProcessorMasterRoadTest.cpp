/*
 * Plays the server's side against the Master Road windows: a test clicks, takes the request that
 * was sent, answers it and checks the model, the messages and the visible parts. Show opens the
 * window, feeds it one set of venues and enters the first, so three of the tests start from the
 * same rows. The last test opens the older points window instead. Taking a request removes it,
 * which is why a later Silent proves that nothing more was sent.
 */
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoad.h"

#include "Lobby.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoadOld.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Tables.h"

using namespace CONST_NETWORK;

namespace {
struct TProcessorMasterRoadTest : Lobby {
    TProcessorMasterRoadTest() {
        AddTable<TSystemLanguage>(u"SystemLanguage"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TMasterRoadVenue>(u"MasterRoadVenue"_s);
        AddTable<TMasterRoadBattle>(u"MasterRoadBattle"_s);
        AddTable<TMasterRoadEvent>(u"MasterRoadEvent"_s);
        SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 1000);
        // Both hooks only record, so a battle or a return to the main scene shows up as a number
        // that a test can compare.
        Parameters->SetStatusType = [this](auto*, const auto& status) { Battle = status.BattleType; };
        Parameters->OnReturnMainScene = [this](auto*) { ++Returned; };
    }
    void Show() {
        Plate = Open<TProcessorMasterRoad>(u"-MasterRoad"_s);
        TheServer.Take(PACKETID_CS_MasterRoad_LoadInfoReq);
        TMasterRoadInfo info;
        info.MyScore = 60;
        // The first venue's battles become the rows that ClickRow counts from 0. Row 0 has a 3 in
        // its third field and fights at once; row 1 has a 0 there and has to be paid for first.
        info.Venues = {{1, 25, 1, 0, {{1, 3, 0}}, {{1, 0, 3, 10}, {2, 0, 0, 15}, {77, 0, 0, 0}}},
                       {99, 0, 0, 0, {}, {}}};
        TheServer.Answer(*Plate, PACKETID_SC_MasterRoad_LoadInfoRet, 0, info);
        Click("MC_Main/MC_Venue0");
    }
    void ClickRow(int row) { Click(u"MC_Palace/mc_list/%1/Btn_Go"_s.arg(row)); }
    TMasterRoadRequest Request() { return TheServer.Take<TMasterRoadRequest>(PACKETID_CS_MasterRoad_CommonReq); }
    // Each field is written with the type of its argument, so 1u and 1 are different calls. The
    // zero, the type and the qint16 come before the fields in each of these answers.
    template <class... Fields> void Common(quint32 type, const Fields&... fields) {
        TheServer.Answer(*Plate, PACKETID_SC_MasterRoad_CommonRet, 0, type, qint16(0), fields...);
    }
    Ref<TProcessorMasterRoad> Plate;
    quint32 Battle = 0;
    int Returned = 0;
};

TEST_F(TProcessorMasterRoadTest, ABattleIsWonAndRewarded) {
    Show();
    ClickRow(0);
    ClickRow(0); // the first answer is still out
    EXPECT_EQ(Request().Values, QList<quint32>{1});
    EXPECT_EQ(Battle, quint32(CONST_BATTLE::BattleType_MasterRoad));
    EXPECT_TRUE(TheServer.Silent());
    Common(REQ_TYPE_FIGHT, 1u, MASTERROAD_Open);
    // A fight's answer makes the window load its data again; the request is taken here so that it
    // doesn't stay in the queue.
    TheServer.Take(PACKETID_CS_MasterRoad_LoadInfoReq);
    Click("MC_Palace/Btn_Badge");
    EXPECT_EQ(Request().Type, REQ_TYPE_ACTIVE_BADGE);
    QList<qint32> badges;
    SLobbyNews->Badges.Hear([&](const QList<qint32>& all) { badges = all; });
    Common(REQ_TYPE_ACTIVE_BADGE, 1u);
    EXPECT_EQ(badges, QList<qint32>{1});
    Common(REQ_TYPE_ACTIVE_BADGE, 2u); // unasked: what he has comes at each login
    EXPECT_EQ(badges, (QList<qint32>{1, 2}));
    ClickRow(0);
    EXPECT_EQ(Request().Type, REQ_TYPE_GET_FIGHT_AWARD);
    Common(REQ_TYPE_GET_FIGHT_AWARD, 55u); // one that he hasn't got
    EXPECT_EQ(TakeTold(), u"~Recompensa recebida!"_s);
}

TEST_F(TProcessorMasterRoadTest, MoreBattlesCostGold) {
    Show();
    ClickRow(1);
    // The purchase goes out only after the question is agreed to. Once it is answered, the same
    // row sends a fight without another question.
    Agree();
    EXPECT_EQ(Request().Type, REQ_TYPE_BUY_FIGHT_COUNT);
    Common(REQ_TYPE_BUY_FIGHT_COUNT, 2u, 1, 20);
    ClickRow(1);
    EXPECT_EQ(Request().Type, REQ_TYPE_FIGHT);
}

TEST_F(TProcessorMasterRoadTest, TheTempleKeepsHisWords) {
    Show();
    Click("MC_Palace/Btn_Close");
    Click("MC_Main/Btn_Temple");
    TheServer.Take(PACKETID_CS_MasterRoad_TempleReq);
    // The temple stays hidden until its players have come.
    EXPECT_FALSE(Part("MC_Temple").Visible());
    TMasterRoadTemple temple;
    temple.Players = {{u"Ana"_s, 1, 60, 1, 9, {}}};
    TheServer.Answer(*Plate, PACKETID_SC_MasterRoad_TempleRet, 0, temple);
    Type("MC_Temple/TF_Manifesto", u"Avante"_s);
    // Fresh data arrives between typing and sending, and must not wipe the text in the field.
    TheServer.Answer(*Plate, PACKETID_SC_MasterRoad_LoadInfoRet, 0, TMasterRoadInfo()); // on a new day
    Click("MC_Temple/Btn_Edit");
    EXPECT_EQ(Request().Words, u"Avante"_s);
    // This answer carries no words, so the model's new Desc1 can only come from what the window
    // itself sent.
    Common(REQ_TYPE_EDIT_INFO);
    EXPECT_EQ(SLogicsCore->MasterRoad()->HonorPlayers[0].Desc1, u"Avante"_s);
    Click("MC_Temple/Btn_Close");
    Click("MC_Main/Btn_Temple");
    // A code other than 0 instead of the players leads back to the main scene, once in the whole
    // test.
    TheServer.Answer(*Plate, PACKETID_SC_MasterRoad_TempleRet, 3);
    EXPECT_EQ(Returned, 1);
}

TEST_F(TProcessorMasterRoadTest, ThePointsLeadToTheRoad) {
    const auto window = Open<TProcessorMasterRoadOld>(u"-MasterRoad"_s);
    TheServer.Take(PACKETID_C2S_DaShiDianShu);
    TheServer.Answer(*window, PACKETID_S2C_DaShiDianShu, 70u, 1);
    EXPECT_EQ(Text("MC_EnergyCount"), u"70"_s);
    EXPECT_EQ(SLogicsCore->MasterRoad()->IsFirst, 1);
    Click("BTN_Go");
    // Opened lists the modules that were asked for by name.
    EXPECT_TRUE(Opened.contains(u"TProcessorMasterRoad"_s));
}
} // namespace
