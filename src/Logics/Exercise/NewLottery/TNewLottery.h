#pragma once

#include "Logics/Exercise/TBaseActivity.h"
#include "Logics/Lottery/TExchangeItem.h"
#include "Platform/Value.h"

#include <QtNumeric>

// Three rings of prizes on each of two tabs, one free and one for gold, with a bar of rounds.
class TNewLottery : public TBaseActivity {
public:
    static constexpr qint32 TAB_FREE = 0;
    static constexpr qint32 TAB_GOLD = 1;

    qint32 PoolGold = 0;
    qint32 NextTime = 0;     // server time
    double CDTime = qQNaN(); // unknown
    qint32 Score = 0;
    qint32 FreeExp = 0, GoldExp = 0; // how far the bar is
    QList<qint32> FreeBar, GoldBar;  // what each round needs
    Ref<TBaseBox> FreeOut, FreeMiddle, FreeInside, FreeBox;
    Ref<TBaseBox> GoldOut, GoldMiddle, GoldInside, GoldBox;
    QList<Value> LuckyList; // in the window's own form
    QList<quint32> HeroList;
    QList<Ref<TLotteryNews>> NewsList;
    QList<qint32> GetIndexList; // the prizes won, one entry for each time
    QList<Ref<TExchangeItem>> ExchangeItems;

    qint32 GetCurRound(qint32 tab) const; // from 1; 0: not yet in the first
    qint32 GetCountByIndex(qint32 index) const { return qint32(GetIndexList.count(index)); }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(PlayFree).Costs(PlayPrice, PlayTenPrice).Gives(GoldExp, Score);
        parts.Gifts(FreeBox, GoldBox).For(UNIT_Times, GoldExp);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, Score);
        parts.News(NewsList);
    }
};
