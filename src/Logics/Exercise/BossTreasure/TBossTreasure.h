#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A shop that gets cheaper with the gold spent.
class TBossTreasure : public TBaseActivity {
public:
    TBoxes Equiplist, Accessorylist, Itemlist;
    TBoxes Giftlist;
    QList<qint32> Discount; // for each discount the gold at which the next one begins
    qint32 CurConsumeGold = 0;

    qint32 CurDiscount() const; // -1: there is none

    void Values(FieldVisitor& v) override { v("Discount", Discount); }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        const auto price = [this](const TBoxes& goods) { // a good has one for each discount
            return [this, &goods](qint32 index) {
                const auto good = goods.value(index);
                return good ? good->ExchangeVect.value(CurDiscount(), good->Price) : 0;
            };
        };
        parts.Shop(Equiplist).Called(TAB_Equipment).PricedBy(price(Equiplist));
        parts.Shop(Accessorylist).Called(TAB_Accessories).PricedBy(price(Accessorylist));
        parts.Shop(Itemlist).PricedBy(price(Itemlist));
        parts.Gifts(Giftlist).For(UNIT_Spent, CurConsumeGold);
    }
};
