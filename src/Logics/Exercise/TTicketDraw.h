#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Platform/Value.h"

struct TTicketData {
    qint32 Num = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Num", Num)("Count", Count); }
};

// A draw of numbers from a pool of gold.
class TTicketDraw : public TBaseActivity {
public:
    static constexpr qint32 STATUS_BUYING = 1;
    static constexpr qint32 STATUS_WAITING = 2;
    static constexpr qint32 STATUS_SENDING = 3;

    qint32 GameStatus = 0; // one of these
    qint32 PoolGold = 0;
    qint32 NextTime = 0; // server time
    qint32 SelectedCount = 0, MaxCount = 0;
    qint32 RechargeGold = 0;
    Ref<TBaseBox> LuckyBox;
    QList<qint32> GoldList;
    QList<TTicketData> MyTickets, AllTickets;   // one entry for each number
    QList<Value> Results, Players, LotteryLogs; // in the window's own form
    Value CurResults;

    // The count is that of the number's first time: from then on each call adds one.
    void AddTicket(qint32 number, qint32 count = 1);

    void Parts(TEventParts& parts) override {
        parts.Tickets(*this).Costs(PlayPrice);
        parts.News(LogList);
    }
};
