#pragma once

#include "Processors/Game/Lobby/Smithy/SmithyPackets.h"

struct TTalismanUpgradeRequest : TItemKey {
    quint32 Times = 1;
    template <class V> void Fields(V& v) {
        TItemKey::Fields(v);
        v("Times", Times);
    }
};
struct TTalismanTransitionRequest : TItemKey {
    quint32 IDTemplate = 0; // what it becomes
    template <class V> void Fields(V& v) {
        TItemKey::Fields(v);
        v("IDTemplate", IDTemplate);
    }
};
