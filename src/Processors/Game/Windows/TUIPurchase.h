#pragma once

#include "Processors/Game/Windows/TUIConfirmOnce.h"
#include "Processors/Game/Windows/TUIWindowRecharge.h"

// What something costs, and in what.
enum TCostType : qint32 {
    SWEET_TYPE_GOLD = 0,
    SWEET_TYPE_FREE = 1,
    SWEET_TYPE_COIN = 2,
    SWEET_TYPE_GOLD_GIFT = 4, // gift certificates count as gold
};
struct TPurchase {
    qint32 ActivityType = 0, Cost = 0, BoxIndex = 0; // the request that it ends in, and what that names
    TCostType CostType = SWEET_TYPE_GOLD;
    QString Text; // in place of the usual question
    qint32 BoxIndex1 = 0;
    bool AskAlways = false;
};

// Spends gold for a window or a plate. It asks first, until the player wants no more questions about the same thing:
// from then on only when it costs more than he has agreed to. It leads to the top-up when the gold doesn't suffice.
class TUIPurchase : public Object {
public:
    void Construct(TUIComponent* parent);
    void Perform_UIDispatch();

    void Buy(const TPurchase& purchase, std::function<void()> paid); // it can be paid for: send the request
    void Hide();                                                     // what it asks is not answered any more

    const Ref<TUIConfirmOnce>& GoldConfirmation() const { return FUIGoldConfirmation; }
    const Ref<TUIWindowRecharge>& GotoRecharge() const { return FUIGotoRecharge; }

private:
    void Spend(const TPurchase& purchase, const std::function<void()>& paid);

    Ref<TUIConfirmOnce> FUIGoldConfirmation;
    Ref<TUIWindowRecharge> FUIGotoRecharge;
};
