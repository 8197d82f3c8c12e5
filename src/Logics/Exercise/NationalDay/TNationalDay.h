#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// National Day: gifts, funds, and a ladder of stones whose rungs are tried one after the other. The stones won buy
// heroes.
class TNationalDay : public TBaseActivity {
public:
    static constexpr qint32 GIFT_COUNT = 3;
    static constexpr qint32 FUND_COUNT = 3;
    static constexpr qint32 STONE_COUNT = 5;
    static constexpr qint32 NINJIA_COUNT = 4;
    // Of a try.
    static constexpr qint32 RESULT_FAILED = 0;
    static constexpr qint32 RESULT_SUCCESS = 1;

    QString ActiveDesc2; // as it stands
    TBoxes GiftVect = TBoxes(GIFT_COUNT), FundVect = TBoxes(FUND_COUNT);
    TBoxes StoneVect = TBoxes(STONE_COUNT), NinjiaVect = TBoxes(NINJIA_COUNT);
    qint32 GiftID = 0, FundID = 0; // chosen
    qint32 FreeTimes = 0;
    qint32 Stones = 0;

    // After a try: a success opens the next rung, and only the first one can be tried again.
    void ChangeStoneStatus(qint32 index, qint32 result);
    void ChangeHeroStatus();
    void ChangeStatus() override { ChangeHeroStatus(); }
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(GiftVect).For(UNIT_Recharged, TotalRechargeGold);
        parts.Shop(FundVect).Called(TAB_Fund);
        parts.Draw(StoneVect)
            .Called(TAB_Stones)
            .Free(FreeTimes)
            .Costs(PlayPrice, PlayTenPrice)
            .Gives(Stones)
            .Asks(CONST_NETWORK::PACKETID_CS_NationalDay_GetStoneReq);
        parts.Heroes(NinjiaVect).For(UNIT_Points, Stones).Asks(CONST_NETWORK::PACKETID_CS_NationalDay_GetHeroReq);
    }
};
