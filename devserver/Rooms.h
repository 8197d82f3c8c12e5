#pragma once

#include "Logics/GroupBattle/TPlayerRecords.h"
#include "Logics/GroupBattle/TRoomPlayers.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

// The other players whom one meets in the rooms of battles that are fought together. They fight with heroes of their
// own.
namespace Rooms {
inline constexpr quint32 REFUSAL_Password = 11008, REFUSAL_Full = 11009, REFUSAL_Gone = 11010,
                         REFUSAL_Captaincy = 11011; // see Refusal
inline constexpr int COMPANIONS = 8;
Ref<TRoomPlayer> Companion(const Player& player, int number); // from 0 on; the same one each time
Ref<TRoomPlayer> MemberOf(const Player& player);
void MarkFriends(const QList<Ref<TRoomPlayer>>& members); // of the players among them, and who is in their guilds
TFriendKey KeyOf(const TRoomPlayer& member);
bool IsCompanion(const TFriendKey& key, int& number);
TTeam TeamOf(const TRoomPlayer& member, Player& player); // the player's own heroes, or the companion's
// An announcement in the chat, with a link into a room. The event is what CONST_POST knows the feature by.
void Call(Player& player, quint32 post, int companion, const QString& text, quint32 event, quint32 room);
void CallOthers(const Player& player, quint32 post, const QString& text, quint32 event, quint32 room); // who play here
void CallOne(const Player& player, Player& other, quint32 post, const QString& text, quint32 event, quint32 room);
// Those who play here among them, and whether more of them could come.
QList<Player*> PlayersIn(const QList<Ref<TRoomPlayer>>& members);
bool IsAlone(const Player& player);
int TimeToCome(const Player& player); // until one of the invented follows a call: others who play here go first
// The rooms that players have opened: their numbers are higher than the first one.
template <class Room> QList<std::shared_ptr<Room>> Opened(quint32 first, std::shared_ptr<Room> (*roomOf)(Player&)) {
    QList<std::shared_ptr<Room>> rooms;
    for (auto& [account, player] : World::Here().Players())
        if (const auto room = roomOf(player); room && room->RoomID > first && !rooms.contains(room)) rooms += room;
    return rooms;
}
void WhenGone(GameAnswers& answers, void (*leave)(Player&)); // the connection, with the player in a room
QList<TInviteShadow> Invitable(const Player& player, const QList<Ref<TRoomPlayer>>& present);
QList<TInviteShadow> Online(const Player& player, const QList<Ref<TRoomPlayer>>& present); // the others who play here

// A battle of several teams on each side, wave by wave: up to three duels at once, and whoever loses one is out.
struct TDuel {
    qsizetype Own = 0, Enemy = 0; // by their places in the lists
    bool Won = false;
    QByteArray Report;
    QString ReportID; // of its page
};
struct TBattle {
    QList<QList<TDuel>> Waves;
    QList<quint32> Kills; // of each own team
    bool Won = false;
};
struct TReport { // the report is what is left of its packet, or stands between other things without a count
    static void Read(ByteBuffer& from, QByteArray& report) { report = from.ReadRest(); }
    static void Write(ByteBuffer& to, const QByteArray& report) { to.WriteBytes(report); }
};
TBattle Fight(const QList<TTeam>& own, const QList<TTeam>& enemies);

// What the others do of themselves: `step` once after a while, unless the player has gone or something else comes
// first.
struct TPace {
    int Ticket = 0;
    void Next(Player& player, int milliseconds, std::function<void()> step);
};
} // namespace Rooms

bool AreInOneTeam(Player& one, Player& other); // of three against three
bool AreInOneLeagueRoom(Player& one, Player& other);
