/*
 * Offers boxes for recharged gold beside one reward that has only a status. Either can make the
 * event collectable.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

class TSingleTopUp : public TBaseActivity {
public:
    TBoxes BoxList;
    qint32 Status = 0; // of the event's own reward
    qint32 IsHot = IS_NOHOT;

    bool CanCollect() override { return Status == STATUS_CANGET || Boxes::Any(BoxList); }
    // Looks for boxes already collected, where CanCollect looks for those still waiting.
    bool CheckIsBoxGet() const { return Boxes::Any(BoxList, STATUS_GETED); } // was any of them collected?

    void Parts(TEventParts& parts) override {
        parts.Gifts(BoxList).For(UNIT_Recharged, TotalRechargeGold);
        parts.Reward(Status).Called(TAB_Daily);
    }
};
