/*
 * Adds a list of daily gifts to the boss hunt, placed after the parts of the base.
 */
#pragma once

#include "Logics/Exercise/WanSheng/TBossHunt.h"

class TWanSheng : public TBossHunt {
public:
    TBoxes GiftList;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        TBossHunt::Parts(parts);
        parts.Gifts(GiftList).Called(TAB_Daily);
    }
};
