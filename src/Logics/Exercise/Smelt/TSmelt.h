#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Items are melted down for others.
class TSmelt : public TBaseActivity {
public:
    qint32 SmeltSum = 0;
    TBoxes ShowList;
    TInventories SmeltList; // chosen by the player

    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems).Called(TAB_Forge).Gives(SmeltSum).Asks(CONST_NETWORK::PACKETID_CS_Smelt_SellReq);
        parts.Shop(ShowList).For(UNIT_Points, SmeltSum).Asks(CONST_NETWORK::PACKETID_CS_Smelt_BuyReq);
    }
};
