#pragma once

#include "Logics/MasterRoad/TMasterRoad.h"

// How the player stands. The rest is in the tables.
struct TMasterRoadInfo {
    struct TEvent {
        quint32 Id = 0;
        qint32 Progress = 0, Status = 0;
        template <class V> void Fields(V& v) { v("Id", Id)("Progress", Progress)("Status", Status); }
    };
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
    QList<quint32> Values;
    QString Words;
    template <class V> void Fields(V& v) { v("Type", Type)("Values", As<Counted<qint16>>(Values))("Words", Words); }
};
