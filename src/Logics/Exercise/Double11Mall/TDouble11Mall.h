/*
 * Ties a shop to a draw through one counter: the shop gives Keys, and Keys are the free draws.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TDouble11Mall : public TBaseActivity {
public:
    qint32 Keys = 0; // that the player has
    QList<qint32> NumList;
    TBoxes SaleItems;

    void Parts(TEventParts& parts) override {
        parts.Shop(SaleItems).Gives(Keys);
        parts.Draw(Inventories).Free(Keys).Costs(PlayPrice, PlayTenPrice);
    }
};
