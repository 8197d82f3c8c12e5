/*
 * Carries the ranking reply, and each Fields template names the members in packet order, so that
 * order must stay.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Fields.h"

// A player's place by fighting capacity.
struct TFightingCapacityRank {
    quint32 Rank = 0, Family = 0;
    QString Name;
    quint32 Level = 0;
    UInt64 FightingCapacity;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("Family", Family)("Name", Name)("Level", Level)("FightingCapacity", FightingCapacity);
    }
};
struct TFightingCapacityRanks {
    // Takes up its four bytes of the packet so that Entries is read from the right place.
    quint32 Unused = 0;
    QList<TFightingCapacityRank> Entries;
    template <class V> void Fields(V& v) { v("Unused", Unused)("Entries", As<Counted<qint16>>(Entries)); }
};
