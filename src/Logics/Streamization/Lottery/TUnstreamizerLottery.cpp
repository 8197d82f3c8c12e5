/*
 * Decodes three lottery messages: the state with its news, the prizes and the exchange offers.
 * Prizes are read straight into their objects, while offers pass through packets and are copied
 * field by field.
 */
#include "Logics/Streamization/Lottery/TUnstreamizerLottery.h"

#include "Logics/DatebaseVO/RowItems.h"

void TUnstreamizerLottery::UnstreamizationPerform(ByteBuffer& stream, TLottery& lottery, void*) {
    ReadFields(stream, lottery);
    QList<TLotteryNewsPacket> news;
    Counted<quint16>::Read(stream, news);
    lottery.LotteryNews.clear();
    for (const auto& each : news) lottery.AddNews(each);
}

void TUnstreamizerLotteryItem::UnstreamizationPerform(ByteBuffer& stream, QList<Ref<TLotteryItem>>& items, void*) {
    Counted<quint16>::Read(stream, items);
    // The wire brings only a template and a count; the inventory is derived from that pair once
    // the whole list is in.
    for (const auto& item : items) item->Inventories = RowItems::Make({item->IDTemplate}, {quint32(item->Count)});
}

void TUnstreamizerExchangeItem::UnstreamizationPerform(ByteBuffer& stream, QList<Ref<TExchangeItem>>& items, void*) {
    QList<TLotteryExchangePacket> packets;
    Counted<quint16>::Read(stream, packets);
    // Emptied even when no packets came, so a count of zero leaves no old offers behind.
    items.clear();
    for (const auto& packet : packets) {
        const auto item = Create<TExchangeItem>();
        item->Identify = packet.Identify;
        item->Inventories = RowItems::Make({packet.IDTemplate}, {packet.Count});
        item->CostPoint = packet.CostPoint;
        item->LimitCount = packet.LimitCount;
        item->BuyCount = packet.BuyCount;
        items.append(item);
    }
}
