#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Players buy shares in a prize; one of them gets it.
class TCloudBuy : public TBaseActivity {
public:
    // GameStatus.
    static constexpr qint32 GAME_STATUS_1 = 1;
    static constexpr qint32 GAME_STATUS_2 = 2;
    static constexpr qint32 GAME_STATUS_3 = 3;

    qint32 RemainCount = 0, BoughtCount = 0, MyCount = 0; // shares
    qint32 Price = 0;                                     // of one
    qint32 NextTime = 0;                                  // server time of the next prize
    qint32 GameStatus = 0;
    qint32 BuySuccess = 0;
    QString LuckyGuy = u""_s;
    qint32 ItemCost = 0;
    TInventories Items;
    TBoxes LastItems; // of the last prize
    QStringList NewsList;

    bool CanCollect() override { return false; } // its button never glows
    void Parts(TEventParts& parts) override {
        parts.Draw(Items).In(UNIT_Times).Costs(Price, PlayTenPrice).Falls(RemainCount, ItemCost).Gives(MyCount);
        parts.Gifts(LastItems).For(UNIT_Times, MyCount);
        parts.News(LogList);
    }
};
