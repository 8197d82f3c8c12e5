/*
 * Converts unsigned 64-bit values to and from numbers, texts and Value. Reading a Value picks the
 * conversion by its kind, so the text written for large values comes back through ParseUInt64.
 */
#include "Foundation/Common/Integer/UInt64.h"

#include "Platform/Numbers.h"

#include <cmath>

namespace {
void CheckRadix(quint32 radix) {
    if (radix < 2 || radix > 36) throw Failure(u"There are no numbers of radix %1"_s.arg(radix));
}

quint32 Digit(QChar unit) {
    if (unit >= u'0' && unit <= u'9') return unit.unicode() - u'0';
    if (unit >= u'a' && unit <= u'z') return unit.unicode() - u'a' + 10;
    // Above the largest radix, 36, so ParseUInt64 refuses such a character under every radix.
    return 99;
}
} // namespace

UInt64 UInt64::FromNumber(double number) {
    return UInt64(Numbers::ToUInt(number), Numbers::ToUInt(std::floor(number / 4294967296.0)));
}

UInt64 UInt64::ParseUInt64(const QString& text, quint32 radix) {
    // The prefix counts only with radix 0. Under radix 16 the "x" is digit 33 and throws.
    const bool prefixed = radix == 0 && text.startsWith(u"0x");
    if (radix == 0) radix = prefixed ? 16 : 10;
    CheckRadix(radix);
    UInt64 value;
    for (const QChar unit : text.toLower().mid(prefixed ? 2 : 0)) {
        const quint32 digit = Digit(unit);
        if (digit >= radix) throw Failure(u"Not a whole number: %1"_s.arg(text));
        // With radix 16, "1f" goes from 1 to 1 * 16 + 15 = 31. Values too large for 64 bits wrap.
        value.Mul(radix);
        value.Add(digit);
    }
    return value;
}

QString UInt64::ToString(quint32 radix) const {
    CheckRadix(radix);
    return QString::number(FValue, int(radix));
}

UInt64::operator Value() const { return qint64(FValue) < 0 ? Value(ToString()) : Value(qint64(FValue)); }

void Wire<UInt64>::FromValue(const Value& value, UInt64& field) {
    if (value.Is() == Value::Words) field = UInt64::ParseUInt64(value.ToText());
    else if (value.Is() == Value::Real) field = UInt64::FromNumber(value.ToReal());
    else field = UInt64::Of(quint64(value.ToWhole()));
}
