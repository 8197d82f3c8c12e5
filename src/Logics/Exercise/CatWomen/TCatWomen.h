/*
 * Offers a shop, a hero and gifts that go by different totals: BoxList and Hero by the gold spent,
 * RechargeGift by the gold recharged. CanCollect reads the status of the gifts, and Parts ties
 * each to its total for display.
 */
#pragma once

#include "Logics/Exercise/Boxes.h"

// A shop with a discount, and gifts.
class TCatWomen : public TBaseActivity {
public:
    Ref<TBaseBox> DailyGift = Create<TBaseBox>();
    TBoxes BoxList;
    Ref<TBaseBox> RechargeGift = Create<TBaseBox>();
    qint32 RechargeGold = 0, ServerRechargeGold = 0;
    qint32 CurDiscount = 0;
    Ref<TBaseBox> Hero = Create<TBaseBox>();
    TBoxes SaleItems;

    bool CanCollect() override {
        // CanGet and Any both take a missing box as nothing to collect, so no test is needed here.
        return Boxes::CanGet(DailyGift) || Boxes::CanGet(RechargeGift) || Boxes::Any(BoxList);
    }

    void Parts(TEventParts& parts) override {
        parts.Shop(SaleItems);
        parts.Gifts(DailyGift).Called(TAB_Daily);
        parts.Gifts(BoxList).For(UNIT_Spent, TotalConsumeGold);
        parts.Gifts(RechargeGift).For(UNIT_Recharged, RechargeGold);
        parts.Heroes(Hero).For(UNIT_Spent, TotalConsumeGold);
    }
};
