/*
 * Seats players in a room, reads the result of a group battle from a packet and checks that the
 * models of both team modes exist in the logics core. A room has a fixed number of seats, and a
 * seat may be empty, so code that walks over them has to expect null. Each player also stores its
 * own seat number, which has to follow when players change places.
 */
#include "Game.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Logics/TLogicsCore.h"
#include "Logics/TopTeam/TTopTeamData.h"

using testing::ElementsAre;

namespace {
using RoomsTest = Game;

QStringList Names(const TRoomPlayers& players) {
    QStringList names;
    for (qint32 seat = 0; seat < players.Count(); ++seat) {
        const auto player = players.GetRoomPlayerByIndex(seat);
        // The stored seat number is joined to the name, so one comparison shows both who sits
        // there and whether the player knows it.
        names.append(player ? player->PlayerName + QString::number(player->PositionIndex) : u"-"_s);
    }
    return names;
}

TEST_F(RoomsTest, MembersKeepTheirSeats) {
    TRoomPlayers players;
    for (qint32 seat = 0; seat < 5; ++seat) { // two more than there are
        const auto player = Create<TRoomPlayer>(7u, quint32(seat));
        player->PlayerName = QChar(u'A' + seat);
        player->PositionIndex = seat;
        players.Seat(seat, player);
    }
    players.Seat(-1, Create<TRoomPlayer>());
    EXPECT_THAT(Names(players), ElementsAre(u"A0"_s, u"B1"_s, u"C2"_s));

    // Deleting by seat leaves a gap, and the others don't move up.
    players.Delete(1);
    EXPECT_THAT(Names(players), ElementsAre(u"A0"_s, u"-"_s, u"C2"_s));
    // A and C change places, then C moves from seat 0 to the empty seat 1. Seat 3 doesn't exist,
    // so the last call changes nothing.
    players.ExchangeSequence(0, 2);
    players.ExchangeSequence(0, 1);
    players.ExchangeSequence(0, 3);
    EXPECT_THAT(Names(players), ElementsAre(u"-"_s, u"C1"_s, u"A2"_s));

    EXPECT_FALSE(players.GetRoomPlayerByIdentifier(7, 1));
    EXPECT_EQ(players.GetRoomPlayerByIdentifier(7, 2)->PlayerName, u"C");
    // Only the second part matches here, so nobody is removed.
    players.DeleteRoomPlayerByIdentifier(0, 2);
    players.DeleteRoomPlayerByIdentifier(7, 2);
    // Deleting by identifier takes the entry out of the list, which is now shorter, while A keeps
    // the seat number 2.
    EXPECT_THAT(Names(players), ElementsAre(u"-"_s, u"A2"_s));
}

TEST_F(RoomsTest, ResultOfABattle) {
    TGroupBattleResultPacket sent;
    sent.UserName = u"Inês"_s;
    sent.KillNum = 3;
    sent.GuildBuff = 1;
    sent.Rewards = {{0, 0, 500}, {1, 14100001, 2}};
    sent.MoreRewards = {{2, 0, 90}};
    ByteBuffer body;
    WriteFields(body, sent);
    body.SetPosition(0);

    TGroupBattleRewards line;
    line.SetData(body);
    EXPECT_EQ(body.BytesAvailable(), 0);
    EXPECT_EQ(line.UserName, u"Inês");
    EXPECT_EQ(line.KillNum, 3u);
    EXPECT_EQ(line.GuildBuff, 1);
    // The further rewards are joined to the normal ones, 2 + 1, and the experience of 90 comes
    // from them.
    EXPECT_EQ(line.NormalRewards.Count(), 3);
    EXPECT_EQ(line.NormalRewards.Exp(), 90u);
}

TEST_F(RoomsTest, BothModelsAreThere) {
    EXPECT_EQ(SLogicsCore->GroupBattleData()->RoomDetailInfo.RoomID, 0u);
    THallPlayers& players = SLogicsCore->TopTeamData()->HallPlayers;
    // An empty entry counts, and both the deletion and the lookup have to pass over it without
    // using it.
    players.Add({});
    players.Delete(0, 1);
    EXPECT_FALSE(players.GetHallPlayerByIdentifier(1, 0));
    EXPECT_EQ(players.Count(), 1);
}
} // namespace
