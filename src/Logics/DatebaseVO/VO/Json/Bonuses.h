#pragma once

#include <QString>

// Records that stand in JSON cells.

// A bonus on an attribute.
struct TAddValue {
    qint32 AddType = 0;
    double AddValue = qQNaN();
    template <class V> void Fields(V& v) { v("addType", AddType)("addValue", AddValue); }
};

// A further bonus of a military rank, as a text.
struct TAddOther {
    qint32 Type = 0;
    QString Value;
    template <class V> void Fields(V& v) { v("type", Type)("value", Value); }
};
