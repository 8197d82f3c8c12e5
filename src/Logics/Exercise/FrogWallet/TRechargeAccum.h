#pragma once

#include "Logics/Exercise/FrogWallet/TWalletActivity.h"

// One reward for the gold that is bought over some days.
class TRechargeAccum : public TWalletActivity {
public:
    qint32 Price = 0;       // gold that it takes; TotalRechargeGold: bought so far
    QList<qint32> DayGolds; // bought on each of the days

    void ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) override;
    TInventories Collect(qint32 reward) override;
    void Fields(FieldVisitor& v);
};
