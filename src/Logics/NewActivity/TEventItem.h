#pragma once

#include "Platform/Fields.h"

class TInventories;

// What an event gives: an item, and how many of it.
struct TEventItem {
    quint32 Item = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Item", Item)("Quantity", Quantity); }

    static TInventories Made(const QList<TEventItem>& items); // to be shown
    static QString Names(const QList<TEventItem>& items);     // "Alma Ninja*5", each on a line
};
