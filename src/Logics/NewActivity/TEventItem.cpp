/*
 * Turns the items of an event into inventories to show, and into text by way of these, since a
 * TEventItem has a number but no name.
 */
#include "Logics/NewActivity/TEventItem.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Platform/Text.h"

namespace {
constexpr Text FORMAT_Item = u"%1*%2\n";
}

TInventories TEventItem::Made(const QList<TEventItem>& items) {
    // Filled in step: place i in both lists belongs to the same item.
    QList<quint32> templates, quantities;
    for (const TEventItem& item : items) {
        templates += item.Item;
        quantities += item.Quantity;
    }
    return RowItems::Make(templates, quantities);
}

QString TEventItem::Names(const QList<TEventItem>& items) {
    QString text;
    const TInventories made = Made(items);
    // Each line ends with a break, the last one too; no items give an empty text.
    for (qint32 i = 0; i < made.Count(); ++i)
        text += FORMAT_Item.Arg(made.GetInventoryByIndex(i)->Name, made.GetInventoryByIndex(i)->Quantity);
    return text;
}
