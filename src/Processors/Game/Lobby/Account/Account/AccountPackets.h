#pragma once

#include "Foundation/Common/Integer/UInt64.h"

// One of the player's values that has changed: CONST_CHARACTER::BASEINFOINDEX_* says which, and what the words mean.
struct TBaseInfoPacket {
    quint8 Index = 0;
    quint32 Words[3] = {};
    template <class V> void Fields(V& v) { v("Index", Index)("W1", Words[0])("W2", Words[1])("W3", Words[2]); }
};
struct TBaseInfosPacket {
    QList<TBaseInfoPacket> Entries;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<quint16>>(Entries)); }
};

// Heroes that have the experience for another level ask for it, and get it.
struct TUpgradeRequest {
    QList<quint32> Heros;
    template <class V> void Fields(V& v) { v("Heros", As<Counted<quint16>>(Heros)); }
};
struct TUpgradePacket {
    quint32 Hero = 0, Level = 0;
    UInt64 Experience;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Level", Level)("Experience", Experience); }
};
struct TUpgradesPacket {
    QList<TUpgradePacket> Entries;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<quint16>>(Entries)); }
};

// In all, against monsters and against players.
struct TFightingPowerPacket {
    UInt64 PVE, PVP;
    quint32 RequestType = 0; // that of the request
    template <class V> void Fields(V& v) { v("PVE", PVE)("PVP", PVP)("RequestType", RequestType); }
};
