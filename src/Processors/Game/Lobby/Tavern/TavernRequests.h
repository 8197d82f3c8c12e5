/*
 * Plain data for recruiting heroes and for exchanging cards and souls in the tavern. Each struct
 * lists its fields to a visitor passed in as a template argument, so one method can serve
 * different visitors.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Platform/Fields.h"

struct TTavernRecruitPacket { // the hero as he comes
    quint32 Hero = 0, PotentialLv = 0, PotentialExp = 0, Level = 0;
    UInt64 Experience;
    template <class V> void Fields(V& v) {
        v("Hero", Hero)("PotentialLv", PotentialLv)("PotentialExp", PotentialExp)("Level", Level);
        v("Experience", Experience);
    }
};
struct TTavernCardRequest {
    quint32 Card = 0, Count = 0; // an Exchange_ExpCard row
    template <class V> void Fields(V& v) { v("Card", Card)("Count", Count); }
};
struct TTavernSoulRequest { // kinds of souls: 3 to 6
    quint32 From = 0, To = 0, Count = 0;
    template <class V> void Fields(V& v) { v("From", From)("To", To)("Count", Count); }
};
// Paid counts souls of the kind From, and Gained those of the kind To.
struct TTavernSoulPacket {
    quint32 From = 0, Paid = 0, To = 0, Gained = 0;
    template <class V> void Fields(V& v) { v("From", From)("Paid", Paid)("To", To)("Gained", Gained); }
};
