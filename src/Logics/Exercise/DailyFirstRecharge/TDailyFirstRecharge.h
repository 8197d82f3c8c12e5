/*
 * Offers boxes for recharging each day, and daily gifts beside them. Both lists make the button
 * call, while IsBoxGot looks at the boxes alone.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

class TDailyFirstRecharge : public TBaseActivity {
public:
    TBoxes BoxList, GiftList;

    bool CanCollect() override { return Boxes::Any(BoxList) || Boxes::Any(GiftList); }
    /* One collected box is enough, whatever the status of the others. */
    bool IsBoxGot() const { return Boxes::Any(BoxList, STATUS_GETED); }

    void Parts(TEventParts& parts) override {
        parts.Gifts(BoxList).For(UNIT_Recharged, TotalRechargeGold).EachDay();
        parts.Gifts(GiftList).Called(TAB_Daily);
    }
};
