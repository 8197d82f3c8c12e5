/*
 * Requests that name a talisman by its inventory key and add one value after it.
 */
#pragma once

#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"

struct TTalismanUpgradeRequest : TInventoryKey {
    // Perform leaves this at 1, so each click asks for one upgrade.
    quint32 Times = 1;
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("Times", Times);
    }
};
struct TTalismanTransitionRequest : TInventoryKey {
    quint32 IDTemplate = 0; // what it becomes
    template <class V> void Fields(V& v) {
        TInventoryKey::Fields(v);
        v("IDTemplate", IDTemplate);
    }
};
