#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Big boxes to buy. Whoever buys one often opens the small ones under it.
class TTreasureBox : public TBaseActivity {
public:
    static constexpr qint32 BOX_COUNT = 3; // small ones under each big one

    qint32 TotalCount = 0, MaxCount = 0;
    TBoxes BigBoxVect;
    TBoxes SmallBoxVect; // for the BuyCount of their big one
    TBoxes BarBoxVect;   // for the total

    void ChangeStatus() override;
    bool CanCollect() override;
    void ChangeBoxStatus() { ChangeStatus(); }
    bool CheckBoxStatus() { return CanCollect(); }

    void Parts(TEventParts& parts) override {
        parts.Shop(BigBoxVect).Gives(TotalCount);
        parts.Gifts(SmallBoxVect).In(UNIT_Times).Asks(CONST_NETWORK::PACKETID_CS_TreasureBox_GetSmallBoxReq);
        parts.Gifts(BarBoxVect).Called(TAB_Way).For(UNIT_Times, TotalCount);
    }
};
