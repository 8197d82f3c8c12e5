#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of April: a tree to water, whose levels open boxes,
class TAprilActive1 : public TBaseActivity {
public:
    qint32 ScoreA = 0, ScorePrice = 0;
    qint32 TreeLevel = 0;
    qint32 CurTree = 0, MaxTree = 0; // its growth on this level
    qint32 CurLevelMin = 0, CurLevelMax = 0;
    qint32 NextLevel = 0, NextLevelMin = 0, NextLevelMax = 0;
    qint32 IsLevelUp = 0;
    qint32 ConsumeScore = 0, ConsumeCount = 0;
    qint32 Price = 0, AutoPrice = 0;
    Ref<TBaseBox> Gift; // to be taken Count times more
    TBoxes DailyGift;   // likewise
    TBoxes BoxList;     // the first one from level 2 on
    TInventories ShowItems, EquipList;
    QList<quint32> TitleList;
    QList<qint32> WaterList, RateList, AmountList, IndexList, StatusList;
    QList<qint32> Param1List, Param2List, Param3List;

    void ChangeStatus() override;
    bool CanCollect() override;
    bool IsBtnShine() const; // is there something for the tree itself?

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems).Called(TAB_Tree).Free(ScoreA).Costs(Price, AutoPrice).Fills(CurTree, MaxTree, TreeLevel);
        parts.Gifts(BoxList).For(UNIT_Level, TreeLevel);
        parts.Gifts(Gift).Counted().Called(TAB_Offer);
        parts.Gifts(DailyGift).Counted().Called(TAB_Daily);
        parts.SharedTasks();
    }
};

// and a shop, with a hero for the score.
class TAprilActive2 : public TBaseActivity {
public:
    qint32 MyScore = 0;
    qint32 FreshTime = 0; // when the goods change; server time
    qint32 FreshCost = 0;
    TBoxes AllItems;  // every kind of goods; Level 1: an expensive one
    TBoxes SaleItems; // the goods of today; the Type of each counts its kind from 1
    QList<qint32> SeedList;
    TBoxes ToolList, BoxList, ExchangeItems;
    Ref<TBaseBox> Hero;
    QList<Ref<TLotteryNews>> AllLogs;

    void ChangeStatus() override;
    bool HaveExpensive() const;

    void Parts(TEventParts& parts) override {
        parts.Shop(SaleItems).NewGoods(FreshTime, FreshCost).Gives(MyScore);
        parts.Shop(ExchangeItems).For(UNIT_Points, MyScore);
        parts.Heroes(Hero).For(UNIT_Points, MyScore);
        parts.News(AllLogs);
    }
};

class TAprilActiveDatas : public TActiveDatas<TAprilActive1, TAprilActive2> {};
