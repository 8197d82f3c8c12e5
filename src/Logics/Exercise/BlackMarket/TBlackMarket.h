#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Goods that can be refreshed, and gifts for a score.
class TBlackMarket : public TBaseActivity {
public:
    qint32 SpecialItem = 0;
    qint32 FreshTime = 0; // server time from which on the goods can be refreshed
    qint32 FreshCost = 0;
    qint32 Score = 0;
    TBoxes HotItem, SaleItem;
    TBoxes GiftList; // for the score
    TBoxes AllLogs;

    void ChangeStatus() override;
    bool IsGetReward() const;   // is there a gift to collect?
    bool CanCollect() override; // that, or new goods

    void Parts(TEventParts& parts) override {
        parts.Shop(SaleItem).NewGoods(FreshTime, FreshCost).Gives(Score);
        parts.Shop(HotItem).Called(TAB_Hot).Gives(Score);
        parts.Gifts(GiftList).For(UNIT_Points, Score);
    }
};
