#pragma once

#include "Platform/Fields.h"

// How many times the player has bought offers.
struct TStoreCount {
    quint32 Identifier = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
};
struct TStoreCountsPacket {
    QList<TStoreCount> Counts;
    template <class V> void Fields(V& v) { v("Counts", As<Counted<qint16>>(Counts)); }
};

// The offers of the side, and how many times the player has had them exchanged.
struct TStoreInfoPacket : TStoreCountsPacket {
    quint32 Refreshes = 0;
    template <class V> void Fields(V& v) {
        TStoreCountsPacket::Fields(v);
        v("Refreshes", Refreshes);
    }
};
