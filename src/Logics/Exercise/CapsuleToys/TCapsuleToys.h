#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A machine of capsules, and a game of socks to cut.
class TCapsuleToys : public TBaseActivity {
public:
    static constexpr qint32 TYPE_NULL = 5;
    static constexpr qint32 TYPE_BADGE = 4;
    static constexpr qint32 TYPE_SOCK_NULL = 2;
    // IsEnd.
    static constexpr qint32 TYPE_IS_CONTINUE = 0;
    static constexpr qint32 TYPE_IS_WIN = 1;
    static constexpr qint32 TYPE_IS_LOSE = 2;

    qint32 FreshTime = 0, FreshCost = 0;
    qint32 FreeCount = 0, PlayPrice = 0, AutoPlayPrice = 0;
    QList<qint32> EggList;
    TInventories AllItems, ShowItems;
    TBoxes SaleItems, BarList;
    qint32 BadgeCost = 0, BadgeCount = 0;
    QList<qint32> IndexList, AmountList;

    qint32 IsEnd = TYPE_IS_CONTINUE; // of the socks
    QList<qint32> SockList;
    qint32 CurSock = 0, ShearIndex = 0, LastShear = 0, Amount = 0;
    void ResetGame();

    void ChangeStatus() override;
    bool CanCollect() override;
    qint32 CurBoxIndex() const; // the gift to show: one to collect, else the next, else the last; -1: there is none

    void Parts(TEventParts& parts) override {
        parts.Draw(AllItems).Free(FreeCount).Costs(PlayPrice, AutoPlayPrice).Gives(BadgeCount);
        parts.Gifts(ConsumeGift).For(UNIT_Spent, TotalConsumeGold);
        parts.Shop(SaleItems).For(UNIT_Points, BadgeCount);
    }
};
