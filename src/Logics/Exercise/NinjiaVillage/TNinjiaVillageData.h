/*
 * Keeps the village's offers, finds one by its number, and lays out a shop and the gifts for
 * recharged gold. The gifts go by this event's own rechargeGoldNum, not by the base class's total.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// An offer of the village: what it gives back for what is recharged.
class TNinjiaVillageBaseData : public TBaseBox {
public:
    qint32 BigType = 0, SmallType = 0;
    qint32 IsOn = 0;
    qint32 ReturnType = 0; // RETURN_GOLD, RETURN_GIFT
    qint32 ReturnGold = 0, ReturnGift = 0;
    qint32 MaxTime = 0, CZ = 0;
    QList<quint32> LimitLevel;
};

class TNinjiaVillageData : public TBaseActivity {
public:
    QList<Ref<TNinjiaVillageBaseData>> DataVect;
    qint32 FundID = 0;
    qint32 ReturnType = 0, FiveCountryReturnType = 0, FundReturnType = 0; // RETURN_GOLD, RETURN_GIFT
    qint32 rechargeGoldNum = 0;

    Ptr<TNinjiaVillageBaseData> GetDataByIdentify(quint32 id) const {
        // Widening id to qint64 keeps its value, so a large id cannot match a negative Identify.
        // The first match wins; the caller must expect null.
        for (const auto& data : DataVect)
            if (data->Identify == qint64(id)) return data;
        return nullptr;
    }

    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems).Called(TAB_Offer).Asks(CONST_NETWORK::PACKETID_CS_NinjiaVillage_BuyLvUpBoxReq);
        parts.Gifts(ConsumeGift).For(UNIT_Recharged, rechargeGoldNum);
    }
};
