/*
 * Offers turns from three separate counters, which share one limit for the day.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TFerrisWheel : public TBaseActivity {
public:
    // Turns.
    qint32 GoldCounts = 0, FreeCounts = 0, FreeOtherCounts = 0; // left
    qint32 TodayCounts = 0, MaxCounts = 0;                      // taken, of those a day allows
    qint32 GoldAddCounts = 0;
    qint32 RechargeGold = 0;
    TInventories GoldItems, FreeItems; // what they give
    QList<Ref<TLotteryNews>> NewsList;

    bool CanCollect() override {
        // The limit goes first: with 5 turns taken of 5 this is false even if FreeCounts is still
        // 2.
        return TodayCounts < MaxCounts && (GoldCounts > 0 || FreeCounts > 0 || FreeOtherCounts > 0);
    }

    void Parts(TEventParts& parts) override {
        parts.Draw(GoldItems)
            .Called(TAB_Wheel)
            .Free(GoldCounts)
            .Costs(PlayPrice, PlayTenPrice)
            .Until(TodayCounts, MaxCounts);
        parts.Draw(FreeItems).Called(TAB_Free).Free(FreeCounts).Until(TodayCounts, MaxCounts);
        // Shows the same items as the draw before it but uses up its own counter. A change to
        // FreeItems shows in both.
        parts.Draw(FreeItems).Called(TAB_Friends).Free(FreeOtherCounts).Until(TodayCounts, MaxCounts);
        parts.News(NewsList);
    }
};
