/*
 * Joins four activities into one event: a draw, an exchange shop, gifts for gold spent and a
 * ranking. Each describes itself to TEventParts, mostly from fields it inherits.
 */
#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// Valentine's Day. Of its parts only the first one calls for the player.
class TValentineDay1 : public TBaseActivity {
public:
    qint32 Status = 0, CurStatus = 0;
    qint32 FreeCount = 0;

    // One reward at STATUS_CANGET or one free draw is enough.
    bool CanCollect() override { return Status == STATUS_CANGET || CurStatus == STATUS_CANGET || FreeCount > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(FreeCount).Costs(PlayPrice, PlayTenPrice).Gives(ShopExchangePoint);
        // The shop is measured by ShopExchangePoint, which the draw above shows as its gain.
        parts.Shop(ShopExchangeItems).For(UNIT_Points, ShopExchangePoint);
        // Status and CurStatus are separate rewards, each with a tab of its own.
        parts.Reward(Status).Called(TAB_Daily);
        parts.Reward(CurStatus).Called(TAB_Welcome);
    }
};

class TValentineDay2 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Shop(ShopExchangeItems); }
};
class TValentineDay3 : public TBaseActivity {
public:
    void Parts(TEventParts& parts) override { parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold); }
};
class TValentineDay4 : public TBaseActivity {
public:
    // Hands over the whole activity instead of a list and a rank.
    void Parts(TEventParts& parts) override { parts.Ranking(*this); }
};

class TValentineDayDatas : public TActiveDatas<TValentineDay1, TValentineDay2, TValentineDay3, TValentineDay4> {};
