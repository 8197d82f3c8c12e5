/*
 * Plays the server for the hall of the team ladder and for its room of three players. EnterRoom
 * opens the plate of the room, ties it to Hall and fills it by answering Teams::Room. Clicks then
 * go to the plate while answers go to Hall, and the outcome is read from the shared TopTeamData,
 * the texts shown and the requests sent. An exchange holds both packet numbers: tests take what it
 * Asks, and Answer sends what it Answers. Tests that click in the room must call EnterRoom first.
 */
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorLadderRank.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_TOPTEAM.h"
#include "Resources/Strings/STRING_TOPTEAM.h"

using namespace STRING_TOPTEAM;
using Teams::TMemberNote;

namespace {
class TProcessorTopTeamTest : public Lobby {
protected:
    TProcessorTopTeamTest() {
        // Gives the player the key 1, 0, the same as Key(0), so answers about Key(0) concern him.
        SLogicsCore->Character()->Coerce(1, 0); // Eu
        Hall = Create<TProcessorTopTeam>(Root.Get(), Parameters.Get());
        // Reads Hall at each call, so it still finds the right one after a test has put another in
        // its place.
        Parameters->OnFeature = [this](const QString& name) {
            return name == u"TProcessorTopTeam" ? Hall.Get() : nullptr;
        };
        Parameters->OnOpen = [this](const QString& name, const QByteArray&) { Opened += name; };
    }
    static TTopTeamData& Data() { return *SLogicsCore->TopTeamData(); }
    static TFriendKey Key(quint32 number) {
        TFriendKey key;
        key.Identifier0 = 1;
        key.Identifier1 = number;
        return key;
    }
    // The player and two others; one of them is captain.
    void EnterRoom(quint32 captain, quint32 ready) {
        Plate = Open<TProcessorPlateTopTeamRoomUI>(u"-TopTeam"_s);
        Plate->Follow(*Hall);
        Teams::TRoomDetail room;
        room.RoomID = 5;
        const QString names[] = {u"Eu"_s, u"Ana"_s, u"Rui"_s};
        // Member i gets the key 1, i, so Key(1) is Ana and Key(2) is Rui. The captain is ready
        // whatever the argument says.
        for (quint32 i = 0; i < 3; ++i) {
            const auto member = Create<TRoomPlayer>(1u, i);
            member->PlayerName = names[i];
            member->PositionIndex = qint32(i);
            member->IsCaptaian = i == captain;
            member->IsReady = i == captain || ready;
            room.Members += member;
        }
        Data().RestPlayCount = 3;
        Answer(Teams::Room, room);
        // Drops what entering has sent, so Take and Silent see just what the test itself causes.
        TheServer.Forget();
    }
    template <class Q, class A, class R, class... Fields>
    void Answer(const Exchange<Q, A, R>& exchange, const Fields&... fields) {
        TheServer.Answer(*Hall, exchange.Answers, fields...);
    }
    QString Flags() const { // of each member: captain, ready
        QString flags;
        // Two digits for each member: EnterRoom(0, 1) gives 11 01 01, the player as captain and
        // two others who are ready.
        for (const TRoomPlayer* member : Data().TopTeamRoomDetailInfo.RoomPlayers.Occupants())
            flags += QString::number(member->IsCaptaian) + QString::number(member->IsReady) + u' ';
        return flags.trimmed();
    }

    Ref<TProcessorTopTeam> Hall;
    Ref<TProcessorPlateTopTeamRoomUI> Plate;
    QStringList Opened;
};

TEST_F(TProcessorTopTeamTest, RefusedSearchFreesTheControls) {
    EnterRoom(0, 0);
    // Neither of the others is ready, and the message names the first of them.
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_PleaseReady.Arg(u"Ana"_s));
    for (const quint32 member : {1u, 2u}) Answer(Teams::ReadyChanged, TMemberNote{Key(member), 1});
    Click("MC_BasicInfo/MC_Start");
    TheServer.Take(Teams::Match.Asks);
    Click("MC_BasicInfo/MC_Exit"); // not while the server thinks
    EXPECT_TRUE(TheServer.Silent());
    Answer(Teams::Match, 1u);
    TakeTold();
    // The refusal must have freed the controls, or this second search could not be asked for.
    Click("MC_BasicInfo/MC_Start");
    TheServer.Take(Teams::Match.Asks);
    Answer(Teams::Match, 0u);
    EXPECT_TRUE(Part("MC_BasicInfo/MC_Mask").Visible());
    EXPECT_EQ(Text("MC_BasicInfo/MC_Start/TF_Start"), STRING_StartOrCancel[2]);

    Click("MC_ChangePosition_1_2");
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_Matching);
    // While the search runs the same button cancels it, and the places can be changed again once
    // the server has accepted that.
    Click("MC_BasicInfo/MC_Start");
    TheServer.Take(Teams::CancelMatch.Asks);
    Answer(Teams::CancelMatch, 0u);
    Click("MC_ChangePosition_1_2");
    // Places count from 1 in the packet but from 0 in the names of the parts, so button 1_2 sends
    // 2 as First.
    EXPECT_EQ(TheServer.Take<Teams::TExchange>(Teams::Embattle.Asks).First, 2u);
    Click("MC_BasicInfo/MC_Exit");
    TheServer.Take(Teams::LeaveRoom.Asks);

    // A search is running again when the plate is mounted anew; its mask must not be carried over.
    Answer(Teams::Match, 0u);
    Plate->Unmount();
    Plate->Mount();
    Run();
    EXPECT_FALSE(Part("MC_BasicInfo/MC_Mask").Visible()) << "in another room nobody searches yet";
}

TEST_F(TProcessorTopTeamTest, StartsByItself) {
    EnterRoom(0, 1);
    Click("MC_BasicInfo/MC_AutoStartOption");
    // Two runs without a reply must lead to a single request, so the automatic start has to wait
    // for its answer.
    Run();
    Run();
    TheServer.Take(Teams::Match.Asks);
    EXPECT_TRUE(TheServer.Silent());
    Answer(Teams::Match, 1u);
    TakeTold();
    // A refusal leaves the automatic start switched on, and as long as it is on both Start and
    // Exit are turned down with a message.
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_CancelMatchFirst.Arg(STRING_AutoBattle[1]));
    Click("MC_BasicInfo/MC_Exit");
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_MustCancelReady);
    Answer(Teams::Match, 0u);
    // Everybody is ready once more, which must not start a second search on top of the first.
    Answer(Teams::ReadyChanged, TMemberNote{Key(1), 1});
    Run();
    EXPECT_TRUE(TheServer.Silent());       // the search goes on
    Answer(Teams::SetCaptain, 0u, Key(2)); // that was for the old captain
    EXPECT_FALSE(Data().IsAutoStartSign);
    // The new captain counts as ready, while the others, Ana included, have to declare it anew.
    EXPECT_EQ(Flags(), u"00 00 11"_s);
    // The player is no longer captain, so the button now sends his readiness instead of a search.
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(TheServer.Take<quint32>(Teams::ChangeReady.Asks), 1u);
}

TEST_F(TProcessorTopTeamTest, CaptaincyIsAskedForAndGiven) {
    EnterRoom(0, 1);
    Answer(Teams::ApplyCaptain, 0u, Key(0)); // the player's own wish
    Answer(Teams::ApplyCaptain, 0u, Key(9)); // he has left
    EXPECT_FALSE(Question());
    EXPECT_TRUE(TheServer.Silent());
    // The refusal comes first because the approval gives the captaincy away, and after it the
    // player has none left to give.
    for (const bool agrees : {false, true}) {
        Answer(Teams::ApplyCaptain, 0u, Key(1));
        agrees ? Agree() : Decline();
        const auto decision = TheServer.Take<TMemberNote>(Teams::Approve.Asks);
        EXPECT_EQ(decision.Identifier1, 1u);
        EXPECT_EQ(decision.Value, agrees ? TMemberNote::DECISION_Approve : TMemberNote::DECISION_Refuse);
        Answer(Teams::Approve, 0u, decision);
        // A refusal changes nothing. An approval makes Ana captain and ready and sets the other
        // two back.
        EXPECT_EQ(Flags(), agrees ? u"00 11 00"_s : u"11 01 01"_s);
    }
    Click("MC_HeroHeadInfo_2/BTN_Menu");
    Click("MC_HeroHeadInfo_2/MC_Menu/BTN_Command_3"); // now he asks himself
    Agree();
    TheServer.Take(Teams::ApplyCaptain.Asks);
}

TEST_F(TProcessorTopTeamTest, MembersAndTheirPlaces) {
    EnterRoom(1, 1);
    // Key(9) is not in the room and must be skipped, although he claims the same place as Rui.
    // Places count from 1 here, so Rui's 1 is MC_Hero_0.
    Answer(Teams::Embattle, 0u, Teams::TPlaces{{{Key(9), 1}, {Key(0), 3}, {Key(2), 1}}});
    EXPECT_EQ(Text("MC_Hero_0/TF_Name"), u"Rui · Nv.0"_s);
    // Ana is captain in this room, so the player is offered neither the exchange of places nor the
    // invitation.
    EXPECT_FALSE(Part("MC_ChangePosition_0_1").Visible());
    EXPECT_FALSE(Part("MC_BasicInfo/MC_Invite").Visible());
    // When another member goes, the room is fetched again by its number. When the player himself
    // goes, as below, the room number falls to 0 and the plays left are asked for.
    Answer(Teams::MemberGone, Key(2));
    EXPECT_EQ(TheServer.Take<quint32>(Teams::Room.Asks), 5u);
    Answer(Teams::MemberGone, Key(0));
    TheServer.Take(Teams::PlayCount.Asks);
    EXPECT_EQ(Data().TopTeamRoomDetailInfo.RoomID, 0u);
}

TEST_F(TProcessorTopTeamTest, HoursOfTheHall) {
    const QString own = u"TProcessorTopTeam"_s;
    Answer(Teams::Open, 0u);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_FunctionNoOpen);
    Answer(Teams::Open, 1u);
    EXPECT_EQ(Opened, QStringList{own});
    Answer(Teams::Open, 3u); // it closes, and the player is elsewhere
    EXPECT_EQ(Data().FunctionIsOpen, 1u);
    // In the hall's own scene the same 3 is taken in, though it was passed over a moment ago.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_TopTeam;
    Answer(Teams::Open, 3u);
    EXPECT_EQ(Data().FunctionIsOpen, 3u);
    // Whoever is already in that scene is told so, and no request goes out.
    Hall->EnterBattleRoomUIReq(0);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_HasInRoom);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorTopTeamTest, ANewLevelOpensNothing) {
    const auto hero = Create<THero>();
    hero->Level = 40;
    SLogicsCore->Character()->Heros.Add(hero);
    // Whether the answer is 3 or 1, a question put because of a new level must open nothing. That
    // silence may not spill over to the player's own request below, which does open the hall.
    for (const quint32 state : {3u, 1u}) {
        Hall->LevelUpOpenIconRequest();
        Answer(Teams::Open, state);
    }
    EXPECT_EQ(Opened, QStringList());
    Hall->EnterBattleRoomUIReq(0);
    Answer(Teams::Open, 1u);
    EXPECT_EQ(Opened.size(), 1);
}

TEST_F(TProcessorTopTeamTest, LinksSayWhereTheyComeFrom) {
    using R = Teams::TJoinRequest;
    const struct {
        quint32 Post;
        QList<quint32> Source;
    } cases[] = {{CONST_TOPTEAM::POST_Invite, {R::SOURCE_Invitation}},
                 {CONST_TOPTEAM::POST_WorldInvite, {R::SOURCE_WorldInvitation}},
                 {7, {}}};
    // The post decides the Source of the request. Post 7 matches neither of the other two: the
    // room is still asked for, with an empty list.
    for (const auto& each : cases) {
        SLogicsCore->SetPostIdentifier(each.Post);
        Hall->EnterBattleRoomUIReq(5);
        EXPECT_EQ(TheServer.Take<R>(Teams::JoinRoom.Asks).Source, each.Source);
    }
}

TEST_F(TProcessorTopTeamTest, HallShowsItsRooms) {
    // Replaces the hall made by the fixture with one opened as a window, so that its parts can be
    // looked at.
    Hall = Open<TProcessorTopTeam>(u"-TopTeam"_s);
    Data().FunctionIsOpen = 1;
    Answer(Teams::PlayCount, 0u, 0u);
    Answer(Teams::InHall);
    EXPECT_FALSE(Part("MC_RoomList").Visible());
    Answer(Teams::HallRooms, Teams::TRooms{{{5, true, u"Ana"_s}, {6, false, u"Rui"_s}}});
    EXPECT_TRUE(Part("MC_RoomList").Visible());
    // Feeds a ranking and tells whether its window is on show, which has to wait until the player
    // has clicked for it.
    const auto ranked = [this] {
        Answer(Teams::Ranking, Teams::TRanking());
        return bool(Shown<TProcessorLadderRank>());
    };
    EXPECT_FALSE(ranked()); // the room has asked for it
    Click("MC_RoomList/MC_NinjaRank");
    EXPECT_TRUE(ranked());
    // Rooms are matched by number: 6 is updated, 7 is added and 5 then goes, which leaves 2.
    Answer(Teams::RoomsChanged, Teams::TRooms{{{6, false, u"Rui"_s, {}, 3}, {7}}});
    Answer(Teams::RoomGone, 5u);
    EXPECT_EQ(Data().TopTeamRooms.Rooms.size(), 2);
    THallPlayer player;
    // A change of 0 brings a player in and 1 takes him out; the same player brought in twice stays
    // one entry.
    for (int i = 0; i < 2; ++i) Answer(Teams::HallChange, Teams::THallChange{0, player});
    EXPECT_EQ(Data().HallPlayers.Count(), 1);
    Answer(Teams::HallChange, Teams::THallChange{1, player});
    EXPECT_EQ(Data().HallPlayers.Count(), 0);
}

TEST_F(TProcessorTopTeamTest, ABattleCostsOnePlay) {
    quint32 told = 0;
    Hall->OnSetTopTeamBattleType = [&](ByteBuffer& body) { told = body.Read<quint32>(); };
    TheServer.Answer(*Hall, CONST_NETWORK::PACKETID_SC_TopTeam_BattleInit_Ret, 42u);
    EXPECT_EQ(told, 42u);
    // One play left and two rewards: the count has to stop at 0 and not go below it.
    Data().RestPlayCount = 1;
    for (int i = 0; i < 2; ++i) TheServer.Answer(*Hall, CONST_NETWORK::PACKETID_SC_TopTeam_BattleReward_Ret);
    EXPECT_EQ(Data().RestPlayCount, 0u);
    EXPECT_TRUE(Data().IsInBattle);
}
} // namespace
