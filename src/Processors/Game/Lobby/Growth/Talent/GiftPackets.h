#pragma once

#include "Platform/Fields.h"

// Two gifts for one achievement: for everybody, and for those who have topped up. 1: the player has taken it.
struct TLevelGifts {
    qint32 Identifier = 0;
    quint8 Reward = 0, TopReward = 0;
    bool Earned = true, TopEarned = true; // he can take them
    bool Waits() const { return (Earned && Reward != 1) || (TopEarned && TopReward != 1); }
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("Reward", Reward)("TopReward", TopReward)("Earned", Earned)("TopEarned", TopEarned);
    }
};
struct TGiftClaim {
    enum : qint32 { GIFTS_NORMAL = 1, GIFTS_TOPUP = 2 };
    qint32 Identifier = 0, Kind = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Kind", Kind); }
};
