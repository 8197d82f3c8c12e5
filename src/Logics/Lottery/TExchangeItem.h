#pragma once

#include "Logics/Inventories/TInventories.h"

// An entry of an event's exchange shop.
class TExchangeItem : public Object {
public:
    qint32 Identify = 0;
    TInventories Inventories; // what one exchange gives; shown by the first one
    qint32 CostPoint = 0;     // in points of the event
    qint32 LimitCount = 0, BuyCount = 0;
    qint32 LimitLevel = 0;
    qint32 OriginalCost = 0;
    qint32 IsHot = 0; // IS_HOT, IS_NOHOT of TBaseActivity
    qint32 IsNone = 0, IsOwn = 0;

    template <class V> void Fields(V& v) { // what changes
        v("Identify", Identify)("CostPoint", CostPoint)("BuyCount", BuyCount)("LimitCount", LimitCount);
    }
};
