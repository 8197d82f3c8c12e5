#pragma once

#include "Platform/Text.h"

#include <QList>

#include <algorithm>
#include <memory>
#include <variant>

// A value whose kind shows only while the client runs: JSON, stores, fields by name. Copies are cheap and independent.
// Asking a list or a record for something absent gives none.
class Value {
public:
    enum Kind { None, Boolean, Whole, Real, Words, List, Record };
    using Items = QList<Value>;
    using Entry = std::pair<QString, Value>;
    using Entries = QList<Entry>; // in the order in which the keys came

    Value() = default;
    Value(bool value) : FData(value) {}
    template <class T>
    requires std::is_integral_v<T> Value(T value) : FData(qint64(value)) {}
    Value(double value) : FData(value) {}
    Value(const QString& text) : FData(text) {}
    Value(Text text) : FData(QString(text)) {}
    Value(Items items);
    Value(Entries entries);
    Value(const char*) = delete;
    Value(const void*) = delete;
    static Value NewList() { return Items(); }
    static Value NewRecord() { return Entries(); }

    Kind Is() const { return Kind(FData.index()); }
    explicit operator bool() const = delete; // say Truth() or Is()
    bool IsNone() const { return Is() == None; }
    bool IsNumber() const { return Is() == Whole || Is() == Real; }

    // Conversions. None, empty lists and records, 0, "" and not-a-number are false.
    bool Truth() const;
    double ToReal() const;      // a text that is no number, and a record, are not-a-number; none is 0
    qint64 ToWhole() const;     // cut; 64 bits, for sums of money; 0 when it doesn't fit
    qint32 ToInt() const;       // cut and wrapped
    quint32 ToUInt() const;     // cut and wrapped
    qint32 ToIntOrZero() const; // 0 when it doesn't fit
    quint32 ToUIntOrZero() const;
    QString ToText() const; // none: ""; lists joined by commas
    friend bool LooselyEqual(const Value& a, const Value& b);
    friend bool operator==(const Value& a, const Value& b); // same kind (numbers are one) and content

    // Lists.
    qsizetype Count() const; // entries of a list or a record, else 0
    const Value& operator[](qsizetype index) const;
    const Value& operator[](int index) const { return (*this)[qsizetype(index)]; }
    const Items& AsList() const;              // empty for anything else
    void Append(Value value);                 // none becomes a list
    void SetAt(qsizetype index, Value value); // grows with none

    // Records.
    const Value& operator[](QStringView key) const;
    const Value& operator[](const QString& key) const { return (*this)[QStringView(key)]; }
    const Value& operator[](const char16_t* key) const { return (*this)[QStringView(key)]; }
    bool Has(QStringView key) const;
    const Entries& AsRecord() const;           // empty for anything else
    void Set(const QString& key, Value value); // none becomes a record
    void Remove(QStringView key);

    // JSON. Key order and whole numbers of 64 bits are kept; of a repeated key the last value counts.
    static Value FromJson(const QByteArray& json); // throws Failure with the place
    static Value FromJson(const QString& json) { return FromJson(json.toUtf8()); }
    static Value FromJsonOrNone(const QString& json) noexcept; // none when it is broken
    QByteArray ToJson() const;

private:
    struct RecordData;
    Items& ListToChange();
    RecordData& RecordToChange();

    std::variant<std::monostate, bool, qint64, double, QString, std::shared_ptr<Items>, std::shared_ptr<RecordData>>
        FData;
};

bool LooselyEqual(const Value& a, const Value& b);

// Of a list of prices or the like, where the last entry counts for all that follow.
template <class T> T AtOrLast(const QList<T>& list, qsizetype index) {
    return list.value(std::min(std::max<qsizetype>(index, 0), list.size() - 1));
}
