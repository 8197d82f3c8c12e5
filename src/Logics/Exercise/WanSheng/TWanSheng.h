#pragma once

#include "Logics/Exercise/WanSheng/TBossHunt.h"

class TWanSheng : public TBossHunt {
public:
    TBoxes GiftList;
};
