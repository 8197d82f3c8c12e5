/*
 * Carries a list of items in two forms: in packets as pairs of article and quantity, in a Value as
 * a record from article number to quantity. Only reading a packet looks the numbers up in the
 * article table.
 */
#include "Logics/Exercise/EventItems.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Platform/Errors.h"

namespace {
// Read and Write both go through Fields, so its order is the order in the packet.
struct TItem {
    quint32 Article = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Article", Article)("Quantity", Quantity); }
};
} // namespace

void Wire<TInventories>::Read(ByteBuffer& from, TInventories& items) {
    QList<TItem> list;
    Wire<QList<TItem>>::Read(from, list);
    QList<quint32> articles, quantities;
    for (const TItem& item : list) {
        // The whole list has been read by now, so leaving an entry out doesn't shift what follows
        // in the buffer.
        if (!FindRow<TArticle>(item.Article)) {
            Report(u"An event names the unknown item %1"_s.arg(item.Article));
            continue;
        }
        articles += item.Article;
        quantities += item.Quantity;
    }
    items = RowItems::Make(articles, quantities);
}

void Wire<TInventories>::Write(ByteBuffer& to, const TInventories& items) {
    QList<TItem> list;
    for (const auto& item : items) list += {item->IDTemplate, item->Quantity};
    Wire<QList<TItem>>::Write(to, list);
}

Value Wire<TInventories>::ToValue(const TInventories& items) {
    Value value = Value::NewRecord();
    for (const auto& item : items) value.Set(QString::number(item->IDTemplate), item->Quantity);
    return value;
}

void Wire<TInventories>::FromValue(const Value& value, TInventories& items) {
    items = {};
    for (const auto& [article, quantity] : value.AsRecord()) {
        const auto item = Create<TInventory>();
        // toUInt gives 0 for a key that isn't a number, and the item is added all the same.
        item->IDTemplate = article.toUInt();
        item->Quantity = quantity.ToUInt();
        items.Add(item);
    }
}
