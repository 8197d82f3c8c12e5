/*
 * Lays out the counter request, a counted list of keys, and the reply, a counted list of key and
 * value pairs.
 */
#pragma once

#include "Platform/Fields.h"

struct TCounterRequest {
    QList<quint32> Keys;
    template <class V> void Fields(V& v) { v("Keys", As<Counted<qint16>>(Keys)); }
};

struct TCounterValue {
    quint32 Key = 0, Value = 0;
    template <class V> void Fields(V& v) { v("Key", Key)("Value", Value); }
};
struct TCounterReply {
    QList<TCounterValue> Counters;
    template <class V> void Fields(V& v) { v("Counters", As<Counted<quint16>>(Counters)); }
};
