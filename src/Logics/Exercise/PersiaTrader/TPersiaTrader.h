#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A travelling trader, whose goods change.
class TPersiaTrader : public TBaseActivity {
public:
    qint32 Score = 0;
    qint32 NextTime = 0; // server time of the next goods
    qint32 FreshPrice = 0;
    QList<qint32> FreshSingleItem, FreshSinglePrice;
    TBoxes SaleItems; // a special one has level 1
    TBoxes SaleLogs, ExchangeItems;
    QList<TBaseBoxes> ShowList;
    TInventories HotList;
    QList<Ref<TLotteryNews>> LuckyList;
    qint32 PetID = 0, HeroID = 0;

    bool IsHaveSpecialGood() const {
        return std::ranges::any_of(SaleItems, [](const auto& item) { return item && item->Level == 1; });
    }

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Shop(SaleItems).NewGoods(NextTime, FreshPrice).Gives(Score);
        parts.Shop(ExchangeItems).For(UNIT_Points, Score);
        parts.News(LuckyList);
    }
};
