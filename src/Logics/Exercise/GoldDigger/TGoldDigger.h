#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A way of boxes, and a pool of gold.
class TGoldDigger : public TBaseActivity {
public:
    qint32 ReturnType = 0;
    qint32 CurIndex = 0; // where the player stands
    qint32 PoolGold = 0;
    TBoxes BoxList;
    Ref<TBaseBox> Gift;
    QList<Ref<TLotteryNews>> NewsList;
};
