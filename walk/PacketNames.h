#pragma once

#include "Platform/Text.h"

#include <QFile>
#include <QHash>
#include <QRegularExpression>

// A constant of CONST_NETWORK.h, as its source has it.
struct TPacketConstant {
    QString Base; // what it is counted from
    quint32 Value = 0;
};

inline QHash<QString, TPacketConstant> ReadPacketConstants() {
    QFile header(u"src/Resources/Constants/CONST_NETWORK.h"_s);
    if (!header.open(QFile::ReadOnly)) return {};
    const QString text = QString::fromUtf8(header.readAll());
    QHash<QString, TPacketConstant> constants;
    static const QRegularExpression declaration(u"constexpr quint32 (\\w+) = ?\\s*([^;]+);"_s);
    for (const QRegularExpressionMatch& found : declaration.globalMatch(text)) {
        const QStringList terms = found.captured(2).split(u" + "_s);
        TPacketConstant constant{terms[0]};
        for (const QString& term : terms)
            constant.Value += constants.contains(term) ? constants[term].Value : term.toUInt(nullptr, 0);
        constants.insert(found.captured(1), constant);
    }
    return constants;
}
