#pragma once

#include "Logics/Exercise/TDescription.h"
#include "Logics/Lottery/LotteryPackets.h"
#include "Logics/Lottery/TExchangeItem.h"
#include "Logics/Lottery/TLotteryNews.h"

class TLotteryItem : public Object, public TLotteryItemPacket {
public:
    TInventories Inventories; // at least one
};

// For some days players draw prizes, free or for gold, from an outer and an inner ring of slots. Draws also give points
// for a shop.
class TLottery {
public:
    // Rings.
    static constexpr qint32 TYPE_FREE_OUTSIDE = 0;
    static constexpr qint32 TYPE_FREE_INSIDE = 1;
    static constexpr qint32 TYPE_GOLD_OUTSIDE = 2;
    static constexpr qint32 TYPE_GOLD_INSIDE = 3;
    // What getInventoryByIdentify searches.
    static constexpr qint32 TYPE_LOTTERY = 1;
    static constexpr qint32 TYPE_EXCHANGE = 2;
    static constexpr qsizetype CAPACITY_News = 50;

    qint32 FreeExp = 0, GoldExp = 0;
    qint32 Point = 0;
    qint32 NextTime = 0, Stage = 0;
    qint32 BeginTime = 0, EndTime = 0; // server time
    qint32 VipLv = 0;
    TDescription ActivityName, ActivityDesc;
    qint32 OnePrice = 0, TenPrice = 0, FiftyPrice = 0; // gold, for so many draws
    qint32 CDTime = 0;
    qint32 GetPoint = 0, GetProgess = 0, CostProgress = 0;
    QList<quint32> HeroList;   // that can be looked at
    qint32 LotteryEndTime = 0; // server time; it closes the window

    QList<Ref<TLotteryItem>> LotteryItems; // of all rings
    QList<Ref<TExchangeItem>> ExchangeItems;
    QList<Ref<TLotteryNews>> LotteryNews;         // the oldest first
    QList<Ref<TLotteryNews>> LotteryLog;          // the player's own
    void AddNews(const TLotteryNewsPacket& news); // drops the oldest of too many

    QList<Ref<TLotteryItem>> RingItems(qint32 ring) const;
    // Where prizes lie on a ring, from 0. One that isn't there: -1, or left out.
    qint32 getItemIndexByIdentify(qint32 ring, qint32 prize) const;
    QList<qint32> getItemsIndexByIdentifies(qint32 ring, const QList<qint32>& prizes) const;
    Ptr<TInventory> getInventoryByIdentify(qint32 source, qint32 identify) const;
    qint32 getCostPointByIdentify(qint32 identify) const; // 0: not for sale

    template <class V> void Fields(V& v) { // the news follow
        v("FreeExp", FreeExp)("GoldExp", GoldExp)("Point", Point)("NextTime", NextTime)("Stage", Stage);
        v("BeginTime", BeginTime)("EndTime", EndTime)("VipLv", VipLv)("ActivityName", ActivityName);
        v("ActivityDesc", ActivityDesc)("OnePrice", OnePrice)("TenPrice", TenPrice)("FiftyPrice", FiftyPrice);
        v("CDTime", CDTime)("GetPoint", GetPoint)("GetProgess", GetProgess)("CostProgress", CostProgress);
        v("HeroList", As<Counted<quint16>>(HeroList));
    }
};
