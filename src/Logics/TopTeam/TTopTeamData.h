#pragma once

#include "Logics/GroupBattle/TPlayerRecords.h"
#include "Logics/GroupBattle/TRoomPlayers.h"
#include "Logics/Inventories/TInventorySamples.h"

// A room as the hall lists it.
struct TTopTeamRoom {
    quint32 RoomID = 0;
    bool HasPassword = false;
    QString CaptainName, ServerName;
    quint32 Population = 0, FightPower = 0; // of all members
    template <class V> void Fields(V& v) {
        v("RoomID", RoomID)("HasPassword", HasPassword)("CaptainName", CaptainName)("ServerName", ServerName);
        v("Population", Population)("FightPower", FightPower);
    }
};
class TTopTeamRooms {
public:
    QList<TTopTeamRoom> Rooms;
    void DeleteTopTeamRoomByRoomID(quint32 room) {
        Rooms.removeIf([room](const TTopTeamRoom& each) { return each.RoomID == room; });
    }
};

struct THallPlayer : TFriendKey {
    QString Name;
    quint32 Level = 0, Job = 0, EnterTime = 0;
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Name", Name)("Level", Level)("Job", Job)("EnterTime", EnterTime);
    }
};
class THallPlayers : public TPlayerRecords<THallPlayer> {
public:
    Ptr<THallPlayer> GetHallPlayerByIdentifier(quint32 identifier0, quint32 identifier1) {
        return ByIdentifier(identifier0, identifier1);
    }
};

// The room that the player is in.
struct TTopTeamRoomDetailInfo {
    quint32 RoomID = 0; // 0: in none
    QString ServerName;
    QString Password; // empty: open to all
    quint32 CurrentSequentWins = 0, TodayScores = 0, SequentScores = 0, TodayNinjaPoint = 0, TotalNinjaPoint = 0;
    TRoomPlayers RoomPlayers;
};

struct TTopTeamRank {
    quint32 Rank = 0;
    QString Name, ServerName;
    quint32 Level = 0, Score = 0;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("Name", Name)("ServerName", ServerName)("Level", Level)("Score", Score);
    }
};
struct TTopTeamRanks {
    QList<TTopTeamRank> Ranks;
    template <class V> void Fields(V& v) { v("Ranks", As<Counted<qint16>>(Ranks)); }
};

// Battles of three players against three.
struct TTopTeamData {
    // FunctionIsOpen, as the server says it. 0 is never kept.
    static constexpr quint32 STATE_NotForPlayer = 0;
    static constexpr quint32 STATE_OpenHall = 1; // the window opens
    static constexpr quint32 STATE_Open = 2;
    static constexpr quint32 STATE_Closed = 3;
    static constexpr quint32 STATE_ClosedOverview = 4; // the window opens
    quint32 FunctionIsOpen = 0;
    bool IsHallOpen() const { return FunctionIsOpen == STATE_OpenHall || FunctionIsOpen == STATE_Open; }
    bool IsHallClosed() const { return FunctionIsOpen == STATE_Closed || FunctionIsOpen == STATE_ClosedOverview; }

    quint32 IsStayHall = 0;    // 1: the window wants to know of the hall
    quint32 RestPlayCount = 0; // battles left
    quint32 MatchStatus = 0;   // 1: the room waits for an opponent
    TInviteShadows InviteList;
    quint32 NinjaPoint = 0; // what the shop is paid with
    quint32 MyRank = 0;     // 0: in none
    TTopTeamRanks TopTeamRanks;
    TTopTeamRooms TopTeamRooms;
    THallPlayers HallPlayers;
    TTopTeamRoomDetailInfo TopTeamRoomDetailInfo;
    TInventorySamples InventorySamples; // the shop's goods
    quint32 RapidInviteTime = 0, WorldInviteTime = 0;
    bool IsAutoStartSign = false, IsInBattle = false;
};
