#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_NETWORK.h"

// For the goods of both malls; what the old one sells is answered by TMallBuyPacket.
struct TBuyGoodsRequest {
    quint32 Identifier = 0, Count = 1; // the row
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
};
inline constexpr Exchange<TBuyGoodsRequest, quint32> NewMallBuy{// how many he has bought today
                                                                CONST_NETWORK::PACKETID_CS_NewMall_BuyGoods,
                                                                CONST_NETWORK::PACKETID_SC_NewMall_BuyGoods};

// PACKETID_SC_Mall_Buy, also for what was exchanged for points.
struct TMallBuyPacket {
    quint32 Result = 0, Identifier = 0;
    template <class V> void Fields(V& v) { v("Result", Result)("Identifier", Identifier); }
};
