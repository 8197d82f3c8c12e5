/*
 * Describes two exchanges with the server, each tying a request id to its reply id and the types
 * they carry. Buying sends a qint32 and is answered with a TSeventhEveningBought, while taking the
 * box sends no data.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What a balloon gave.
struct TSeventhEveningBought {
    quint32 Magpie = 0, Heart = 0, Item = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Magpie", Magpie)("Heart", Heart)("Item", Item)("Count", Count); }
};
inline constexpr Exchange<qint32, TSeventhEveningBought> SeventhEveningBuy{
    // a balloon
    CONST_NETWORK::PACKETID_CS_SeventhEvening_BuyBoxReq, CONST_NETWORK::PACKETID_SC_SeventhEvening_BuyBoxRet};
inline constexpr Exchange<TNothing> SeventhEveningTake{// the box on the bridge
                                                       CONST_NETWORK::PACKETID_CS_SeventhEvening_GetRewardReq,
                                                       CONST_NETWORK::PACKETID_SC_SeventhEvening_GetRewardRet};
