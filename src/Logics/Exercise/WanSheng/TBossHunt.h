/*
 * Holds the state and the parts that TWanSheng and TWanSheng2 share. Both call this Parts first
 * and then add their own, and each decides for itself in CanCollect.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Bosses, eggs and sweets.
class TBossHunt : public TBaseActivity {
public:
    qint32 LimitTimes = 0;
    qint32 EggPrice = 0, TenPrice = 0; // of one egg, and of ten
    qint32 CurBoss = 0, MaxHP = 0, CurHP = 0;
    qint32 NextBoss = 0, NextHP = 0;
    qint32 Score = 0, ScorePrice = 0;
    qint32 GoldCost = 0, CoinCost = 0;
    TBoxes RechargeBox;
    Ref<TBaseBox> ConsumeBox;
    TBoxes SweetList, BossList;
    TInventories ShowItems;
    QList<Ref<TLotteryNews>> LuckyList;
    QList<qint32> StatusList, IndexList, AmountList;
    QList<qint32> CurBossList, HpList, MaxHpList;

    void Parts(TEventParts& parts) override {
        // The draw shows the boss's health as CurHP of MaxHP and names two gains, Score and
        // ShopExchangePoint.
        parts.Draw(ShowItems)
            .Called(TAB_Boss)
            .Free(LimitTimes)
            .Costs(EggPrice, TenPrice)
            .Falls(CurHP, MaxHP)
            .Gives(Score, ShopExchangePoint);
        // Gold recharged and gold spent are separate totals, so these two gifts advance
        // independently.
        parts.Gifts(RechargeBox).For(UNIT_Recharged, TotalRechargeGold);
        parts.Gifts(ConsumeBox).For(UNIT_Spent, TotalConsumeGold);
        // The shop goes by Score; TWanSheng2 measures its Hero by ShopExchangePoint instead.
        parts.Shop(ShopExchangeItems).For(UNIT_Points, Score);
        parts.News(LuckyList);
    }
};
