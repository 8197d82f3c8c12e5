/*
 * Lays out the shop's purchase request and its list of current offers, which has a 16-bit count.
 */
#pragma once

#include "Logics/Shop/ShopData.h"

struct TShopBuyRequest {
    quint32 Identifier = 0, Count = 1;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Count", Count); }
};

// What is for sale now.
struct TShopInfoPacket {
    QList<TShopCountPacket> Offers;
    template <class V> void Fields(V& v) { v("Offers", As<Counted<qint16>>(Offers)); }
};
