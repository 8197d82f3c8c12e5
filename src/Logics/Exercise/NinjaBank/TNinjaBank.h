#pragma once

#include "Logics/Exercise/Boxes.h"

// A bank: what is paid in comes back over some days.
class TNinjaBank : public TBaseActivity {
public:
    qint32 GameStatus = 0; // the phase of the event
    qint32 SecondTime = 0;
    qint32 CanBuyCount = 0, BoughtCount = 0, CurBuyIndex = 0;
    qint32 Money = 0, RechargeGold = 0;
    qint32 Price = 0, CurPrice = 0, BuyDiscount = 0;
    QList<qint32> DayList; // for each day
    qint32 CurDay = 0;
    qint32 AwardStatus = 0, NextAwardTime = 0; // server time
    qint32 ReturnGold = 0;
    Ref<TBaseBox> ReturnItems;
    TInventories ShowInventories;
    TBoxes BoxList;
    TBoxes OpenBoxList; // for purchases; OpenBoxCount of these are used up
    qint32 OpenBoxCount = 0;

    void ChangeStatus() override { Boxes::Unlock(OpenBoxList, BoughtCount - OpenBoxCount); }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Shop(BoxList).Called(TAB_Bank).Gives(BoughtCount);
        parts.Gifts(OpenBoxList).For(UNIT_Times, BoughtCount);
    }
};
