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

struct TSevenHeroStarAddValue {
    quint32 AddType = 0, AddValue = 0;
    template <class V> void Fields(V& v) { v("addType", AddType)("addValue", AddValue); }
};

// A bonus of a star in the chart.
struct TStarPointAddType {
    quint32 Type = 0;   // an attribute; from 100 on the value is a rate
    quint32 Target = 0; // who gets it, from 1
    double Value = qQNaN();
    template <class V> void Fields(V& v) { v("type", Type)("target", Target)("value", Value); }
};
