#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Steps of recharging, each with a box to collect and one to buy.
class TRechargeExchange : public TBaseActivity {
public:
    qint32 TotalRecharge = 0;
    QList<qint32> RechargeVect; // where each step begins, and where the last one ends
    TBoxes GetBoxVect, BuyBoxVect;

    bool CanCollect() override;
    bool CheckBoxStatus() const; // is there a box to collect or to buy?
    qint32 CurIndex() const;     // the first step that has such a box, else that of the total; -1: there is none

    void Parts(TEventParts& parts) override {
        parts.Gifts(GetBoxVect).For(UNIT_Recharged, TotalRecharge);
        parts.Shop(BuyBoxVect);
    }

private:
    bool IsStepOpen(qint32 index) const;
};
