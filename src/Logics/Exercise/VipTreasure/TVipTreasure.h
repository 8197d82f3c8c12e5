#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A box for each VIP level, one after the other.
class TVipTreasure : public TBaseActivity {
public:
    qint32 RequirementNextExp = 0; // for the next level
    qint32 VipLevel = 0;
    TBoxes BoxList = TBoxes(BOX_COUNT);
    TBoxes RewardList = TBoxes(REWARD_COUNT);

    void ChangeStatus() override; // opens the next box, once the one before has been collected
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(BoxList).For(UNIT_Vip, VipLevel);
        parts.Gifts(RewardList).For(UNIT_Spent, TotalConsumeGold);
    }

protected:
    static constexpr qint32 BOX_COUNT = 10;
    static constexpr qint32 REWARD_COUNT = 4;
};
