#pragma once

#include "Logics/Exercise/Nov/TNov.h"

// The same with a hero.
class TNov2016 : public TNov {
public:
    Ref<TBaseBox> Hero;

    void ChangeStatus() override; // also takes back a gift that the total no longer covers

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        TNov::Parts(parts);
        parts.Heroes(Hero).For(UNIT_Recharged, TotalRechargeGold);
    }
};
