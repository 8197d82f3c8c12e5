#pragma once

#include "Platform/Fields.h"

// The five elements of a hero: metal, wood, water, fire, earth.
struct TElement {
    quint32 Points = 0, Exp = 0;
    bool Active = false;
    template <class V> void Fields(V& v) { v("Points", Points)("Exp", Exp)("Active", Active); }
};
struct TWuXingHero {
    static constexpr int ELEMENTS = 5;
    quint32 HeroId = 0;
    quint32 Points = 0; // still to be given to an element
    QList<TElement> Elements;
    template <class V> void Fields(V& v) { v("HeroId", HeroId)("Points", Points)("Elements", Elements); }
};
struct TWuXingRequest {
    quint32 HeroId = 0, Element = 0; // from 1
    template <class V> void Fields(V& v) { v("HeroId", HeroId)("Element", Element); }
};
