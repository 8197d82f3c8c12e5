#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// Items are melted down for others.
class TSmelt : public TBaseActivity {
public:
    qint32 SmeltSum = 0;
    TBoxes ShowList;
    TInventories SmeltList; // chosen by the player
};
