#pragma once

#include <QtGlobal>

// Numbers that stand for looks: the pixels of a picture, the shapes of a drawing. As long as the number is the same, so
// is the look, and no number is given twice.
inline quint64 NextLook() {
    static quint64 last = 0;
    return ++last;
}

// The number of a look that depends on several things. Looks are consecutive, and so is much of what they are mixed
// with: without the first step one look's number would be its neighbour's.
inline quint64 MixLooks(quint64 look, quint64 other) {
    for (const quint64 mixed : {quint64(0), other}) {
        look = (look ^ mixed) * 0x9E3779B97F4A7C15;
        look ^= look >> 32;
    }
    return look;
}
template <class... T> quint64 MixLooks(quint64 look, quint64 other, T... others) {
    return MixLooks(MixLooks(look, other), quint64(others)...);
}
