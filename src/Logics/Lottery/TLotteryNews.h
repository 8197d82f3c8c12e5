#pragma once

#include "Logics/Exercise/EventItems.h"

// A line of an event's news or log: who has got what, when and how.
class TLotteryNews : public TPooled<Object> {
public:
    quint32 Identifier0 = 0, Identifier1 = 0; // the player
    QString PlayerNick, ServerID;
    qint32 NewsType = 0;
    qint32 Identify = 0; // of the prize or the shop's entry
    qint32 GetTime = 0;  // server time; 0: unknown
    QString GetSource = u""_s;
    qint32 SoureID = 0; // the system text that tells how; 0: the event's usual one
    qint32 Count = 0;
    TInventories Inventories; // rows show the first one
    Held<TInventory> Inventory;
    QString Desc1;
    QList<qint32> PriceList, StatusList;

    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("PlayerNick", PlayerNick)("GetTime", GetTime);
        v("SoureID", SoureID)("Inventories", Inventories);
    }
};
