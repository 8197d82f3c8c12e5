#pragma once

#include "Logics/Exercise/MayActive/TMayActiveDatas.h"

// The event of November: a game that is paid with the event's own items,
class TNovActive1 : public TBaseActivity {
public:
    qint32 MyScore = 0, TotalCount = 0;
    quint32 ItemIDA = 0, ItemIDB = 0;
    qint32 CostNum = 0, ItemPrice = 0; // items for a game, and what one costs
    qint32 TenNum = 0;
    QList<qint32> Result; // of the last game
    qint32 ResultScore = 0;
    Ref<TBaseBox> ServerList; // for all players; to be taken Count times more
    TInventories ShowItems;

    void ChangeStatus() override;
    bool CanCollect() override;
    qint32 TaskStatus() const; // has one of the shared tasks got anywhere?

    void Parts(TEventParts& parts) override {
        parts.Draw(ShowItems).Free(PlayFree).Costs(ItemPrice, PlayTenPrice).Gives(MyScore, ShopExchangePoint);
        parts.Gifts(ShopRewardItems).For(UNIT_Points, ShopExchangePoint);
        parts.Gifts(ServerList).Counted().Called(TAB_Daily);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, MyScore);
        parts.SharedTasks();
    }
};

// and the draw of sweets that players liked in May.
class TNovActive2 : public TMayActive4 {};

class TNovActiveDatas : public TActiveDatas<TNovActive1, TNovActive2> {};
