/*
 * Describes what passes between client and server for the ranking of couples: the question for the
 * list and the claim of the reward. Each struct hands its members to a visitor through Fields, and
 * the order of the calls there is the order in which the visitor meets them.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TMarryRank { // a couple
    qint32 Rank = 0;
    QString Host, Hostess;
    // Both partners share one Ring, but each has an experience of his own for it.
    qint32 Charm = 0, HostRingExp = 0, HostessRingExp = 0, Agen = 0, Server = 0, Ring = 0;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("Host", Host)("Hostess", Hostess)("Charm", Charm)("HostRingExp", HostRingExp);
        v("HostessRingExp", HostessRingExp)("Agen", Agen)("Server", Server)("Ring", Ring);
    }
};
struct TMarryRanks {
    QList<TMarryRank> MarryRanks;
    qint32 MyRank = 0; // 0: not among them
    template <class V> void Fields(V& v) { v("MarryRanks", As<Counted<qint16>>(MarryRanks))("MyRank", MyRank); }
};

inline constexpr Exchange<TNothing, TMarryRanks, void> MarryRanking{CONST_NETWORK::PACKETID_CS_Married_RankReq,
                                                                    CONST_NETWORK::PACKETID_SC_Married_RankRet};
inline constexpr Exchange<TNothing> MarryReward{CONST_NETWORK::PACKETID_CS_Married_ReceiveReq,
                                                CONST_NETWORK::PACKETID_SC_Married_ReceiveRet};
