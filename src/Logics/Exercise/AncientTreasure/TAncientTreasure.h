/*
 * A sign track with something to collect while SignStatus is STATUS_CANGET.
 */
#pragma once

#include "Logics/Exercise/TSignTrack.h"

class TAncientTreasure : public TSignTrack {
public:
    qint32 SurpriseStatus = 0;

    bool CanCollect() override { return SignStatus == STATUS_CANGET; }
};
