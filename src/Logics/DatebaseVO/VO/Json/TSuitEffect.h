#pragma once

#include <QStringList>

namespace Json {
// What a suit gives from so many worn pieces on. The first three lists run side by side.
struct TSuitEffect {
    quint32 SuitQuantity = 0;
    QList<quint32> Category; // BASEATTRIBUTENAME_*
    QStringList Value;
    QList<quint32> Percentage; // 1: the value is a fraction
    QStringList EffectDesc;    // further lines
};
} // namespace Json
