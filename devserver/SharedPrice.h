#pragma once

#include "devserver/World.h"

// What several players have together costs more each time. Who agrees while another one pays was asked for less: he is
// refused once, and sees the new price.
class TSharedPrice { // as one of them knows it
public:
    void Rise() { FRisen = Now(); } // another one has paid
    void Agree() {
        constexpr quint32 longest = 3; // seconds that the news and his request are on their way
        if (Now() < std::exchange(FRisen, 0) + longest) throw Refusal{Refusal::PriceHasRisen};
    }

private:
    quint32 FRisen = 0;
};
