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

    bool CanCollect() override { return GiftCount > 0; }
};
