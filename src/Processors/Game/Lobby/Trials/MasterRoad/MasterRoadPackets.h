/*
 * Describes what the master road exchanges with the server. Each struct hands its members to a
 * visitor in Fields, whose order is part of the format, and the Exchange constants at the end tie
 * a request and a reply type to their packet ids. Loading and the temple have their own exchanges;
 * everything else goes through MasterRoadCommon, where Type tells the actions apart.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Resources/Constants/CONST_NETWORK.h"

// How the player stands. The rest is in the tables.
struct TMasterRoadInfo {
    struct TEvent {
        quint32 Id = 0;
        qint32 Progress = 0, Status = 0;
        template <class V> void Fields(V& v) { v("Id", Id)("Progress", Progress)("Status", Status); }
    };
    // LimitCount is the number of fights left, and Price is what more of them cost once it is down
    // to 0.
    struct TBattle {
        quint32 Id = 0;
        qint32 Status = 0, LimitCount = 0, Price = 0;
        template <class V> void Fields(V& v) {
            v("Id", Id)("Status", Status)("LimitCount", LimitCount)("Price", Price);
        }
    };
    struct TVenue {
        quint32 Id = 0;
        qint32 CurPoint = 0, Status = 0, ActiveTime = 0;
        QList<TEvent> Events;
        QList<TBattle> Battles;
        template <class V> void Fields(V& v) {
            v("Id", Id)("CurPoint", CurPoint)("Status", Status)("ActiveTime", ActiveTime)("Events", Events);
            v("Battles", Battles);
        }
    };
    // Id finds the offer's row; LimitCount is stored on the first item of that offer.
    struct TMall {
        quint32 Id = 0;
        qint32 LimitCount = 0;
        template <class V> void Fields(V& v) { v("Id", Id)("LimitCount", LimitCount); }
    };
    qint32 MyScore = 0;
    QList<TVenue> Venues;
    QList<TMall> Mall;
    template <class V> void Fields(V& v) { v("MyScore", MyScore)("Venues", Venues)("Mall", Mall); }
};
struct TMasterRoadTemple {
    QList<THonorPlayer> Players;
    // TempleIndex is a position in Players, the entry that takes over the player's new manifesto.
    // It may lie outside the list, so check it before use.
    qint32 TempleIndex = 0, TempleStatus = 0;
    QString Manifesto;
    template <class V> void Fields(V& v) {
        v("Players", Players)("TempleIndex", TempleIndex)("TempleStatus", TempleStatus)("Manifesto", Manifesto);
    }
};

inline constexpr qint32 MASTERROAD_Open = 1, MASTERROAD_Geted = -1; // of a reward: it waits, it was taken
inline constexpr quint32 REQ_TYPE_FIGHT = 1;
inline constexpr quint32 REQ_TYPE_BUY_FIGHT_COUNT = 2;
inline constexpr quint32 REQ_TYPE_GET_FIGHT_AWARD = 3;
inline constexpr quint32 REQ_TYPE_ACTIVE_BADGE = 4;
inline constexpr quint32 REQ_TYPE_EXCHANGE_ITEM = 5;
inline constexpr quint32 REQ_TYPE_EDIT_INFO = 6;
struct TMasterRoadRequest {
    quint32 Type = 0; // REQ_TYPE_*
    // Holds one id in the requests of the master road plate, or nothing when there is no id to
    // send, as with a new manifesto.
    QList<quint32> Values;
    QString Words;
    template <class V> void Fields(V& v) { v("Type", Type)("Values", As<Counted<qint16>>(Values))("Words", Words); }
};
struct TMasterRoadReply {
    quint32 Type = 0; // of the request
    qint16 Unused = 0;
    quint32 Identify = 0; // the battle, the venue or the offer
    qint32 Status = 0, LimitCount = 0, Price = 0, MyScore = 0;
    UInt64 Experience; // of the main hero
    // Type has to be visited first, because the branches below test it while a reply is being
    // read. A reply of type 2 goes on with Identify, LimitCount and Price, types 3 and 4 with
    // Identify alone, and type 6 ends after Unused. Members that are passed over keep their zeros.
    template <class V> void Fields(V& v) {
        v("Type", Type)("Unused", Unused);
        if (Type != REQ_TYPE_EDIT_INFO) v("Identify", Identify);
        if (Type == REQ_TYPE_FIGHT) v("Status", Status);
        if (Type == REQ_TYPE_BUY_FIGHT_COUNT) v("LimitCount", LimitCount)("Price", Price);
        // MyScore stands before LimitCount here; the order must stay as it is, whatever the order
        // of the members.
        if (Type == REQ_TYPE_EXCHANGE_ITEM) v("MyScore", MyScore)("LimitCount", LimitCount)("Experience", Experience);
    }
};

inline constexpr Exchange<TNothing, TMasterRoadInfo> MasterRoadInfo{CONST_NETWORK::PACKETID_CS_MasterRoad_LoadInfoReq,
                                                                    CONST_NETWORK::PACKETID_SC_MasterRoad_LoadInfoRet};
inline constexpr Exchange<TNothing, TMasterRoadTemple> MasterRoadTemple{
    CONST_NETWORK::PACKETID_CS_MasterRoad_TempleReq, CONST_NETWORK::PACKETID_SC_MasterRoad_TempleRet};
inline constexpr Exchange<TMasterRoadRequest, TMasterRoadReply> MasterRoadCommon{
    CONST_NETWORK::PACKETID_CS_MasterRoad_CommonReq, CONST_NETWORK::PACKETID_SC_MasterRoad_CommonRet};
