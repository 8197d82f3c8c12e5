/*
 * Holds two sets of gifts with separate counters: DailyItems go by ConsumeGold, the inherited
 * ConsumeGift by TotalConsumeGold.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

struct TMarchConsumeBox {
    TBoxes Boxes;
};

// Gifts for the gold spent in a day, and in all.
class TMarchConsume : public TBaseActivity {
public:
    qint32 ConsumeGold = 0; // today
    TBoxes DailyItems;
    // ChangeStatus fills this from ConsumeGift and CanCollect reads it, so ChangeStatus has to
    // come first.
    QList<TMarchConsumeBox> TotalBox;
    QList<qint32> NeedGold, Price;
    QList<Ref<TLotteryNews>> ConsumeLog;

    void ChangeStatus() override;
    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(DailyItems).For(UNIT_Spent, ConsumeGold).EachDay().Called(TAB_Daily);
        parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold);
        parts.News(ConsumeLog);
    }
};
