#pragma once

#include "Logics/Exercise/TDessertHouseTask.h"
#include "Platform/Value.h"

// Desserts are made of ingredients, and the whole server bakes a cake.
class TDessertHouse : public TBaseActivity {
public:
    QList<Value> LuckyList, LastLuckyList; // in the window's own form
    TInventories LuckyBox;
    Ref<TBaseBox> FoodBox;
    TInventories MyFood; // the ingredients that the player has
    TBoxes MakeFoods;    // each with the amount of every ingredient in its ExchangeVect
    QList<qint32> FoodPrice;
    qint32 TastyValue = 0;
    QList<Ref<TDessertHouseTask>> TaskList;
    qint32 CakeLevel = 0, CakeExp = 0, CakeNextExp = 0;
    Ref<TBaseBox> ServerBox; // opens when the server's BuyCount has reached its Count
    TBoxes ExchangeItems;

    void ChangeStatus() override;
    bool CanCollect() override; // also for the tasks that events share
    bool CheckTabStatus(qint32 tab) const;

    Ptr<TBaseBox> GetItemByIdentify(qint32 id) const; // of the exchange shop
    qint32 GetMaxMakeCount(qint32 food) const;        // for how many the ingredients suffice

    void Parts(TEventParts& parts) override {
        parts.Gifts(MakeFoods)
            .Called(TAB_Kitchen)
            .MadeOf(MyFood, [this](qint32 food) { return GetMaxMakeCount(food); })
            .Gives(TastyValue, CakeExp);
        parts.Shop(FoodBox).Called(TAB_Ingredients);
        parts.Gifts(ServerBox).Called(TAB_Cake).For(UNIT_Server, CakeExp);
        parts.Shop(ExchangeItems).For(UNIT_Points, TastyValue);
        parts.SharedTasks();
    }
};
