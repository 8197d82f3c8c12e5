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
};
