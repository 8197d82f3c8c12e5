/*
 * Runs a sign-in calendar with boxes for the number of days signed and a gift for recharging.
 * TotalSign drives both the unlocking and the progress shown.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

class TSignGift : public TBaseActivity {
public:
    TBoxes DayList; // one for each day
    qint32 CurDay = 0, CurStatus = 0;
    qint32 BuySignDay = 0, SignCost = 0;
    qint32 TotalSign = 0;
    TBoxes BoxList; // for the days signed
    Ref<TBaseBox> RechargeGift = Create<TBaseBox>();

    // Only BoxList is unlocked here; DayList and RechargeGift keep their status.
    void ChangeStatus() override { Boxes::Unlock(BoxList, TotalSign); }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Signs(DayList, CurDay, CurStatus).Costs(SignCost).Gives(TotalSign);
        parts.Gifts(BoxList).For(UNIT_Days, TotalSign);
        parts.Gifts(RechargeGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};
