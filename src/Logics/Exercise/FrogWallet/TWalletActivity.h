#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A practice, or another part of the wallet event. Its rewards have states of their own.
class TWalletActivity : public TBaseActivity {
public:
    static constexpr qint32 REWARD_NotYet = -1, REWARD_Waits = 0, REWARD_Taken = 1; // RewardStatus

    // A reward has a new state, and what it goes by a new value.
    virtual void ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) = 0;
    virtual TInventories Collect(qint32 reward) = 0; // he has got it; gives what it brought
    bool CanCollect() override { return RewardStatus.contains(REWARD_Waits); }
};
