/*
 * Follows the world map from the places a player can see to the missions, camps and sweeps behind
 * them. OpenMap lets the player in with the packet Nodal, which a test may change beforehand; the
 * map then fills SLogicsCore->Nodal() and shows cities, camps and homes by it. A chosen place
 * opens its chooser once the marker has arrived, so the tests run frames in between. Sweeps are
 * told to others through SLobbyNews and by RoleSencePosition, and these have to agree even when
 * answers come early, late or unasked.
 */
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Campaign/NodalPackets.h"
#include "Logics/Characters/TPoolCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Processors/Game/Lobby/City/Campaign/CampaignPackets.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Tables.h"

using namespace CONST_BATTLE;
using namespace CONST_CAMPAIGN;
using namespace CONST_MainScene;
using namespace CONST_NETWORK;

namespace {
// Two cities and a camp. The map's parts carry the same numbers, as in city_15100001 and
// camp_15110001.
constexpr quint32 BAMBOO = 15100001, FOG = 15100002, CAVE = 15110001;

struct TProcessorWorldMapTest : Lobby {
    TProcessorWorldMapTest() {
        AddTable<TCity>(u"City"_s);
        AddTable<TBlockPoint>(u"BlockPoint"_s);
        AddTable<TSingle>(u"Single"_s);
        AddTable<TSinglePointPath>(u"SinglePointPath"_s);
        AddTable<TEnemyArmy>(u"EnemyArmy"_s);
        AddTable<TEnemy>(u"Enemy"_s);
        AddTable<TArticle>(u"Article"_s);
        AddTable<TConfigValue>(u"ConfigValue"_s);
        AddTable<TSingleResetCharge>(u"SingleResetCharge"_s);
        TCharacter& character = *SLogicsCore->Character();
        // The player stands in the first town with one hero of level 10, has passed two missions
        // with three stars and one, and is at the third. SetLevel works on the main hero, so the
        // hero has to be added first.
        character.TownID = TOWNID_First;
        character.Heros.Add(SLogicsCore->PoolCharacter()->AcquireHero(11100002));
        SetLevel(10);
        Nodal.CurMissionID = 15120003;
        Nodal.Missions = {{15120001, 3}, {15120002, 1}};
    }
    static void SetLevel(quint32 level) { SLogicsCore->Character()->MainHero()->Level = level; }
    // Not part of the constructor, as one test has to send answers before the player is let in.
    // The 30 frames let the opening come to rest.
    void OpenMap() {
        Map = Open<TProcessorWorldMap>(u"-WorldMap"_s);
        TheServer.Take(PACKETID_CS_Enter_WorldMap);
        LetIn(*Map, Nodal);
        Run(30);
    }
    // Hides Lobby::Run: the map's marker and countdowns also need the timing core, which is
    // updated before every frame.
    void Run(int frames = 1) {
        for (int i = 0; i < frames; ++i) {
            STimingCore->Update();
            Lobby::Run();
        }
    }
    bool Shows(const QString& place) { return Part(place).Visible(); }
    // Finds a part inside one of the map's own windows, which Part doesn't search. The first child
    // that is a clip is taken as the window's picture; if there is none yet, the test fails with
    // the path instead of reading through null.
    DisplayNode& In(DisplayContainer* window, const QString& path) {
        for (const auto& child : window->Children())
            if (auto* clip = dynamic_cast<TimelineClip*>(child.Get())) return *clip->Part(path);
        throw Failure(u"No "_s + path);
    }
    void ClickIn(DisplayContainer* window, const QString& path) { Click(In(window, path)); }
    QString TextIn(DisplayContainer* window, const QString& path) {
        // The cast to a reference throws if the part isn't a text field, so a wrong path can't
        // pass as an empty text.
        return dynamic_cast<TextField&>(In(window, path)).Text();
    }

    TNodalPacket Nodal;
    Ref<TProcessorWorldMap> Map;
};

TEST_F(TProcessorWorldMapTest, ShowsWhatThePlayerHasReached) {
    OpenMap();
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_WORLDMAP);
    EXPECT_TRUE(Shows(u"city_15100001"_s) && Shows(u"camp_15110001"_s) && Shows(u"home_23100001"_s));
    EXPECT_FALSE(Shows(u"city_15100002"_s) || Shows(u"camp_15110002"_s) || Shows(u"home_23200001"_s));

    // The current mission is passed, and two more are; the fourth needs a higher level.
    TNodal& nodal = *SLogicsCore->Nodal();
    for (const quint32 mission : {15120003, 15120004, 15120005}) nodal.SetMissionStarByID(mission, 1);
    // This quest opens the second home; the city beside it opens by the missions.
    SLogicsCore->Character()->MainQuestComplete.Add(Create<TQuest>(16100002));
    // Works out anew what is open. The current mission moves from 15120003 to 15120005 and stays
    // there although it is passed, because 15120006 asks for more than level 10. At 28 the same
    // call goes on to it and opens the second camp.
    Map->CheckOpenNodalCamp();
    EXPECT_EQ(nodal.CurMissionID, 15120005);
    EXPECT_TRUE(Shows(u"city_15100002"_s) && Shows(u"home_23200001"_s));
    SetLevel(28);
    Map->CheckOpenNodalCamp();
    EXPECT_EQ(nodal.CurMissionID, 15120006);
    EXPECT_TRUE(Shows(u"camp_15110002"_s));
    const auto camp = nodal.GetCampaignById(CAVE);
    // The outer list is the camp's layers, the inner ones their groups: two in the first and one
    // in the second.
    EXPECT_EQ(camp->NormalEnemy, (QList<QList<quint32>>{{13200001, 13200002}, {13200005}}));
    EXPECT_EQ(camp->HardDropItems.Count(), 3);
    EXPECT_EQ(camp->OpenLevel, 10);
}

TEST_F(TProcessorWorldMapTest, TheMarkerGoesToThePlaceThatIsChosen) {
    OpenMap();
    // A click of his own ends the automatic search.
    SLogicsCore->SetAutoSearching(true);
    Click(u"city_15100001"_s);
    EXPECT_FALSE(SLogicsCore->AutoSearching());
    // The chooser waits for the marker, which is still on its way in this frame.
    EXPECT_FALSE(Map->NodalChoose()->Visible());
    Run(30);
    ASSERT_TRUE(Map->NodalChoose()->Visible());
    EXPECT_EQ(Map->NodalChoose()->MissionID(), 15120003u);
    // The chooser starts at the current mission; the buttons count from 0, so this one is the
    // city's second, 15120002. Two clicks on entering must send one request.
    ClickIn(Map->NodalChoose(), u"BTN_Mission_1"_s);
    for (int click = 0; click < 2; ++click) ClickIn(Map->NodalChoose(), u"BTN_Enter"_s);
    const auto request = TheServer.Take<TEnterHurdleRequest>(PACKETID_CS_Enter_Hurdle);
    EXPECT_EQ(request.EnterType, BattleType_Nodal);
    EXPECT_EQ(request.MissionId, 15120002u);
    EXPECT_TRUE(TheServer.Silent());

    Map->Unmount();
    Map->Mount(); // again: the chooser is away
    EXPECT_FALSE(Map->NodalChoose()->Visible());
    SLogicsCore->Character()->MainQuestComplete.Add(Create<TQuest>(16100002));
    // Mounted once more, so that the map takes note of the finished quest and shows the second
    // home.
    Map->Mount();
    Click(u"home_23200001"_s);
    Run(30);
    EXPECT_EQ(SLogicsCore->Character()->TownID, TOWNID_Second);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), TOWNID_Second);
    // Closing the map leads into the town where he now is, so it asks for the second one again.
    Click(u"btn_close"_s);
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_Enter_Town), TOWNID_Second);
}

TEST_F(TProcessorWorldMapTest, OthersSayWhereItGoes) {
    OpenMap();
    // The target is set before mounting and is kept until the map is there. City and mission are
    // both out of reach, so the marker goes to the city of the current mission, and he is told on
    // arrival, not at once.
    Map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, FOG, 15120005);
    Map->Mount();
    EXPECT_EQ(TakeTold(), QString());
    Run(40);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_WORLDMAP::STRING_NeedCompleteBeforMission);
    ASSERT_TRUE(Map->NodalChoose()->Visible());
    EXPECT_EQ(Map->NodalChoose()->CityID(), BAMBOO);
    Map->NodalChoose()->HideScene();

    // The kind says city, but the number is that of a camp, and the camp's chooser has to open.
    Map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, CAVE, 15130001, true); // as a quest says it
    Run(30);
    ASSERT_TRUE(Map->CampChoose()->Visible());
    EXPECT_EQ(TextIn(Map->CampChoose(), u"TF_Progress"_s), STRING_WORLDMAP::STRING_NotEntered);
    // The layer counts from 0 in the packet and from 1 in the text, so 1 becomes layer 2 of 2.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_Notify, TCampaignPacket{CAVE, 0, 1, 0, 1, 1});
    EXPECT_EQ(TextIn(Map->CampChoose(), u"TF_Progress"_s), u"Camada 2 de 2, 0 grupos vencidos"_s);
    // One group beaten in the second layer is all there is in it, so the camp is cleared.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_Notify, TCampaignPacket{CAVE, 0, 1, 1, 1, 1});
    EXPECT_EQ(TextIn(Map->CampChoose(), u"TF_Progress"_s), STRING_WORLDMAP::STRING_Cleared);
    ClickIn(Map->CampChoose(), u"BTN_Enter"_s);
    EXPECT_TRUE(TheServer.Silent()) << "nobody is left in it";
    TakeTold();
    SLogicsCore->Character()->SetCreditByIndex(CONST_COMMON::CREDITINDEX_Gold, 20);
    ClickIn(Map->CampChoose(), u"BTN_Reset"_s);
    EXPECT_TRUE(TheServer.Silent()) << "he is asked first";
    Agree();
    EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_WorldMap_ResetFB), CAVE);
    // The answer has just the result and the camp. The map itself raises the count of resets and
    // puts the progress back to the beginning.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_ResetFB, qint32(0), qint32(CAVE));
    EXPECT_EQ(SLogicsCore->Nodal()->GetCampaignById(CAVE)->ResetCount, 2);
    EXPECT_EQ(TextIn(Map->CampChoose(), u"TF_Progress"_s), STRING_WORLDMAP::STRING_NotEntered);
    // The harder stage comes first and the other one after it, so a change is seen in both
    // directions.
    for (const quint32 stage : {15130002, 15130001}) { // the difficulty that the quest wants
        Map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, CAVE, stage, true);
        Run(30);
        EXPECT_EQ(TextIn(Map->CampChoose(), u"TF_Desc"_s), FindRow<TSingle>(stage)->Desc);
    }
}

TEST_F(TProcessorWorldMapTest, AMissionIsSweptWhileTheWindowIsSmall) {
    // A mission of its own with the same army twice. Its enemies have to be counted twice and
    // joined by kind with those of the third, which gives three lines instead of one for each
    // army.
    AddRow<TBlockPoint>(15120099)->Armys = {13200001, 13200001, 13200002};
    QStringList heard;
    OpenMap();
    STimingCore->SetServerTime(1000);
    SLobbyNews->Sweep.Hear([&](bool, quint32 end) { heard += QString::number(end); });
    SLobbyNews->Won.Hear([&](quint32, qint32 count) { heard += u"%1 runs"_s.arg(count); });
    Map->NodalChoose()->OpenAutoInfo(15120099, BAMBOO);
    TAutoNodal& sweep = *Map->AutoNodal();
    EXPECT_EQ(TextIn(&sweep, u"TF_Enemies"_s),
              u"Bandido  Nv.1  x3\nBandido com Arco  Nv.3  x3\nChefe dos Bandidos  Nv.3  x1"_s);
    // Raises the number of runs from 1 to 2, which the request then carries.
    ClickIn(&sweep, u"BTN_Plus"_s);
    ClickIn(&sweep, u"BTN_Start"_s);
    EXPECT_EQ(TheServer.Take<TAutoBattleRequest>(PACKETID_CS_LOBBY_WorldMap_AutoBattle).Count, 2);
    // Two runs started at 1000, one of them finished. A run takes 180 seconds, so the end is 1000
    // + 2 x 180 = 1360. The finished run is told before the end, and the list below checks this
    // order too.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo,
                     TAutoBattlePacket{15120099, 2, 1000, false, {{10, 20}}});
    EXPECT_TRUE(sweep.IsAutoBattle());
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO);
    Map->NodalChoose()->OpenAutoInfo(15120001, BAMBOO); // one at a time
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_WORLDMAP::STRINGS_AutoBattle);
    EXPECT_EQ(heard, (QStringList{u"1 runs"_s, u"1360"_s}));

    ClickIn(&sweep, u"BTN_Small"_s);
    // The small panel is drawn with the next frame. It shows what is left: 1360 - 1000 = 360
    // seconds, or six minutes.
    Run();
    EXPECT_FALSE(sweep.Visible());
    EXPECT_EQ(Text(u"mc_autoBattle/tf_info"_s), STRING_WORLDMAP::STRINGS_AutoBattle + u"00:06:00"_s);
    Click(u"mc_autoBattle/btn_look"_s);
    EXPECT_TRUE(sweep.Visible());
    // He has gone to the city while the sweep runs. Another report must not put him back into it.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo,
                     TAutoBattlePacket{15120099, 2, 1000, false, {{10, 20}}});
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_MAINCITY) << "he has left";
    ClickIn(&sweep, u"BTN_Small"_s);
    // A new day makes the map ask for entry again. The sweep goes on and his position follows it,
    // but its window stays small.
    SLobbyNews->Day.Tell(); // the map is opened anew, as if for the first time
    TheServer.Take(PACKETID_CS_Enter_WorldMap);
    LetIn(*Map, Nodal);
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO);
    EXPECT_FALSE(Map->ShowsSweep()) << "as he left it";
    Map->OnEnterAutoBattle(); // its own button, also in the city
    EXPECT_TRUE(Map->ShowsSweep());
    // The fourth field says that the sweep is over, so his position returns to the map.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo,
                     TAutoBattlePacket{15120099, 2, 1000, true, {{10, 20}, {10, 20}}});
    EXPECT_FALSE(sweep.IsAutoBattle());
    EXPECT_EQ(SLogicsCore->Character()->RoleSencePosition, CONST_COMMON::SCENEPOSITION_WORLDMAP);
}

TEST_F(TProcessorWorldMapTest, ASweepGoesOnAfterANewLogin) {
    // Opened without being let in: the sweep's answers come before the map has its data, and must
    // be kept until then.
    Map = Open<TProcessorWorldMap>(u"-WorldMap"_s);
    quint32 end = 0;
    qint32 won = 0;
    SLobbyNews->Sweep.Hear([&](bool, quint32 time) { end = time; });
    SLobbyNews->Won.Hear([&](quint32, qint32 count) { won += count; });
    STimingCore->SetServerTime(1100);
    // Three runs from 1000 on end at 1000 + 3 x 180 = 1540. This answer also makes the map open by
    // itself.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_ContinueAutoInfo, TContinueAutoPacket{BAMBOO, 15120001, 3, 1000});
    EXPECT_EQ(end, 1540u);
    EXPECT_EQ(Opened, QStringList{u"TProcessorWorldMap"_s});
    // A report holds all runs so far, not just the new ones. Were both added up, there would be
    // three instead of two, and the report below would have more than its one line break.
    for (const quint16 runs : {1, 2}) // the latest one counts
        TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo,
                         TAutoBattlePacket{15120001, 3, 1000, false, QList<TAutoRunPacket>(runs)});
    LetIn(*Map, Nodal);
    ASSERT_TRUE(Map->AutoNodal());
    EXPECT_FALSE(Map->ShowsSweep()) << "it would lie over the map";
    // 1540 less the server's time of 1100.
    EXPECT_EQ(Map->AutoNodal()->TotleTimer(), 440);
    EXPECT_EQ(TextIn(Map->AutoNodal(), u"TF_Report"_s).count(u'\n'), 1);
    EXPECT_EQ(won, 1) << "the first run was counted before he left";
}

TEST_F(TProcessorWorldMapTest, ADoubleClickSweepsACampOnce) {
    OpenMap();
    SLogicsCore->Nodal()->SetCampStarByID(15130001, 3);
    Map->SetGotoTarget(TProcessorWorldMap::SELECT_CITY, CAVE, 15130001, true);
    Run(30);
    TheServer.Forget();
    // Two clicks give one request, and an answer with an error frees the button again. The second
    // round proves that it isn't blocked for good.
    for (int answer = 0; answer < 2; ++answer) {
        ClickIn(Map->CampChoose(), u"BTN_Auto"_s);
        ClickIn(Map->CampChoose(), u"BTN_Auto"_s);
        EXPECT_EQ(TheServer.Take<quint32>(PACKETID_CS_LOBBY_WorldMap_AutoBattleFB), 15130001u);
        EXPECT_TRUE(TheServer.Silent());
        TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, quint32(77)); // he may try again
    }
}

TEST_F(TProcessorWorldMapTest, ACampsSweepEndsWithItsResult) {
    OpenMap();
    // Sends the assessment of the camp's stage with the given stars. The test needs it once
    // outside a sweep and once as the end of one.
    const auto star = [&](qint8 stars) {
        TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_Assessment,
                         TAutoAssessmentPacket{stars, BattleType_Camp, 15130001});
    };
    // A chest and an assessment without a sweep must not bring up the result. The three stars are
    // kept all the same and matter further down.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_QueryChestRet, TChestPacket{15130001}); // nobody asked
    star(3);
    EXPECT_FALSE(Map->PassNodalWindow()->Visible());
    TheServer.Forget();
    // An error is told and creates no window for the sweep.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, quint32(77));
    EXPECT_EQ(TakeTold(), u"!Error Code: 77"_s);
    EXPECT_FALSE(Map->AutoNodalFB());
    quint32 won = 0; // for the quests
    SLobbyNews->Won.Hear([&](quint32 stage, qint32) { won = stage; });
    // The sweep is over with this packet, so its window and the result appear together. The result
    // is then hidden by hand, to see that the assessment brings it back.
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_AutoBattleFBInfo, quint32(0),
                     TAutoCampPacket{CAVE, true, {{1, 1, 10, 20}}});
    EXPECT_TRUE(Map->AutoNodalFB()->Visible() && Map->PassNodalWindow()->Visible());
    Map->PassNodalWindow()->SetVisible(false);
    // One star is less than the three he had, and the better result has to stay.
    star(1);
    EXPECT_EQ(won, 15130001);
    EXPECT_TRUE(Map->PassNodalWindow()->Visible());
    EXPECT_EQ(SLogicsCore->Nodal()->GetCampStarByID(15130001), 3);

    // With the result the map asks what the chest holds. It may be claimed, as the false in the
    // answer means that it hasn't been taken, and the last answer marks it as taken.
    EXPECT_EQ(TheServer.Take<TChestRequest>(PACKETID_CS_LOBBY_WorldMap_QueryChest).MissionId, 15130001u);
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_QueryChestRet, TChestPacket{15130001, false, {{0, 0, 500}}});
    ClickIn(Map->PassNodalWindow(), u"BTN_Receive"_s);
    EXPECT_EQ(TheServer.Take<TChestRequest>(PACKETID_CS_LOBBY_WorldMap_ReceiveChest).MissionId, 15130001u);
    TheServer.Answer(*Map, PACKETID_SC_LOBBY_WorldMap_ReceiveChestRet, quint32(0), 15130001u);
    EXPECT_EQ(TextIn(Map->PassNodalWindow(), u"TF_Chest"_s), STRING_WORLDMAP::STRING_ChestTaken);
}
} // namespace
