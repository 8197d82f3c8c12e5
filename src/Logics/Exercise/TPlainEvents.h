#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Events that need nothing beyond what all events have.

// What is recharged comes back.
class TReturnCharge : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override {
        parts.Gifts(ConsumeGift).For(UNIT_Recharged, TotalRechargeGold);
        parts.Gifts(ShopRewardItems).Called(TAB_Daily);
    }
};

// Divine weapons, won and exchanged.
class TDizozEquip : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Game(*this).Called(TAB_Equipment); }
};

// Goods with a gift for whoever recharges.
class TPayment : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems);
        parts.Gifts(ConsumeGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};

// Thanks for whoever keeps the account safe.
class TAccountLock : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Gifts(ConsumeGift); }
};

class TNewSpring2018 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override {
        parts.Game(*this);
        parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold);
    }
};
