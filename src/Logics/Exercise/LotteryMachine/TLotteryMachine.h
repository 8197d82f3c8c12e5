/*
 * Describes a draw with free tries, a price in gold and a list of news, and holds the state behind
 * them.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TLotteryMachine : public TBaseActivity {
public:
    qint32 GiftStatus = 0;
    qint32 NeedGold = 0, LotteryCount = 0;
    TInventories Items; // its prizes
    QList<qint32> RateList;
    QList<Ref<TLotteryNews>> NewsList;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        // The price for ten is inherited.
        parts.Draw(Items).Free(LotteryCount).Costs(NeedGold, PlayTenPrice);
        parts.News(NewsList);
    }
};
