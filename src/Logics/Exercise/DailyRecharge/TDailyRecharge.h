#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A box for what the player recharges in a day, and then others for a count of the whole server.
class TDailyRecharge : public TBaseActivity {
public:
    qint32 RechargeGold = 0;
    Ref<TBaseBox> DailyBox;
    qint32 ServerNum = 0;
    TBoxes BoxList; // each at its Count of ServerNum

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(DailyBox).For(UNIT_Recharged, RechargeGold).EachDay();
        parts.Gifts(BoxList).For(UNIT_Server, ServerNum);
    }
};
