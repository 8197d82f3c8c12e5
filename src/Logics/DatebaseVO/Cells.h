#pragma once

#include "Platform/Fields.h"
#include "Platform/Numbers.h"

#include <array>

// Marks in a row's list of columns. Without one a column lies in the file as what it is: quint32, qint32, float, bool
// (one byte), QString, UInt64. A column that nobody needs is "Unused" and a variable of the function, set to 0.
template <int Decimals> struct RoundedReal {
    static void Read(ByteBuffer& from, double& field) { field = Numbers::Rounded(from.Read<float>(), Decimals); }
    static void Write(ByteBuffer& to, const double& field) { to.Write<float>(float(field)); }
};
struct Flag32 {
    static void Read(ByteBuffer& from, bool& field) { field = from.Read<quint32>() != 0; }
    static void Write(ByteBuffer& to, const bool& field) { to.Write<quint32>(field); }
};
// A float that counts by its decimals only: `("HitRate", Rounded(HitRate))`.
template <int Decimals = 2> Encoded<RoundedReal<Decimals>, double> Rounded(double& field) { return {field}; }
// A number that says yes or no: `("IsOn", Flag(IsOn))`.
inline Encoded<Flag32, bool> Flag(bool& field) { return {field}; }
// Columns numbered from 1, as one array: `Run(v, "Lv", Levels)` for Lv1, Lv2, ...
template <class T, size_t N> FieldVisitor& Run(FieldVisitor& v, const char* name, std::array<T, N>& fields) {
    for (size_t i = 0; i < N; ++i) v((name + QByteArray::number(qlonglong(i + 1))).constData(), fields[i]);
    return v;
}

// What text cells hold. T is a number, QString, Value, a list of these, or a record with a list of fields. A number is
// cut and wrapped, also one that is written as a text; anything else counts as 0.
namespace Cells {
template <class T> T To(const Value& value) {
    if constexpr (HasFields<T>)
        if (value.Is() != Value::Record && value.Is() != Value::List) throw Failure(u"Not a record"_s);
    T made{};
    Wire<T>::FromValue(value, made);
    return made;
}

Value Json(const QString& cell); // none for an empty cell; throws for broken JSON

// A list; none gives an empty one, anything else throws.
template <class T = Value> QList<T> List(const Value& value) {
    if (value.Is() != Value::List && !value.IsNone()) throw Failure(u"Not a list"_s);
    QList<T> list;
    for (const Value& item : value.AsList()) list.append(To<T>(item));
    return list;
}
// `[101,102]`
template <class T = Value> QList<T> List(const QString& cell) { return List<T>(Json(cell)); }
// `{"army":[101,102]}`. A record without the key throws.
Value Member(const QString& cell, QStringView key);
template <class T = Value> QList<T> List(const QString& cell, QStringView key) { return List<T>(Member(cell, key)); }
// The same for a cell that may hold anything: what is no list gives an empty one.
template <class T = Value> QList<T> ListOrEmpty(const Value& value) {
    return value.Is() == Value::List ? List<T>(value) : QList<T>();
}
template <class T = Value> QList<T> ListOrEmpty(const QString& cell) {
    return ListOrEmpty<T>(Value::FromJsonOrNone(cell));
}
// `[{"value":[1,2]},{"value":[3]}]`: the list of each entry. One without a value throws.
template <class T = Value> QList<QList<T>> Wrapped(const QString& cell) {
    QList<QList<T>> lists;
    for (const Value& entry : List(cell)) {
        if (!entry.Has(u"value")) throw Failure(u"No \"value\""_s);
        lists += List<T>(entry[u"value"]);
    }
    return lists;
}

// `1_2_3`. An empty cell has one empty piece. `pieces.value(2)` gives 0 where the cell has fewer.
template <class T = QString> QList<T> Split(const QString& cell, QChar separator) {
    QList<T> pieces;
    for (const QString& piece : cell.split(separator)) pieces.append(To<T>(piece));
    return pieces;
}
// `1001_5|1002_3`: the first of each pair, and the second. `std::tie(Materials, Quantitys) = Cells::Pairs(Datum);`
std::pair<QList<quint32>, QList<quint32>> Pairs(const QString& cell);
} // namespace Cells
