#pragma once

#include <QtGlobal>

// Numbers that stand for looks: the pixels of a picture, the shapes of a drawing. As long as the number is the same, so
// is the look, and no number is given twice.
inline quint64 NextLook() {
    static quint64 last = 0;
    return ++last;
}

// The number of a look that depends on several things.
inline quint64 MixLooks(quint64 look, quint64 other) {
    look = (look ^ other) * 0x9E3779B97F4A7C15;
    return look ^ look >> 32;
}
template <class... T> quint64 MixLooks(quint64 look, quint64 other, T... others) {
    return MixLooks(MixLooks(look, other), quint64(others)...);
}
