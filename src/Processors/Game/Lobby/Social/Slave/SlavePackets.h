#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_NETWORK.h"

// All else is as in MentorshipPackets.h.

struct TSlaveRank {
    qint32 Rank = 0;
    QString UserName, Server;
    qint32 Count = 0; // of those whom he has caught
    template <class V> void Fields(V& v) { v("Rank", Rank)("UserName", UserName)("Server", Server)("Count", Count); }
};
struct TSlaveRanks {
    static constexpr qint32 RANK_Today = 0;

    qint32 Kind = RANK_Today;
    QList<TSlaveRank> Ranks;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Ranks", As<Counted<qint16>>(Ranks)); }
};

inline constexpr Exchange<qint32, TSlaveRanks, void> SlaveRank{CONST_NETWORK::PACKETID_CS_Slave_RankReq,
                                                               CONST_NETWORK::PACKETID_SC_Slave_RankRet};
inline constexpr Exchange<TNothing> SlaveBuy{// one more to be caught today
                                             CONST_NETWORK::PACKETID_CS_Slave_BuyReq,
                                             CONST_NETWORK::PACKETID_SC_Slave_BuyRet};

// The number of a packet between servers, by that of the same one within a server.
constexpr quint32 SlavePacket(quint32 mentorship) {
    using namespace CONST_NETWORK;
    if (mentorship < PACKETID_SC_Mentorship_Base || mentorship > PACKETID_SC_Mentorship_End)
        return mentorship - PACKETID_CS_Mentorship_Base + PACKETID_CS_Slave_Base;
    const quint32 number = mentorship - PACKETID_SC_Mentorship_Base;
    constexpr quint32 last = PACKETID_SC_Mentorship_GetExpRet - PACKETID_SC_Mentorship_Base;
    constexpr quint32 gap = PACKETID_SC_Mentorship_ReleaseRet - PACKETID_SC_Mentorship_GetExpRet - 1;
    return PACKETID_SC_Slave_Base + (number > last ? number - gap : number);
}
static_assert(SlavePacket(CONST_NETWORK::PACKETID_SC_Mentorship_SOSRet) == CONST_NETWORK::PACKETID_SC_Slave_SOSRet);
