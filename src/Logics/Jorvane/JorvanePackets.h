/*
 * Describes the messages about the gates and the training as plain structs, each of which hands
 * its fields to a visitor in a fixed order. Lists go with a qint16 count, and packets nest: a
 * chest holds rewards, a chest list holds chests, and an award holds such a list.
 */
#pragma once

#include "Platform/Fields.h"

struct TJorvaneMissionPacket {
    quint32 GodStoreCount = 0; // points that open the nodes of the gates
    // Attempts used and attempts bought: AttemptsLeft adds the second to the configured number and
    // takes off the first.
    quint32 PiShanCount = 0, PiShanBuyCount = 0;
    // 0 while no node is open; CheckStatus takes this plus 1 as the next node.
    quint32 OpenedLastId = 0;
    template <class V> void Fields(V& v) {
        v("GodStoreCount", GodStoreCount)("PiShanCount", PiShanCount)("PiShanBuyCount", PiShanBuyCount);
        v("OpenedLastId", OpenedLastId);
    }
};

struct TJorvaneTalentPacket {
    quint32 Hero = 0, Talent = 0;
    template <class V> void Fields(V& v) { v("Hero", Hero)("Talent", Talent); }
};

struct TJorvaneChest {
    struct TReward {
        qint16 Type = 0;
        quint32 Identifier = 0, Count = 0;
        template <class V> void Fields(V& v) { v("Type", Type)("Identifier", Identifier)("Count", Count); }
    };
    quint32 Identifier = 0; // its row
    QList<TReward> Rewards;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Rewards", As<Counted<qint16>>(Rewards)); }
};
struct TJorvaneChestsPacket {
    QList<TJorvaneChest> Chests;
    template <class V> void Fields(V& v) { v("Chests", As<Counted<qint16>>(Chests)); }
};

struct TJorvaneAwardPacket {
    TJorvaneChestsPacket Waiting;
    quint32 Flag = 0, GodStoreCount = 0;
    template <class V> void Fields(V& v) { v("Waiting", Waiting)("Flag", Flag)("GodStoreCount", GodStoreCount); }
};

struct TJorvaneDoublePacket {
    quint32 Doubled = 0, Kind = 0;
    template <class V> void Fields(V& v) { v("Doubled", Doubled)("Kind", Kind); }
};
