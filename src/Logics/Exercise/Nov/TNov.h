#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A pet to feed and raise, with gifts for its level and for the gold recharged and spent.
class TNov : public TBaseActivity {
public:
    // What food is paid with.
    static constexpr qint32 TYPE_FREE = 0;
    static constexpr qint32 TYPE_COIN = 1;
    static constexpr qint32 TYPE_GOLD = 2;

    TBoxes GiftList;     // for the gold recharged
    qint32 NextTime = 0; // server time
    qint32 ClearTimePrice = 0;
    qint32 DailyTimes = 0, FreeTime = 0, LimitTime = 0;
    qint32 ToughCost = 0;
    qint32 PetLevel = 0, PetMin = 0, PetMax = 0;
    qint32 PetBuff = 0, PetNextBuff = 0; // at this level and at the next
    qint32 PetIsMaxLevel = 0;
    qint32 PetUpgradePrice = 0, PetFailValue = 0;
    TBoxes UpgradeGift; // for the pet's level
    TBoxes FoodList;
    TBoxes ConsumeBox; // for the gold spent
    TInventories ShowItems;

    void ChangeStatus() override;
    qint32 GetGiftIndex() const;        // the first one for the level not yet collected; their number: none is left
    qint32 GetConsumeGiftIndex() const; // the first one to collect; -1: none

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems)
            .Called(TAB_Pets)
            .Free(FreeTime)
            .Costs(ToughCost, PlayTenPrice)
            .Fills(PetMin, PetMax, PetLevel);
        parts.Gifts(UpgradeGift).For(UNIT_Level, PetLevel);
        parts.Shop(FoodList).Called(TAB_Food);
        parts.Gifts(GiftList).For(UNIT_Recharged, TotalRechargeGold);
        parts.Gifts(ConsumeBox).For(UNIT_Spent, TotalConsumeGold);
    }
};
