#pragma once

#include "Logics/Exercise/EventItems.h"
#include "Logics/Exercise/TDescription.h"

// Anything that an event lets the player claim, buy or exchange: the reward of a total or of a band of ranks, an item
// of a shop, a prize on show, a boss with the strength that it has left. What a number means, the event says.
class TBaseBox : public Object {
public:
    static constexpr qint32 OVERLAYER_TYPE_GET_ALL = 0;
    static constexpr qint32 OVERLAYER_TYPE_GET_ONE = 1;
    static constexpr qint32 TYPE_IS_HERO = 0;
    static constexpr qint32 TYPE_IS_PET = 1;
    static constexpr qint32 TYPE_IS_TITLE = 2;
    static constexpr qint32 TYPE_IS_ITEM = 3;
    static constexpr qint32 TYPE_IS_SCORE = 4;
    static constexpr qint32 TYPE_IS_EQUIP = 5;
    static constexpr qint32 TYPE_IS_ACCESSORIE = 6;

    qint32 Identify = 0; // within its event; requests name the box by it
    qint32 Status = 0;   // STATUS_* of TBaseActivity in most events
    qint32 BuyCount = 0; // bought or taken, of Count
    qint32 Count = 0;
    qint32 Price = 0; // the total that it needs, or what it costs
    TInventories Inventories;
    Held<TInventory> Inventory;       // where it stands for one item
    TInventories ExchangeInventories; // what an exchange costs
    qint32 OverlayerType = 0;         // OVERLAYER_TYPE_*: does one get all the items, or one of them?
    qint32 LimitCount = 0, Discount = 0, CurPrice = 0;
    TDescription Title;
    QString Quality;
    TDescription Desc1, Desc2, Desc3, Desc4;
    QString Desc5;
    qint32 Max = 0, Min = 0;    // the last and the first rank of a band; the full strength and what is left of it
    quint32 TitleID = 0;        // a title that comes with it
    QList<qint32> ExchangeVect; // amounts by currency, ingredients, or steps
    QList<qint32> MaxVect;
    qint32 Type = 0;               // TYPE_IS_* of a prize on show
    qint32 Level = 0, PicType = 0; // the second: which hero, pet or title
    qint32 IsHot = 0;              // IS_HOT, IS_NOHOT
    qint32 ReturnMoney = 0, Time = 0, TotalTms = 0;
    QString NickName;
    TInventories Items;

    template <class V> void Fields(V& v) {
        v("Identify", Identify)("Status", Status)("BuyCount", BuyCount)("Count", Count)("Price", Price);
        v("CurPrice", CurPrice)("Title", Title)("Inventories", Inventories)("ExchangeInventories", ExchangeInventories);
        v("Type", Type)("PicType", PicType)("ExchangeVect", ExchangeVect)("Max", Max)("Min", Min)("Time", Time);
    }

    QStringList DescList, DescListNew; // as the server sent them, and to show
    void InitDescListNew() {           // once
        if (DescListNew.value(0).isEmpty()) TDescription::Resolve(DescList, DescListNew);
    }
};

// The boxes of an event, which are shared with whoever shows them.
using TBoxes = QList<Ref<TBaseBox>>;

// Some of them behind one threshold.
struct TBaseBoxes {
    qint32 Price = 0;
    TBoxes Items;
};
