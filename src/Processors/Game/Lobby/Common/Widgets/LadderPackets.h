#pragma once

#include "Platform/Fields.h"

// So many of an offer of a shop for points.
struct TPointMallBuy {
    quint32 Count = 0, Offer = 0;
    template <class V> void Fields(V& v) { v("Count", Count)("Offer", Offer); }
};
