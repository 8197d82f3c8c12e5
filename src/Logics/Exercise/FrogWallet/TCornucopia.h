#pragma once

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/FrogWallet/TWalletActivity.h"

namespace FrogWallet {
// Pots that fill with the gold which the player buys. A full one gives some of it back. In a pot's box, CurPrice of
// Price is in it, Min to Max come out, and it can be emptied LimitCount times.
class TCornucopia : public TWalletActivity {
public:
    TBoxes Pots;

    void ChangeBoxStatus(qint32 reward, qint32 status, qint32 value) override;
    TInventories Collect(qint32 reward) override;
    bool CanCollect() override { return Boxes::Any(Pots, REWARD_Waits); }
    void Fields(FieldVisitor& v);

private:
    Ptr<TBaseBox> PotOf(qint32 reward) const; // or none
};
} // namespace FrogWallet
