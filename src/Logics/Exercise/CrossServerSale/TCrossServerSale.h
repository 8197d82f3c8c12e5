/*
 * A sale with a fixed number of places, shown as a single shop.
 */
#pragma once

#include "Logics/Exercise/TBaseActivity.h"

class TCrossServerSale : public TBaseActivity {
public:
    static constexpr quint32 BOX_COUNT = 3;

    // Has its three places from the start, so they can be filled by index.
    TBoxes BoxVect = TBoxes(BOX_COUNT); // on sale

    void Parts(TEventParts& parts) override { parts.Shop(BoxVect); }
};
