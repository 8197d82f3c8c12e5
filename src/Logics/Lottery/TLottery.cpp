/*
 * Finds prizes, shop entries and slots in the lottery's lists and keeps its news short. Lookups
 * walk a list for a matching Identify; slot lookups first narrow LotteryItems to one ring through
 * RingItems, so an equal number on another ring doesn't match.
 */
#include "Logics/Lottery/TLottery.h"

namespace {
// The first match wins if two items share a number; null if none has it.
template <class T> Ptr<T> ByIdentify(const QList<Ref<T>>& items, qint32 identify) {
    for (const auto& item : items)
        if (item->Identify == identify) return item;
    return nullptr;
}
} // namespace

void TLottery::AddNews(const TLotteryNewsPacket& packet) {
    const auto news = Create<TLotteryNews>();
    news->NewsType = qint32(packet.NewsType);
    news->Identify = qint32(packet.Identify);
    news->PlayerNick = packet.PlayerNick;
    news->Identifier0 = packet.Identifier0;
    news->Identifier1 = packet.Identifier1;
    // Room is made before the append: at 50 lines the first goes, and the new one is the 50th
    // again.
    if (LotteryNews.size() >= CAPACITY_News) LotteryNews.removeFirst();
    LotteryNews.append(news);
}

QList<Ref<TLotteryItem>> TLottery::RingItems(qint32 ring) const {
    // A ring is split into two properties: TYPE_GOLD_INSIDE (3) looks for Type 2 and IsInside 2,
    // TYPE_FREE_OUTSIDE (0) for 1 and 1. An unknown ring counts as the free outer one.
    const bool gold = ring == TYPE_GOLD_OUTSIDE || ring == TYPE_GOLD_INSIDE;
    const bool inside = ring == TYPE_FREE_INSIDE || ring == TYPE_GOLD_INSIDE;
    QList<Ref<TLotteryItem>> items;
    for (const auto& item : LotteryItems)
        if (item->Type == (gold ? 2 : 1) && item->IsInside == (inside ? 2 : 1)) items.append(item);
    return items;
}

qint32 TLottery::getItemIndexByIdentify(qint32 ring, qint32 prize) const {
    return getItemsIndexByIdentifies(ring, {prize}).value(0, -1);
}

QList<qint32> TLottery::getItemsIndexByIdentifies(qint32 ring, const QList<qint32>& prizes) const {
    const auto items = RingItems(ring);
    QList<qint32> slots;
    // SlotId counts from 1, so slot 1 gives 0. A missing prize makes the result shorter, so its
    // places needn't line up with those in prizes.
    for (const qint32 prize : prizes)
        if (const auto item = ByIdentify(items, prize)) slots.append(item->SlotId - 1);
    return slots;
}

Ptr<TInventory> TLottery::getInventoryByIdentify(qint32 source, qint32 identify) const {
    if (source == TYPE_LOTTERY) {
        const auto item = ByIdentify(LotteryItems, identify);
        return item ? item->Inventories.At(0) : nullptr;
    }
    const auto item = ByIdentify(ExchangeItems, identify);
    return item ? item->Inventories.At(0) : nullptr;
}

qint32 TLottery::getCostPointByIdentify(qint32 identify) const {
    const auto item = ByIdentify(ExchangeItems, identify);
    return item ? item->CostPoint : 0;
}
