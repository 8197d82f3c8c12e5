/*
 * Gives boxes for the gold recharged and, separately, for the gold spent. ChangeStatus unlocks
 * each list by its own total, and CanCollect then reads the status, so call it after the totals
 * change.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

class TRechargeGive : public TBaseActivity {
public:
    static constexpr quint32 BOX_COUNT = 4;

    qint32 CurRecharge = 0, CurConsume = 0;
    TBoxes RechargeBoxVect, ConsumeBoxVect; // each for its total

    void ChangeStatus() override {
        Boxes::Unlock(ConsumeBoxVect, CurConsume);
        Boxes::Unlock(RechargeBoxVect, CurRecharge);
    }
    bool CanCollect() override { return Boxes::Any(ConsumeBoxVect) || Boxes::Any(RechargeBoxVect); }
    // Another name for ChangeStatus, as CheckBoxStatus is for CanCollect.
    void ChangeBoxStatus() { ChangeStatus(); }
    bool CheckBoxStatus() { return CanCollect(); }

    void Parts(TEventParts& parts) override {
        parts.Gifts(RechargeBoxVect).For(UNIT_Recharged, CurRecharge);
        parts.Gifts(ConsumeBoxVect).For(UNIT_Spent, CurConsume);
    }
};
