#pragma once

#include "Platform/Value.h"

// What an artifact gives from a level on: `[[1,{"typeEffect":"3_120_0_0"}],…]`, one entry of each list for each level.
struct TJieXiObject {
    TJieXiObject() = default;
    explicit TJieXiObject(const QList<Value>& levels);

    QList<quint32> LevelVector;
    QList<quint32> Value0Vector, Value1Vector, Value2Vector, Value3Vector; // category, value, percentage, its type
};
