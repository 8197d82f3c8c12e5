#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The moon festival: a tree to water,
class TMoonFestival1 : public TBaseActivity {
public:
    qint32 TreeLevel = 0;
    qint32 NextTime = 0; // when the fruits are ripe; server time
    qint32 WaterCount = 0, WaterPrice = 0;
    qint32 WaterReduceTime = 0; // how much sooner they are after a watering
    qint32 CurGold = 0, MaxGold = 0;
    TInventories ShowItems, FruitList;
    QList<qint32> FruitStatus;
    TBoxes GiftList;

    void ChangeStatus() override;

    void Parts(TEventParts& parts) override {
        parts.Draw(FruitList)
            .Called(TAB_Tree)
            .Free(WaterCount)
            .Costs(WaterPrice, PlayTenPrice)
            .Fills(CurGold, MaxGold, TreeLevel)
            .Hastens(NextTime, WaterReduceTime);
        parts.Gifts(ConsumeGift).Called(TAB_Fruits).StatusIn(FruitStatus).Ripe(NextTime);
        parts.Gifts(GiftList).For(UNIT_Level, TreeLevel);
    }
    void Values(FieldVisitor& v) override { v("WaterReduceTime", WaterReduceTime); }
};

// and a draw of sweets.
class TMoonFestival2 : public TBaseActivity {
public:
    qint32 Score = 0, Count = 0, TenPrice = 0;
    TBoxes SweetList;
    QList<qint32> StatusList, IndexList, AmountList; // of the last draw
    TInventories ShowItems;
    Ref<TBaseBox> Pet;

    void Parts(TEventParts& parts) override {
        parts.Draw(SweetList).Free(Count).Costs(PlayPrice, TenPrice).Gives(Score);
        parts.Heroes(Pet).Called(TAB_Pets).For(UNIT_Points, Score);
    }
};

class TMoonFestivalDatas : public TActiveDatas<TMoonFestival1, TMoonFestival2> {};
