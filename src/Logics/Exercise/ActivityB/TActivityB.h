/*
 * Offers boxes for sale and a big box for money spent; either a big box ready to take or a bought
 * box makes CanCollect true.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

class TActivityB : public TBaseActivity {
public:
    TBoxes BoxList; // to be bought
    qint32 TotalMoney = 0;
    Ref<TBaseBox> BigBox;

    bool CanCollect() override { return Boxes::CanGet(BigBox) || Boxes::AnyBought(BoxList); }

    void Parts(TEventParts& parts) override {
        parts.Shop(BoxList);
        parts.Gifts(BigBox).For(UNIT_Spent, TotalMoney);
    }
};
