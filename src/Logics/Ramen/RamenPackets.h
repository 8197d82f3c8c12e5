#pragma once

#include "Logics/Items/RewardPacket.h"

struct TRamenFriend {
    quint32 Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};
// Goods, for the player's own shop or for those of friends.
struct TRamenSend {
    quint8 Target = 0;
    QList<TRamenFriend> Friends;
    template <class V> void Fields(V& v) { v("Target", Target)("Friends", As<Counted<quint16>>(Friends)); }
};

struct TRamenRewards {
    QList<TRewardPacket> Lines;
    template <class V> void Fields(V& v) { v("Lines", As<Counted<qint16>>(Lines)); }
};
