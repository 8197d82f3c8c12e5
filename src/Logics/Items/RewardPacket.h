#pragma once

#include "Platform/Fields.h"

// One reward as the server sends it. A list of them has an i16 count.
struct TRewardPacket {
    qint16 Type = 0;
    quint32 ID = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("ID", ID)("Count", Count); }
};
