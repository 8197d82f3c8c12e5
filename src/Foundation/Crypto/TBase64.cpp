/*
 * Turns bytes into Base64 and back, three bytes against four characters at a time through a 24-bit
 * group. Text goes through TUTF8 first on the way in and last on the way out.
 */
#include "Foundation/Crypto/TBase64.h"

#include "Foundation/Crypto/TUTF8.h"

namespace {
constexpr QStringView Alphabet = u"ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
}

QString TBase64::Encode(const QByteArray& bytes) {
    QString base64;
    base64.reserve((bytes.size() + 2) / 3 * 4);
    for (qsizetype i = 0; i < bytes.size(); i += 3) {
        const qsizetype left = bytes.size() - i;
        const auto at = [&](qsizetype offset) { return offset < left ? quint8(bytes[i + offset]) : 0; };
        // Bytes past the end count as 0, so a lone 0x4D makes the group 0x4D0000: indexes 19 and
        // 16, then padding, "TQ==".
        const quint32 group = at(0) << 16 | at(1) << 8 | at(2);
        base64 += Alphabet[group >> 18];
        base64 += Alphabet[group >> 12 & 63];
        base64 += left > 1 ? Alphabet[group >> 6 & 63] : u'=';
        base64 += left > 2 ? Alphabet[group & 63] : u'=';
    }
    return base64;
}

QString TBase64::Encode(const QString& text) { return Encode(TUTF8::Encode(text)); }

QString TBase64::encodeByteArray(ByteBuffer& bytes) {
    bytes.SetPosition(bytes.Length());
    return Encode(bytes.Bytes());
}

QByteArray TBase64::Decode(const QString& base64) {
    QByteArray bytes;
    bytes.reserve((base64.size() + 3) / 4 * 3);
    for (qsizetype i = 0; i < base64.size(); i += 4) {
        const QStringView four = QStringView(base64).mid(i, 4);
        quint32 group = 0;
        for (qsizetype k = 0; k < 4; ++k) {
            // Foreign characters, '=' among them, are not found and give -1, which becomes 0.
            const qsizetype index = k < four.size() ? Alphabet.indexOf(four[k]) : 0;
            group = group << 6 | quint32(std::max<qsizetype>(index, 0));
        }
        // The size is tested first, so four[2] and four[3] exist when they are read. Padding alone
        // shortens the result: "TQ==" gives one byte, "TQ" three, 4D 00 00.
        const int count = four.size() < 4 ? 3 : four[2] == u'=' ? 1 : four[3] == u'=' ? 2 : 3;
        for (int k = 0; k < count; ++k) bytes += char(group >> (16 - 8 * k));
    }
    return bytes;
}

QString TBase64::DecodeText(const QString& base64) { return TUTF8::Decode(Decode(base64)); }
