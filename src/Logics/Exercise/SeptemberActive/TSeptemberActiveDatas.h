/*
 * Splits the September event into four activities, gathered in one TActiveDatas. Each has its own
 * test for something to collect and lays out its own parts, so a change to one leaves the others
 * alone.
 */
#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of September: gifts,
class TSeptemberActive1 : public TBaseActivity {
public:
    TBoxes GiftList, BoxList;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        parts.Gifts(GiftList).Called(TAB_Daily);
        parts.Gifts(BoxList).For(UNIT_Spent, TotalConsumeGold);
    }
};

// a tree with fruits,
class TSeptemberActive2 : public TBaseActivity {
public:
    // Holds one status for each fruit, kept apart from the gifts that Parts pairs with it.
    QList<qint32> FruitStatus;
    qint32 WaterCount = 0;

    // Water left over counts as well: with WaterCount 1 the answer is true even if no fruit is
    // ripe.
    bool CanCollect() override { return FruitStatus.contains(STATUS_CANGET) || WaterCount > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Called(TAB_Tree).Free(WaterCount).Costs(PlayPrice, PlayTenPrice);
        parts.Gifts(ConsumeGift).Called(TAB_Fruits).StatusIn(FruitStatus);
    }
};

// boxes for all players together and for the shared tasks,
class TSeptemberActive3 : public TBaseActivity {
public:
    TBoxes ServerBoxList;

    bool CanCollect() override;

    void Parts(TEventParts& parts) override {
        // Progress here is RankPoint, measured in the server's unit.
        parts.Gifts(ServerBoxList).For(UNIT_Server, RankPoint);
        parts.SharedTasks();
    }
};

// and a game.
class TSeptemberActive4 : public TBaseActivity {
public:
    qint32 FreeCount = 0;

    // Only free games count here; points that could buy something in the shop do not.
    bool CanCollect() override { return FreeCount > 0; }

    void Parts(TEventParts& parts) override {
        parts.Draw(Inventories).Free(FreeCount).Costs(PlayPrice, PlayTenPrice).Gives(ShopExchangePoint);
        parts.Shop(ShopExchangeItems).For(UNIT_Points, ShopExchangePoint);
    }
};

class TSeptemberActiveDatas
    : public TActiveDatas<TSeptemberActive1, TSeptemberActive2, TSeptemberActive3, TSeptemberActive4> {};
