#pragma once

#include "Platform/Fields.h"

// A sweep: the team fights a mission again and again, by itself.
struct TAutoBattleRequest {
    quint32 MissionId = 0;
    quint16 Count = 1;
    template <class V> void Fields(V& v) { v("MissionId", MissionId)("Count", Count); }
};
// One that still runs when the player comes in.
struct TContinueAutoPacket {
    quint32 CityId = 0, MissionId = 0;
    quint16 Count = 0;
    quint32 StartTime = 0; // of the server, in seconds
    bool Fast = false;     // paid for: it is over
    template <class V> void Fields(V& v) {
        v("CityId", CityId)("MissionId", MissionId)("Count", Count)("StartTime", StartTime)("Fast", Fast);
    }
};
// How it goes.
struct TAutoRunPacket {
    quint32 Exp = 0, Money = 0, Article = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Exp", Exp)("Money", Money)("Article", Article)("Quantity", Quantity); }
};
struct TAutoBattlePacket {
    quint32 MissionId = 0;
    quint16 Count = 0;
    quint32 StartTime = 0;
    bool Ended = false;         // all runs are done, or it was stopped
    QList<TAutoRunPacket> Runs; // all until now
    template <class V> void Fields(V& v) {
        v("MissionId", MissionId)("Count", Count)("StartTime", StartTime)("Ended", Ended)("Runs", Runs);
    }
};

// The sweep of a camp, from where the player stands to its end.
struct TAutoCampRunPacket {
    qint32 Layer = 0, Enemy = 0; // from 1
    quint32 Exp = 0, Money = 0, Article = 0;
    template <class V> void Fields(V& v) {
        v("Layer", Layer)("Enemy", Enemy)("Exp", Exp)("Money", Money)("Article", Article);
    }
};
struct TAutoCampPacket {
    quint32 CampId = 0;
    bool Ended = false;
    QList<TAutoCampRunPacket> Runs; // since the last report
    template <class V> void Fields(V& v) { v("CampId", CampId)("Ended", Ended)("Runs", Runs); }
};

// A stage was passed by itself.
struct TAutoAssessmentPacket {
    qint8 Stars = 0, BattleType = 0;
    qint32 StageId = 0;
    quint32 Unused = 0;
    template <class V> void Fields(V& v) {
        v("Stars", Stars)("BattleType", BattleType)("StageId", StageId)("Unused", Unused);
    }
};
