#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// An offer that gets cheaper with every group of players who sign up for it.
class TGroupBuying : public TBaseActivity {
public:
    static constexpr qint32 MAX_BOX = 4;
    // SaleType.
    static constexpr qint32 TYPE_ITEM = 1;
    static constexpr qint32 TYPE_BOX = 2;
    static constexpr qint32 TYPE_HERO = 3;
    // IsReported, IsBuy.
    static constexpr qint32 NO_REPORTED = 0;
    static constexpr qint32 IS_REPORTED = 1;
    static constexpr qint32 NO_BUY = 0;
    static constexpr qint32 IS_BOUGHT = 1;

    qint32 NextTime = 0; // server time of the next offer
    TDescription ActiveDesc2;
    qint32 SaleType = 0;
    quint32 HeroID = 0; // on offer
    qint32 IsReported = NO_REPORTED;
    qint32 CurPeople = 0, MaxPeople = 0; // signed up, of how many
    qint32 ReportLimitGold = 0;
    qint32 MinPeople = 0; // of a group
    qint32 DropGold = 0;  // off for each full group
    qint32 OrigPrice = 0, MinPrice = 0;
    qint32 IsBuy = NO_BUY;
    qint32 BuyPeople = 0;
    qint32 BuyEndTime = 0; // server time
    QList<qint32> ColorIdx;

    qint32 CurPrice() const;
    qint32 GetNextLevelNeedPeople() const; // until the group is full

    void Parts(TEventParts& parts) override {
        parts.Shop(ShopExchangeItems).Called(TAB_Offer).Fills(CurPeople, MaxPeople).PricedBy([this](qint32) {
            return CurPrice();
        });
    }
    void Values(FieldVisitor& v) override {
        v("OrigPrice", OrigPrice)("MinPrice", MinPrice)("MinPeople", MinPeople)("DropGold", DropGold);
    }
};
