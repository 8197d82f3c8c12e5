#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Items are melted down for others.
class TSmelt : public TBaseActivity {
public:
    qint32 SmeltSum = 0;
    TBoxes ShowList;
    TInventories SmeltList; // what can be melted, and how much of it the player has

    bool CanCollect() override { return false; } // its button never glows

    void Parts(TEventParts& parts) override {
        parts.Gifts(ShopExchangeItems)
            .Called(TAB_Forge)
            .MadeOf(SmeltList, [this](qint32 place) { return GetMaxSmeltCount(place); })
            .Gives(SmeltSum)
            .Asks(CONST_NETWORK::PACKETID_CS_Smelt_SellReq);
        parts.Shop(ShowList).For(UNIT_Points, SmeltSum).Asks(CONST_NETWORK::PACKETID_CS_Smelt_BuyReq);
    }

private:
    // How often the player has what this box takes.
    qint32 GetMaxSmeltCount(qint32 place) const {
        const auto box = ShopExchangeItems.value(place);
        if (!box || box->ExchangeInventories.Count() == 0) return 0;
        const auto needed = box->ExchangeInventories.At(0);
        const auto owned = SmeltList.GetInventoryByTempletID(needed->IDTemplate);
        return owned && needed->Quantity > 0 ? qint32(owned->Quantity / needed->Quantity) : 0;
    }
};
