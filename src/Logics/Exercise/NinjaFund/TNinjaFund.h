#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Funds to choose from, and food to buy.
class TNinjaFund : public TBaseActivity {
public:
    static constexpr qint32 FUND_COUNT = 5;

    qint32 NextTime = 0; // server time
    qint32 FreshPrice = 0, FreshCount = 0;
    Ref<TBaseBox> RechargeGift = Create<TBaseBox>();
    TBoxes Funds;           // on offer
    TBoxes TotalFundDatas;  // all, in rows of FUND_COUNT
    TBoxes SaleItems;       // each brings Count of the food that its Type counts from 1
    QList<qint32> FoodList; // how much there is of each

    Ptr<TBaseBox> GetFundDataByIndex(qint32 fund, qint32 row) const; // funds count from 1, rows from 0
    void AddItem(qint32 index);                                      // of SaleItems

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Shop(Funds).Called(TAB_Fund).NewGoods(NextTime, FreshPrice);
        parts.Shop(SaleItems).Called(TAB_Food);
        parts.Gifts(RechargeGift).For(UNIT_Recharged, TotalRechargeGold);
    }
};
