#pragma once

#include "Logics/Exercise/FrogWallet/TWalletActivity.h"

// The player puts up goods of one kind, and gold for better luck, against his shadow. If he wins he gets something
// better, if he loses half of it comes back, and it can end without a winner: then all of it does, and he may go on.
class TShadow : public TWalletActivity {
public:
    enum : qint32 { RESULT_None, RESULT_LOSE, RESULT_NOCHANGE, RESULT_WIN }; // Result; none: nothing waits for him

    // Inventories: what is put up.
    qint32 PutCount = 0, PutGold = 0;
    qint32 Result = RESULT_None;
    bool IsContinue = false;
    TInventories Reward; // that the result brings
    // What can be put up: Identify is the article, Count the most of it, Inventories what one piece becomes. With each
    // step of gold in ExchangeVect goes the chance to win (percent) in MaxVect.
    TBoxes Stakes;

    Ptr<TBaseBox> StakeOf(quint32 article) const; // or none
    void Put(TInventory* item);                   // as it was before; none takes it back
    void GetInventoryByResult();

    void ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) override;
    TInventories Collect(qint32 reward = 0) override;
    void GetReward() { Collect(); }
    void Fields(FieldVisitor& v);
};
