#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A sale with boxes for the money spent.
class TOneWorthThousand : public TBaseActivity {
public:
    TBoxes BoxList; // for the money, once they are bought
    qint32 TotalMoney = 0;
    Ref<TBaseBox> Gift;
    TBoxes SaleList;
    qint32 NextTime = 0; // server time of the next goods
    qint32 RefreshGold = 0;
    TBoxes ShowItems;
    QList<Ref<TLotteryNews>> LuckyList;

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Shop(SaleList).NewGoods(NextTime, RefreshGold);
        parts.Gifts(BoxList).For(UNIT_Spent, TotalMoney);
        parts.Gifts(Gift).Called(TAB_Daily);
        parts.News(LuckyList);
    }
};
