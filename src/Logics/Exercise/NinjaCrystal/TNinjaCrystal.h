/*
 * Describes a draw with free tries, gifts for gold recharged and a hero for the score, and holds
 * most of their state.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TNinjaCrystal : public TBaseActivity {
public:
    qint32 MyScore = 0;
    qint32 GiftCount = 0, GiftPrice = 0;
    TBoxes RechargeList;
    QList<TInventories> LotteryItems; // for each draw
    QList<qint32> LotteryPrice;
    Ref<TBaseBox> Hero;

    // Goes by the free tries alone; open boxes in RechargeList have no say here.
    bool CanCollect() override { return GiftCount > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(GiftCount).Costs(GiftPrice, PlayTenPrice).Gives(MyScore);
        parts.Gifts(RechargeList).For(UNIT_Recharged, TotalRechargeGold);
        parts.Heroes(Hero).For(UNIT_Points, MyScore);
    }
};
