/*
 * Describes one title and the list of titles as they are sent, the list with a 16-bit count.
 */
#pragma once

#include "Platform/Fields.h"

struct TTitlePacket {
    quint32 Identifier = 0;
    quint32 EndTime = 0; // 0: it stays
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("EndTime", EndTime); }
};
struct TTitleListPacket {
    quint32 Worn = 0;
    QList<TTitlePacket> Titles;
    template <class V> void Fields(V& v) { v("Worn", Worn)("Titles", As<Counted<quint16>>(Titles)); }
};
