/*
 * Checks the hall and the room of the group battle, which share one set of room data. Answers
 * always go to the hall, which changes that data, and the room window follows the hall and shows
 * it. Most tests begin with EnterRoom, which seats the members and forgets the opening requests,
 * and then play what members do or click as the captain or as a guest. The last tests open the
 * hall itself and check how a player is let in, refused or led to a room by a link.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Lobby.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"
#include "Tables.h"

using namespace CONST_GROUPBATTLE;
using namespace STRING_GROUPBATTLE;
using League::TOperation;

namespace {
class TProcessorGroupBattleTest : public Lobby {
protected:
    TProcessorGroupBattleTest() {
        AddTable<TArticle>(u"Article"_s);
        AddTable<TLeagueMapPve>(u"LeagueMapPve"_s);
        Hall = Create<TProcessorGroupBattle>(Root.Get(), Parameters.Get());
        // Reads Hall at the time of the call, so a test that puts an opened hall in its place is
        // found, too.
        Parameters->OnFeature = [this](const QString& name) {
            return name == u"TProcessorGroupBattle" ? Hall.Get() : nullptr;
        };
        // A fixed start, from which a test can jump past the countdown.
        STimingCore->SetServerTime(1000);
    }
    static TGroupBattleData& Data() { return *SLogicsCore->GroupBattleData(); }
    static Ref<TRoomPlayer> Member(const QString& name, qint32 seat, quint32 ready, bool shadow = false) {
        const auto member = Create<TRoomPlayer>(1u, quint32(seat));
        member->PlayerName = name;
        member->PositionIndex = seat;
        member->IsReady = ready;
        member->IsShadow = shadow;
        return member;
    }
    // Ana is the captain. The player sits beside her, or is she.
    void EnterRoom(quint32 self, const QList<Ref<TRoomPlayer>>& members) {
        Plate = Open<TProcessorGroupBattleRoomUI>(u"-GroupBattle"_s);
        Plate->Follow(*Hall);
        League::TRoomDetail room;
        room.RoomID = 7;
        room.SelfIndex = self;
        room.MissionID = 1;
        room.Members = members;
        Answer(League::Room, room);
        TheServer.Forget();
    }
    template <class Q, class A, class R, class... Fields>
    void Answer(const Exchange<Q, A, R>& exchange, const Fields&... fields) {
        TheServer.Answer(*Hall, exchange.Answers, fields...);
    }
    // An operation the server confirms with status 0: who did it, and to whom, both by seat.
    void Operated(qint32 operation, qint8 seat, qint8 target) {
        Answer(League::Operate, 0u, TOperation{qint8(operation), seat, target});
    }
    // One entry for each of the three seats: the name with the ready mark, such as Ana1, or a dash
    // for an empty one.
    QStringList Seated() const {
        QStringList names;
        for (int seat = 0; seat < 3; ++seat) {
            const auto player = Data().RoomDetailInfo.RoomPlayers.GetRoomPlayerByIndex(seat);
            names += player ? player->PlayerName + QString::number(player->IsReady) : u"-"_s;
        }
        return names;
    }

    Ref<TProcessorGroupBattle> Hall;
    Ref<TProcessorGroupBattleRoomUI> Plate;
};

TEST_F(TProcessorGroupBattleTest, WhatMembersDoReachesTheRoom) {
    struct TLobby : Owner {
        void Left() { ++Times; }
        int Times = 0;
    } lobby;
    Hall->OnReturnHall.Hear<&TLobby::Left>(&lobby);
    EnterRoom(1, {Member(u"Ana"_s, 0, 1), Member(u"Eu"_s, 1, 0), Member(u"Rui"_s, 2, 0)});
    const TRoomDetailInfo& room = Data().RoomDetailInfo;
    using L = QStringList;

    Operated(RoomOperateReq_Ready, 2, 2);
    EXPECT_EQ(Seated(), (L{u"Ana1"_s, u"Eu0"_s, u"Rui1"_s}));
    // Set by hand, to see which operations stop a running countdown: changing seats keeps it, a
    // new captain ends it.
    Data().ReadyTimeStatus = 1;
    // Seats 0 and 2 are swapped. Ana was the captain at 0, and HostIndex goes with her to 2.
    Operated(RoomOperateReq_ChangePosition, 0, 2);
    EXPECT_EQ(Seated(), (L{u"Rui1"_s, u"Eu0"_s, u"Ana1"_s}));
    EXPECT_EQ(room.HostIndex, 2u);
    EXPECT_EQ(Data().ReadyTimeStatus, 1u);
    Operated(RoomOperateReq_Transfer, 2, 1);
    EXPECT_EQ(room.HostIndex, 1u);
    EXPECT_EQ(Data().ReadyTimeStatus, 0u);
    Operated(RoomOperateReq_Kick, 1, 0);
    Operated(RoomOperateReq_Ready, 0, 0); // nobody sits there
    // Seats out of range have to be ignored like the empty one before.
    Operated(RoomOperateReq_Ready, -3, 100);
    EXPECT_EQ(Seated(), (L{u"-"_s, u"Eu0"_s, u"Ana1"_s}));
    // Others were put out so far, which doesn't send the player back to the hall.
    EXPECT_EQ(lobby.Times, 0);
    TakeTold();
    // Seat 1 is the player's own. Now he is told, the hall announces the return once and the room
    // is forgotten.
    Operated(RoomOperateReq_Kick, 2, 1);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_PutOut);
    EXPECT_EQ(lobby.Times, 1);
    EXPECT_EQ(room.RoomID, 0u);
}

TEST_F(TProcessorGroupBattleTest, AnotherMission) {
    EnterRoom(0, {Member(u"Ana"_s, 0, 1), Member(u"Rui"_s, 1, 1), Member(u"Sombra"_s, 2, 1, true)});
    // The 2 counts the seats that follow, 0 and 9. Nobody sits at 9, so the message names only
    // Ana; the mission stays as it was.
    Answer(League::ChangeMission, 4u, qint16(2), qint8(0), qint8(9), 2u); // who sits there can't go
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_CantChangeMap.Arg(u"Ana,"_s, u"Estrada do Mercador"_s, STRING_Difficulty[1]));
    EXPECT_EQ(Data().RoomDetailInfo.GroupBattleLevel->LevelID, 1u);
    Answer(League::ChangeMission, 0u, qint16(0), 2u);
    EXPECT_EQ(Data().RoomDetailInfo.GroupBattleLevel->LevelID, 2u);
    // A new mission takes back the ready mark of Rui, but neither the captain's nor the shadow's.
    EXPECT_EQ(Seated(), (QStringList{u"Ana1"_s, u"Rui0"_s, u"Sombra1"_s}));
}

TEST_F(TProcessorGroupBattleTest, CaptainStartsOnceAllAreReady) {
    EnterRoom(0, {Member(u"Ana"_s, 0, 1), Member(u"Rui"_s, 1, 0)});
    EXPECT_EQ(Text("MC_BasicInfo/TF_Population"), u"2/3"_s);
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(TakeTold(), u"~"_s + FORMAT_PleaseReady.Arg(u"Rui"_s));
    EXPECT_TRUE(TheServer.Silent());

    Click("MC_BasicInfo/MC_AutoStartOption");
    // With the option on, the last member to get ready sets off the request that a click on the
    // start button would send.
    Operated(RoomOperateReq_Ready, 1, 1); // it starts by itself
    EXPECT_EQ(TheServer.Take<quint32>(League::ReadyTime.Asks), 1u);
    Click("MC_BasicInfo/MC_Start"); // one question at a time
    EXPECT_TRUE(TheServer.Silent());
    Answer(League::ReadyTime, 5u); // a refusal frees it
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(TheServer.Take<quint32>(League::ReadyTime.Asks), 1u);
    Answer(League::ReadyTime, 0u, 1u);
    Run();
    EXPECT_TRUE(Part("MC_Match").Visible());

    // Far past the end of the countdown. The second frame shows that the start is asked for once
    // and not again on every frame.
    STimingCore->SetServerTime(2000);
    Run();
    Run();
    TheServer.Take(League::StartGame.Asks);
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Part("MC_Match").Visible());
    EXPECT_EQ(Text("MC_BasicInfo/MC_Start/TF_Start"), STRING_StartOrCancel[0]);
}

TEST_F(TProcessorGroupBattleTest, ACaptainWhoHandsOverStaysReady) {
    EnterRoom(0, {Member(u"Ana"_s, 0, 1), Member(u"Rui"_s, 1, 0)});
    Click("MC_BasicInfo/MC_AutoStartOption");
    Operated(RoomOperateReq_Transfer, 0, 1);
    // Everyone is ready and the option was switched on, but the player is no longer the captain,
    // so nothing may start by itself.
    Operated(RoomOperateReq_Ready, 1, 1);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGroupBattleTest, OnlyTheCaptainPutsOut) {
    EnterRoom(1, {Member(u"Ana"_s, 0, 1), Member(u"Eu"_s, 1, 0)});
    // Takes the request off the server and spells it out as operation, own seat and target, ready
    // to compare.
    const auto sent = [this] {
        const auto operation = TheServer.Take<TOperation>(League::Operate.Asks);
        return QList<qint32>{operation.Operation, operation.Operator, operation.Target};
    };
    // For a guest the same button says that he is ready, with his own seat as both operator and
    // target.
    Click("MC_BasicInfo/MC_Start");
    EXPECT_EQ(sent(), (QList<qint32>{RoomOperateReq_Ready, 1, 1}));
    Operated(RoomOperateReq_Ready, 1, 1);
    EXPECT_EQ(Text("MC_BasicInfo/MC_Start/TF_Start"), STRING_StartOrCancel[2]);
    ClickAgain(Part("MC_BasicInfo/MC_Start")); // a double click doesn't take it back
    EXPECT_TRUE(TheServer.Silent());
    EXPECT_FALSE(Part("MC_BasicInfo/MC_BattleChoose").Visible());
    EXPECT_FALSE(Part("MC_HeroHeadInfo_1").Visible());

    Click("MC_HeroHeadInfo_0/BTN_Menu");
    Click("MC_HeroHeadInfo_0/MC_Menu/BTN_Command_2");
    // As a guest he can click the command, but no question comes up; once he is the captain the
    // same click asks first.
    EXPECT_FALSE(Question());
    Operated(RoomOperateReq_Transfer, 0, 1);
    Click("MC_HeroHeadInfo_0/MC_Menu/BTN_Command_2");
    EXPECT_TRUE(TheServer.Silent());
    Agree();
    EXPECT_EQ(sent(), (QList<qint32>{RoomOperateReq_Kick, 1, 0}));
    Click("MC_BasicInfo/MC_Exit");
    EXPECT_EQ(sent(), (QList<qint32>{RoomOperateReq_Leave, 1, 1}));
}

TEST_F(TProcessorGroupBattleTest, PasswordIsTypedWhileOthersComeIn) {
    EnterRoom(0, {Member(u"Ana"_s, 0, 1)});
    Click("MC_BasicInfo/MC_Option");
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_InputPassword);
    // Only digits are kept, and four at most: 12a345 becomes 12345 and then 1234. A member coming
    // in redraws the room and must not wipe what was typed.
    Type("MC_BasicInfo/TF_Password", u"12a345"_s);
    Answer(League::MemberCame, League::TMembers{{Member(u"Rui"_s, 1, 0)}});
    EXPECT_EQ(Text("MC_BasicInfo/TF_Password"), u"1234"_s);
    Answer(League::ChangePassword, 0u, u"1234"_s);
    Answer(League::ChangePassword, 0u, QString());
    EXPECT_EQ(Text("MC_BasicInfo/TF_Password"), QString());
}

TEST_F(TProcessorGroupBattleTest, HallOpensWhenTheLeagueLetsHimIn) {
    Hall = Open<TProcessorGroupBattle>(u"-GroupBattle"_s);
    EXPECT_FALSE(Part("MC_Missions").Parent()->Visible());
    // The -1 plays are kept unsigned, as 0xFFFFFFFF, and shown as a dash instead of a number.
    Answer(League::Information, League::TInformation{0, -1, 5, {1, 2}});
    EXPECT_EQ(Data().PVETimes, 0xFFFFFFFFu);
    Answer(League::Rooms, League::TRoomChanges{{{RoomType_Add, {9, true, 1, u"Ana"_s, 30, 2}}}});
    Answer(League::Enter, 0u);
    Answer(League::EnterPVE, 0u);
    // The missions appear only after both answers, to Enter and to EnterPVE.
    EXPECT_TRUE(Part("MC_Missions").Parent()->Visible());
    EXPECT_EQ(Text("TF_Plays"), FORMAT_RestPlayCount.Arg(u"–"_s));

    TheServer.Forget();
    // A link makes the hall ask to be let in again; the room is looked at when EnterPVE is
    // answered.
    Hall->EnterBattleRoomUIReq(9); // a link to a room with a password
    TheServer.Take(League::Enter.Asks);
    TheServer.Take(League::EnterPVE.Asks);
    Answer(League::EnterPVE, 0u);
    EXPECT_EQ(TakeTold(), u"~"_s + String_HasPassword);
    // The room has lost its password, but the link was dropped with the message, so another answer
    // must not join it. Only a new link does.
    Answer(League::Rooms, League::TRoomChanges{{{RoomType_Update, {9, false, 1, u"Ana"_s, 30, 2}}}});
    Answer(League::EnterPVE, 0u); // it isn't joined behind his back
    EXPECT_TRUE(TheServer.Silent());
    Hall->EnterBattleRoomUIReq(9);
    TheServer.Take(League::Enter.Asks);
    TheServer.Take(League::EnterPVE.Asks);
    Answer(League::EnterPVE, 0u);
    EXPECT_EQ(TheServer.Take<League::TJoinRequest>(League::JoinRoom.Asks).RoomID, 9u);

    // Whoever is already in a room scene is turned away before anything is asked.
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_GroupBattle;
    Hall->EnterBattleRoomUIReq(0);
    EXPECT_EQ(TakeTold(), u"~"_s + STRING_HasInRoom);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGroupBattleTest, ARoomThatWasGivenUpIsNotJoined) {
    Hall = Open<TProcessorGroupBattle>(u"-GroupBattle"_s);
    // Brings the hall to its normal state first, so that the link below is the only thing waiting.
    for (const quint32 answer : {League::Enter.Answers, League::EnterPVE.Answers}) TheServer.Answer(*Hall, answer, 0u);
    Hall->EnterBattleRoomUIReq(9);
    TheServer.Forget();
    // Longer than a question may stay open: the wish for room 9 lapses, and the late answer joins
    // nothing.
    Clock::Advance(TQuestions::TIME_Longest);
    Answer(League::EnterPVE, 0u);
    EXPECT_TRUE(TheServer.Silent());
}

TEST_F(TProcessorGroupBattleTest, HallThatIsRefusedCloses) {
    Hall = Open<TProcessorGroupBattle>(u"-GroupBattle"_s);
    Answer(League::EnterPVE, 4u);
    // The window doesn't close in the middle of handling the answer, but on the next frame.
    EXPECT_EQ(Closed, 0);
    Run();
    EXPECT_EQ(Closed, 1);
}
} // namespace
