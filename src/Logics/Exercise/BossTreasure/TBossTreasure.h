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

    void Parts(TEventParts& parts) override {
        parts.Shop(Equiplist).Called(TAB_Equipment);
        parts.Shop(Accessorylist).Called(TAB_Accessories);
        parts.Shop(Itemlist);
        parts.Gifts(Giftlist).For(UNIT_Spent, CurConsumeGold);
    }
};
