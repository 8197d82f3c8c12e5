/*
 * Two shops in one event, the first of them under the bets tab.
 */
#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The football cup, whose window lights the tabs itself.
class TWorldCup1 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Shop(ShopExchangeItems).Called(TAB_Bets); }
};
class TWorldCup2 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Shop(ShopExchangeItems); }
};

class TWorldCupDatas : public TActiveDatas<TWorldCup1, TWorldCup2> {
public:
    qint32 giftGold = 0, gold = 0;
    // Separate from the ShopExchangeItems that the two parts hand to their shops, which is the one
    // each inherits.
    TBoxes ShopExchangeItems;
};
