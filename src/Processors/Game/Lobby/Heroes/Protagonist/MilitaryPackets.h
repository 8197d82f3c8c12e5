#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Fields.h"

// The main hero's rank. What ranks there are says the table Military.
struct TMilitaryRankPacket {
    quint32 MilitaryRank = 0;  // 0: none yet
    quint32 CurrentCredit = 0; // prestige
    qint8 SalaryTaken = 1;     // today's
    template <class V> void Fields(V& v) {
        v("MilitaryRank", MilitaryRank)("CurrentCredit", CurrentCredit)("SalaryTaken", SalaryTaken);
    }
};
// What the player has after his salary.
struct TMilitarySalaryPacket {
    UInt64 SilverCoin;
    quint32 Spirit = 0;
    template <class V> void Fields(V& v) { v("SilverCoin", SilverCoin)("Spirit", Spirit); }
};
