#pragma once

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/WanSheng/TBossHunt.h"

class TWanSheng2 : public TBossHunt {
public:
    Ref<TBaseBox> Hero = Create<TBaseBox>(); // for the points of the exchange shop

    void ChangeStatus() override {
        Boxes::Unlock(RechargeBox, TotalRechargeGold);
        Boxes::UnlockAgain(Hero, ShopExchangePoint);
    }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        TBossHunt::Parts(parts);
        parts.Heroes(Hero).For(UNIT_Points, ShopExchangePoint);
    }
};
