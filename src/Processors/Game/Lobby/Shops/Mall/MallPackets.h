#pragma once

#include "Platform/Fields.h"

// PACKETID_CS_NewMall_BuyGoods, for the goods of both malls.
struct TBuyGoodsRequest {
    quint32 Identifier = 0, Count = 1; // the row
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
};

// PACKETID_SC_Mall_Buy, also for what was exchanged for points.
struct TMallBuyPacket {
    quint32 Result = 0, Identifier = 0;
    template <class V> void Fields(V& v) { v("Result", Result)("Identifier", Identifier); }
};
