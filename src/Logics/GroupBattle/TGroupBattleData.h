#pragma once

#include "Logics/GroupBattle/TPlayerRecords.h"
#include "Logics/GroupBattle/TRoomPlayers.h"
#include "Logics/Inventories/TInventories.h"

// A mission of the league.
class TGroupBattleLevel : public Object {
public:
    quint32 LevelID = 0; // a LeagueMapPve row
    QString LevelName, Desc;
    quint32 OpenLevel = 0;
    quint32 PreLevel = 0; // the normal mission of a hard one; 0: this is a normal one
    quint32 NextHard = 0; // the hard mission of a normal one, or 0
    quint32 BigImage = 0; // its picture
    bool IsOpen = false;  // the player may create a room for it
    quint32 ExpAward = 0, MoneyAward = 0;
    TInventories AwardInventories;

    qint32 Difficulty() const { return PreLevel != 0; }  // of STRING_Difficulty
    static Ref<TGroupBattleLevel> Make(quint32 mission); // as the tables have it, or none
};
class TGroupBattleLevels {
public:
    QList<Ref<TGroupBattleLevel>> Levels; // in the order of the map
    void Fill(const QList<quint32>& open);
    Ptr<TGroupBattleLevel> GetGroupBattleLevelByID(quint32 level) const {
        for (const auto& each : Levels)
            if (each->LevelID == level) return each.Get();
        return nullptr;
    }
};

// A room as the hall lists it.
struct TGroupBattleRoom {
    quint32 RoomID = 0;
    bool HasPassword = false;
    quint32 LevelID = 0; // the mission
    QString HostName;
    quint32 HostLevel = 0;
    quint8 Population = 0;
    template <class V> void Fields(V& v) {
        v("RoomID", RoomID)("HasPassword", HasPassword)("LevelID", LevelID)("HostName", HostName);
        v("HostLevel", HostLevel)("Population", Population);
    }
};
class TGroupBattleRooms {
public:
    QList<TGroupBattleRoom> Rooms;
    Ptr<TGroupBattleRoom> GetGroupBattleRoomByRoomID(quint32 room) {
        for (TGroupBattleRoom& each : Rooms)
            if (each.RoomID == room) return &each;
        return nullptr;
    }
    void Clear() { Rooms.clear(); }
};

// The room that the player is in.
struct TRoomDetailInfo {
    quint32 RoomID = 0; // 0: in none
    QString Password;   // empty: open to all
    quint32 HostIndex = 0, SelfIndex = 0;
    Ref<TGroupBattleLevel> GroupBattleLevel; // none until it is known
    TRoomPlayers RoomPlayers;
    void Reset() { *this = {}; }
};

// A friend whose shadow may fight in a room.
struct TShadowPlayer : TFriendKey {
    QString Name;
    quint32 Level = 0, FightPower = 0;
    quint32 AuthorizeStatus = 0; // 1: he may invite the player's own shadow
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Name", Name)("Level", Level)("FightPower", FightPower)("AuthorizeStatus", AuthorizeStatus);
    }
};
class TShadowList : public TPlayerRecords<TShadowPlayer> {
public:
    Ptr<TShadowPlayer> GetShadowPlayerByIdentifier(quint32 identifier0, quint32 identifier1) {
        return ByIdentifier(identifier0, identifier1);
    }
};

// The leaders of the armies that a mission leads to, in the order in which they are fought.
struct TMonsterInfo {
    struct TLeader {
        QString Name;
        quint32 HeadID = 0, RoleID = 0;
    };
    QList<TLeader> Leaders;
    void Fill(quint32 mission);
};

// Battles of the league, in which up to three players fight together.
struct TGroupBattleData {
    quint32 PVETimes = 0, PVPTimes = 0; // left today
    quint32 HonorPoint = 0;
    TGroupBattleLevels GroupBattleLevels;
    TGroupBattleRooms GroupBattleRooms;
    TRoomDetailInfo RoomDetailInfo;
    quint32 BattleStartCountDownTime = 0;
    TMonsterInfo MonsterInfo; // of the room's mission
    quint32 RestShadowCount = 0;
    TShadowList FriendList;
    TInviteShadows InviteShadows;
    quint32 OrgAuthorizeStatus = 0;
    bool IsAutoStartSign = false, IsInBattle = false;
    quint32 ReadyTimeStatus = 0; // not 0: the countdown to the battle runs
    quint32 ReadyTimeTick = 0;   // server time at which it began
    bool SendReadyTimeStatusReq = false;
};
