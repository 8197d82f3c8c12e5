/*
 * Converts between 16-bit units and one to three bytes each, without looking at neighbouring
 * units.
 */
#include "Foundation/Crypto/TUTF8.h"

QByteArray TUTF8::Encode(const QString& text) {
    QByteArray bytes;
    bytes.reserve(text.size());
    for (const QChar character : text) {
        const char16_t unit = character.unicode();
        if (unit < 0x80) {
            bytes += char(unit);
            continue;
        }
        // U+00E9 becomes C3 A9, U+20AC becomes E2 82 AC. The last byte is made alike for both
        // lengths.
        if (unit < 0x800) {
            bytes += char(0xC0 | unit >> 6);
        } else {
            bytes += char(0xE0 | unit >> 12);
            bytes += char(0x80 | (unit >> 6 & 0x3F));
        }
        bytes += char(0x80 | (unit & 0x3F));
    }
    return bytes;
}

QString TUTF8::Decode(const QByteArray& bytes) {
    // Zero past the end, so a sequence that is cut off still gives a character.
    const auto at = [&](qsizetype i) { return i < bytes.size() ? quint8(bytes[i]) : 0; };
    QString text;
    text.reserve(bytes.size());
    for (qsizetype i = 0; i < bytes.size();) {
        const int lead = at(i++);
        if (lead < 0x80) {
            text += QChar(lead);
        } else if (lead >= 0xC0 && lead < 0xE0) {
            text += QChar((lead & 0x1F) << 6 | (at(i) & 0x3F));
            i += 1;
        } else {
            // Also takes stray continuation bytes and leads from 0xF0 as the start of three bytes.
            text += QChar((lead & 0x0F) << 12 | (at(i) & 0x3F) << 6 | (at(i + 1) & 0x3F));
            i += 2;
        }
    }
    return text;
}
