#pragma once

#include "Platform/Fields.h"

// The two halves of an unsigned 64-bit value and its arithmetic in place, which wraps.
class TBinary64 {
public:
    explicit TBinary64(quint32 low = 0, quint32 high = 0) : FValue(quint64(high) << 32 | low) {}

    quint32 Low() const { return quint32(FValue); }
    void SetLow(quint32 low) { FValue = FValue >> 32 << 32 | low; }

    void Add(quint32 amount) { FValue += amount; }
    void Mul(quint32 factor) { FValue *= factor; }
    quint32 Div(quint32 divisor) { // gives the remainder; the divisor is not 0
        const quint32 remainder = quint32(FValue % divisor);
        FValue /= divisor;
        return remainder;
    }

protected:
    quint64 FValue;
};

// Experience, money, damage, and the identifiers of mails and reports.
class UInt64 final : public TBinary64 {
public:
    using TBinary64::TBinary64; // the low half first
    static UInt64 Of(quint64 value) { return UInt64(quint32(value), quint32(value >> 32)); }
    static UInt64 FromNumber(double number);
    // Digits of the radix and nothing else, or it throws. Radix 0: hexadecimal after "0x", else decimal.
    static UInt64 ParseUInt64(const QString& text, quint32 radix = 0);

    quint32 High() const { return quint32(FValue >> 32); }
    void SetHigh(quint32 high) { FValue = quint64(high) << 32 | Low(); }
    quint64 Whole() const { return FValue; }
    double ToNumber() const { return double(FValue); }
    QString ToString(quint32 radix = 10) const;
    operator Value() const; // beyond the signed 64 bits a text

    // Has this reached the other?
    bool EqualMax(const UInt64& other) const { return FValue >= other.FValue; }
    friend bool operator==(const UInt64& a, const UInt64& b) { return a.FValue == b.FValue; }
};

// Two u32, the high half first.
template <> struct Wire<UInt64> {
    static void Read(ByteBuffer& from, UInt64& field) {
        const quint32 high = from.Read<quint32>();
        field = UInt64(from.Read<quint32>(), high);
    }
    static void Write(ByteBuffer& to, const UInt64& field) {
        to.Write<quint32>(field.High());
        to.Write<quint32>(field.Low());
    }
    static Value ToValue(const UInt64& field) { return field; }
    static void FromValue(const Value& value, UInt64& field);
};
