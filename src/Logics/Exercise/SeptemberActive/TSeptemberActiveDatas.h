#pragma once

#include "Logics/Exercise/TBaseActiveDatas.h"

// The event of September: gifts,
class TSeptemberActive1 : public TBaseActivity {
public:
    TBoxes GiftList, BoxList;

    bool CanCollect() override;
};

// a tree with fruits,
class TSeptemberActive2 : public TBaseActivity {
public:
    QList<qint32> FruitStatus;
    qint32 WaterCount = 0;

    bool CanCollect() override { return FruitStatus.contains(STATUS_CANGET) || WaterCount > 0; }
};

// boxes for all players together and for the shared tasks,
class TSeptemberActive3 : public TBaseActivity {
public:
    TBoxes ServerBoxList;

    bool CanCollect() override;
};

// and a game.
class TSeptemberActive4 : public TBaseActivity {
public:
    qint32 FreeCount = 0;

    bool CanCollect() override { return FreeCount > 0; }
};

class TSeptemberActiveDatas
    : public TActiveDatas<TSeptemberActive1, TSeptemberActive2, TSeptemberActive3, TSeptemberActive4> {};
