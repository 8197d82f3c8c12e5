#pragma once

#include "Logics/DatebaseVO/VO/ShopRows.h"

// An offer of the equipment shop. The counts go below 0 when more was bought than is allowed.
class ShopCellData : public Object {
public:
    void Construct(TItemMall* offer) { ItemMall = offer; }

    Ptr<TItemMall> ItemMall;
    qint32 CanBuyCount = 0, TodayCanBuyCount = 0; // purchases that are left: at all, and today
};

// How many times the player has bought one, as the server reports it.
struct TShopCountPacket {
    quint32 Identifier = 0, Today = 0, Total = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Today", Today)("Total", Total); }
};

// The offers by tabs, which are their types, counted from 0.
class ShopData {
public:
    using TCells = QList<Ref<ShopCellData>>;

    void InitShopData(); // from the table
    void SetValue(const TShopCountPacket& bought);
    TCells getArrByType(qint32 tab) const { return FShopDataVec.value(tab); }

private:
    QHash<qint32, TCells> FShopDataVec;
};
