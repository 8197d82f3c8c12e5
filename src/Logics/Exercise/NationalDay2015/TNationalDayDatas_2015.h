#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// National Day of 2015: funds for those who come every day,
class TNationalDay1_2015 : public TBaseActivity {
public:
    static constexpr qint32 TYPE_CONSUME = 0;
    static constexpr qint32 TYPE_RECHARGE = 1;

    qint32 LoginDay = 0, NeedDay = 0;
    qint32 FreeCount = 0;
    Ref<TBaseBox> DailyGift;
    TInventories ShowItem;
    TBoxes Funds;
    qint32 FundStatus = 0;
    qint32 ReturnType = 0; // TYPE_CONSUME, TYPE_RECHARGE

    void Parts(TEventParts& parts) override {
        parts.Gifts(DailyGift).Called(TAB_Daily);
        parts.Shop(Funds).Called(TAB_Fund);
    }
};

// dice on a board with a boss,
class TNationalDay2_2015 : public TBaseActivity {
public:
    // Kinds of a cell.
    static constexpr qint32 TYPE_ITEM = 1;
    static constexpr qint32 TYPE_HURT = 2;
    static constexpr qint32 TYPE_DOUBLE = 3;
    static constexpr qint32 TYPE_HOME = 4;

    qint32 Count = 0, Price = 0, DicePrice = 0;
    qint32 BossHp = 0, BossMaxHp = 0;
    QList<qint32> UpgradePrice;
    qint32 UpgradeStatus = 0;
    Ref<TBaseBox> Gift;
    QList<Ref<TLotteryNews>> NewsList;
    TBoxes ItemList;                       // the cells
    qint32 StepIndex = 0, TargetIndex = 0; // where the player is, and where the last throw led
    qint32 Step = 0;
    qint32 DoubleStatus = 0, NextDoubleStatus = 0; // not 0: all counts twice

    QString GameFlowText() const; // what the last throw has brought

    void Parts(TEventParts& parts) override {
        parts.Draw(ItemList).Called(TAB_Dice).Free(Count).Costs(DicePrice, PlayTenPrice).Falls(BossHp, BossMaxHp, Step);
        parts.Gifts(Gift).For(UNIT_Times, Step);
        parts.News(NewsList);
    }

private:
    QString TextOfCell(const TBaseBox& cell) const;
};

// and a draw of sweets with a hero and goods, which cost less the more the player has recharged.
class TNationalDay3_2015 : public TBaseActivity {
public:
    qint32 Score = 0, Count = 0;
    quint32 Price = 0, TenPrice = 0;
    qint32 PoolValue = 0, PoolMax = 0;
    TBoxes SweetList;
    Ref<TBaseBox> Gift, Hero;
    TBoxes ItemList;
    QList<qint32> HeroGold, HeroScore; // from how much on, and how much less
    QList<qint32> ItemGold, ItemScore;
    QList<qint32> StatusList, IndexList, AmountList; // of the last draw

    // A level is an index into those lists, -1 for none.
    qint32 GetCurHeroLevel() const;
    qint32 GetCurHeroPrice() const;
    qint32 GetCurGiftLevelByIndex() const; // of all goods
    qint32 GetCurItemPriceByIndex(qint32 index) const;

    void Parts(TEventParts& parts) override {
        parts.Draw(SweetList).Free(Count).Costs(Price, TenPrice).Gives(Score);
        parts.Shop(ItemList).For(UNIT_Points, Score).PricedBy([this](qint32 item) {
            return GetCurItemPriceByIndex(item);
        });
        parts.Heroes(Hero).For(UNIT_Points, Score).PricedBy([this](qint32) { return GetCurHeroPrice(); });
    }
    void Values(FieldVisitor& v) override {
        v("HeroGold", HeroGold)("HeroScore", HeroScore)("ItemGold", ItemGold)("ItemScore", ItemScore);
    }

protected:
    qint32 PriceAt(const Ref<TBaseBox>& box, const QList<qint32>& gold, const QList<qint32>& score) const;
};

class TNationalDayDatas_2015 : public TActiveDatas<TNationalDay1_2015, TNationalDay2_2015, TNationalDay3_2015> {};
