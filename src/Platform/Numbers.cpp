/*
 * Turns doubles into wrapped 32-bit integers and into text, and text back into doubles. ToInt goes
 * through ToUInt, so both cut and wrap alike, and ToFixed leaves infinities and not-a-number to
 * ToText. FromText judges a whole text, while LeadingWhole and LeadingNumber read from the front
 * and stop at the first character that doesn't fit.
 */
#include "Platform/Numbers.h"

#include <QLocale>

#include <cmath>

namespace Numbers {
quint32 ToUInt(double value) {
    if (!std::isfinite(value)) return 0;
    // The remainder fits qint64, whereas casting a negative or larger double straight to quint32
    // would be undefined. -1 becomes 4294967295, and 4294967297 becomes 1.
    const double wrapped = std::fmod(std::trunc(value), 4294967296.0);
    return quint32(qint64(wrapped));
}

qint32 ToInt(double value) { return qint32(ToUInt(value)); }

QString ToText(double value) {
    if (std::isnan(value)) return u"NaN"_s;
    if (std::isinf(value)) return value > 0 ? u"Infinity"_s : u"-Infinity"_s;
    // Below 1e15 a whole double fits qint64 exactly, and -0 comes out as "0".
    if (value == std::trunc(value) && std::abs(value) < 1e15) return QString::number(qint64(value));
    const double size = std::abs(value);
    const bool plain = size >= 1e-6 && size < 1e21;
    return QString::number(value, plain ? 'f' : 'g', QLocale::FloatingPointShortest);
}

QString ToFixed(double value, int decimals) {
    if (!std::isfinite(value)) return ToText(value);
    return QString::number(value, 'f', qBound(0, decimals, 20));
}

QString ToRadix(qint64 value, int radix) { return QString::number(value, qBound(2, radix, 36)); }

double Rounded(double value, int decimals) {
    const double scale = std::pow(10.0, decimals);
    return std::round(value * scale) / scale;
}

double FromText(QStringView text) {
    text = text.trimmed();
    if (text.isEmpty()) return 0;
    bool good = false;
    if (text.startsWith(u"0x", Qt::CaseInsensitive)) {
        const quint64 value = text.mid(2).toULongLong(&good, 16);
        return good ? double(value) : std::nan("");
    }
    if (text.contains(u'n', Qt::CaseInsensitive)) return std::nan(""); // no "inf" and "nan" as words
    const double value = text.toDouble(&good);
    return good ? value : std::nan("");
}

double LeadingNumber(QStringView text, int radix, double otherwise) {
    text = text.trimmed();
    const bool negative = text.startsWith(u'-');
    if (negative || text.startsWith(u'+')) text = text.mid(1);
    double value = 0;
    bool any = false;
    for (const QChar unit : text) {
        const int digit = unit.isDigit() && unit.unicode() < 128 ? unit.unicode() - u'0'
                          : unit >= u'a' && unit <= u'z'         ? unit.unicode() - u'a' + 10
                          : unit >= u'A' && unit <= u'Z'         ? unit.unicode() - u'A' + 10
                                                                 : 99;
        // 99 is above every radix up to 36, so a foreign character ends the number: "12px" gives
        // 1, then 12, and p counts as 25.
        if (digit >= radix) break;
        value = value * radix + digit;
        any = true;
    }
    return any ? negative ? -value : value : otherwise;
}

double LeadingWhole(QStringView text) {
    text = text.trimmed();
    const qsizetype sign = text.startsWith(u'-') || text.startsWith(u'+');
    // LeadingNumber alone would stop at the x and give 0. "-0x4B" skips three characters, reads 4
    // * 16 + 11 = 75 and gets its sign back below.
    if (!text.mid(sign).startsWith(u"0x", Qt::CaseInsensitive)) return LeadingNumber(text);
    const double value = LeadingNumber(text.mid(sign + 2), 16);
    return text.startsWith(u'-') ? -value : value;
}
} // namespace Numbers
