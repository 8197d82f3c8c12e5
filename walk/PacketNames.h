#pragma once

#include "Platform/Text.h"

#include <QDirIterator>
#include <QFile>
#include <QHash>
#include <QRegularExpression>

// The number of a packet, as its source has it.
struct TPacketConstant {
    QString Base; // what it is counted from
    quint32 Value = 0;
};

// Those of CONST_NETWORK.h, and what features have in headers of their own.
inline QHash<QString, TPacketConstant> ReadPacketConstants() {
    QHash<QString, TPacketConstant> constants;
    const auto read = [&](const QString& path, const QString& names) {
        QFile header(path);
        if (!header.open(QFile::ReadOnly)) return;
        const QString text = QString::fromUtf8(header.readAll()).remove(u"CONST_NETWORK::"_s);
        const QRegularExpression declaration(u"constexpr quint32 (%1) = ?\\s*([^;]+);"_s.arg(names));
        for (const QRegularExpressionMatch& found : declaration.globalMatch(text)) {
            const QStringList terms = found.captured(2).split(u" + "_s);
            TPacketConstant constant{terms[0]};
            for (const QString& term : terms)
                constant.Value += constants.contains(term) ? constants[term].Value : term.toUInt(nullptr, 0);
            constants.insert(found.captured(1), constant);
        }
    };
    read(u"src/Resources/Constants/CONST_NETWORK.h"_s, u"\\w+"_s);
    for (QDirIterator each(u"src"_s, {u"*Packets.h"_s}, QDir::Files, QDirIterator::Subdirectories); each.hasNext();)
        read(each.next(), u"(?:PACKETID|MODELARID)_\\w+"_s);
    return constants;
}
