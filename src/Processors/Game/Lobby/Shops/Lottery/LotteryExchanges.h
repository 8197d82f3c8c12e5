/*
 * Describes the packets of the lottery and pairs each request with its answer, so that
 * TProcessorLottery can send one and get the typed reply in a callback. The Fields templates list
 * the members in the order in which they are transferred, so reordering them changes the format.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Lottery/LotteryPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// ButtonOnDraw puts the button's index into Batch: 0, 1 and 2 stand for 1, 10 and 50 draws.
struct TLotteryDraw {
    enum : quint32 { RING_Outside = 1, RING_Inside = 2 };
    quint32 Ring = RING_Outside;
    quint32 Batch = 0; // 1, 10 or 50 draws
    template <class V> void Fields(V& v) { v("Ring", Ring)("Batch", Batch); }
};
struct TLotteryWon {
    QList<qint32> Prizes;
    template <class V> void Fields(V& v) { v("Prizes", As<Counted<quint16>>(Prizes)); }
};
struct TLotteryLogPacket {
    quint32 NewsType = 0, Identify = 0;
    quint32 Time = 0; // server time
    template <class V> void Fields(V& v) { v("NewsType", NewsType)("Identify", Identify)("Time", Time); }
};

inline constexpr Exchange<quint32, qint32> LotteryFreeDraw{// the ring, and the prize
                                                           CONST_NETWORK::PACKETID_CS_Lottery_FreeLotteryReq,
                                                           CONST_NETWORK::PACKETID_SC_Lottery_FreeLotteryRet};
inline constexpr Exchange<TLotteryDraw, TLotteryWon> LotteryGoldDraw{CONST_NETWORK::PACKETID_CS_Lottery_GoldLotteryReq,
                                                                     CONST_NETWORK::PACKETID_SC_Lottery_GoldLotteryRet};
// No answer type is named, so the callback in Exchange takes no arguments.
inline constexpr Exchange<qint32> LotteryExchange{CONST_NETWORK::PACKETID_CS_Lottery_ExchangeReq,
                                                  CONST_NETWORK::PACKETID_SC_Lottery_ExchangeRet};
