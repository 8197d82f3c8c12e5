#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// An offer that changes every day, with rewards for how many have been bought.
class TEverydaySale : public TBaseActivity {
public:
    // SaleType.
    static constexpr qint32 SALE_TYPE_ITEM = 1;
    static constexpr qint32 SALE_TYPE_BOX = 2;

    qint32 SaleType = 0;
    qint32 NextTime = 0; // server time of the next offer
    qint32 Count = 0;    // bought
    qint32 RechargeGold = 0;
    Ref<TBaseBox> BaseBox = Create<TBaseBox>(); // for the gold recharged, while its BuyCount isn't 0
    TBoxes Rewards;                             // for the count, dearest last

    void ChangeStatus() override;
    bool CanCollect() override;
    qint32 GetLimitCount() const; // what the count lacks for the next reward; -1: it has reached the last

    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems).NewGoods(NextTime, PlayPrice).Gives(Count);
        parts.Gifts(Rewards).For(UNIT_Times, Count);
        parts.Gifts(BaseBox).For(UNIT_Recharged, RechargeGold);
    }
};
