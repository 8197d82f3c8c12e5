#pragma once

#include "Platform/ByteBuffer.h"
#include "Platform/Object.h"
#include "Platform/Value.h"

// One list of fields for whatever crosses a wire or lies in a table. Reading, writing, JSON, text cells and look-up by
// name all follow from it:
//
//     struct TMailDigest {
//         quint32 Id = 0; QString Title; bool Read = false; QList<TReward> Rewards;
//         template <class V> void Fields(V& v) { v("Id", Id)("Title", Title)("Read", Read)("Rewards", Rewards); }
//     };
//
// On the wire numbers are big-endian, a text is a u32 byte count with UTF-8, a list an i32 count with its entries.
// Another form is named beside the field: `v("Name", As<FixedText<32>>(Name))`, `v("Ids", As<Counted<quint16>>(Ids))`.

// How one C++ type travels. Specialise Wire for a type of your own; records with a field list need nothing.
template <class T> struct Wire;

struct FieldType {
    void (*Read)(ByteBuffer& from, void* field);
    void (*Write)(ByteBuffer& to, const void* field);
    Value (*ToValue)(const void* field);
    void (*FromValue)(const Value& value, void* field);
};

template <class Codec, class T> inline constexpr FieldType FieldTypeOf = {
    [](ByteBuffer& from, void* field) { Codec::Read(from, *static_cast<T*>(field)); },
    [](ByteBuffer& to, const void* field) { Codec::Write(to, *static_cast<const T*>(field)); },
    [](const void* field) { return Wire<T>::ToValue(*static_cast<const T*>(field)); },
    [](const Value& value, void* field) { Wire<T>::FromValue(value, *static_cast<T*>(field)); },
};

template <class Codec, class T> struct Encoded { T& Field; };
template <class Codec, class T> Encoded<Codec, T> As(T& field) { return {field}; }

// Walks over a record's fields. The one type that field lists are compiled for.
class FieldVisitor {
public:
    template <class T> FieldVisitor& operator()(const char* name, T& field) {
        Visit(name, &field, FieldTypeOf<Wire<T>, T>);
        return *this;
    }
    template <class Codec, class T> FieldVisitor& operator()(const char* name, Encoded<Codec, T> field) {
        Visit(name, &field.Field, FieldTypeOf<Codec, T>);
        return *this;
    }

protected:
    ~FieldVisitor() = default;
    virtual void Visit(const char* name, void* field, const FieldType& type) = 0;
};

template <class T>
concept HasFields = requires(T& record, FieldVisitor& visitor) {
    record.Fields(visitor);
};

// Any record with a field list, without its type.
class AnyRecord {
public:
    template <HasFields T> AnyRecord(const T& record)
        : FRecord(const_cast<T*>(&record)), FWalk([](void* it, FieldVisitor& v) { static_cast<T*>(it)->Fields(v); }) {}
    void Walk(FieldVisitor& visitor) const { FWalk(FRecord, visitor); }

private:
    void* FRecord;
    void (*FWalk)(void*, FieldVisitor&);
};

void ReadFields(ByteBuffer& from, const AnyRecord& changed);
void WriteFields(ByteBuffer& to, const AnyRecord& record);
Value FieldsToValue(const AnyRecord& record);                       // a record in the order of the list
void FieldsFromValue(const Value& value, const AnyRecord& changed); // what the value lacks stays as it was
Value FieldByName(const AnyRecord& record, QStringView name);       // none when there is no such field
bool SetFieldByName(const AnyRecord& changed, QStringView name, const Value& value);
QStringList FieldNames(const AnyRecord& record);
// Text cells, as people write them in tables: numbers and texts plain, anything else as JSON.
QStringList FieldsToCells(const AnyRecord& record);
void FieldsFromCells(const QStringList& names, const QStringList& cells, const AnyRecord& changed);

template <HasFields T> T ReadRecord(ByteBuffer& from) {
    T record;
    ReadFields(from, record);
    return record;
}

// Reads `count` entries. A negative count is none; at a count beyond the data the entries read so far are kept and the
// end-of-data error goes on. Nothing is allocated for a count that the data does not bear out.
template <class L, class F> void ReadList(ByteBuffer& from, qint64 count, L& list, F&& readEntry) {
    list.clear();
    for (qint64 i = 0; i < count; ++i) {
        const qsizetype before = from.Position();
        typename L::value_type entry{};
        readEntry(entry);
        if (from.Position() == before) throw Failure(u"A list of entries without content"_s);
        list.push_back(std::move(entry));
    }
}
template <class L> void ReadList(ByteBuffer& from, qint64 count, L& list) {
    ReadList(from, count, list, [&](auto& entry) { Wire<typename L::value_type>::Read(from, entry); });
}

template <class Count> struct Counted {
    template <class L> static void Read(ByteBuffer& from, L& list) { ReadList(from, from.Read<Count>(), list); }
    template <class L> static void Write(ByteBuffer& to, const L& list) {
        to.Write<Count>(Count(list.size()));
        for (const auto& entry : list) Wire<typename L::value_type>::Write(to, entry);
    }
};

// A real that travels with 32 bits.
struct Real32 {
    static void Read(ByteBuffer& from, double& field) { field = from.Read<float>(); }
    static void Write(ByteBuffer& to, const double& field) { to.Write<float>(float(field)); }
};

// A text of `Bytes` counted by another number than u32.
template <class Count> struct CountedText {
    static void Read(ByteBuffer& from, QString& text) { text = from.ReadText(qsizetype(from.Read<Count>())); }
    static void Write(ByteBuffer& to, const QString& text) {
        const QByteArray bytes = text.toUtf8();
        to.Write<Count>(Count(bytes.size()));
        to.WriteBytes(bytes);
    }
};

// A name of fixed width: a u16 count of 16-bit units, then `Units` of them, padded with zeros.
template <int Units> struct FixedText {
    static void Read(ByteBuffer& from, QString& text) {
        const int count = std::min<int>(from.Read<quint16>(), Units);
        QString all(Units, u'\0');
        for (QChar& unit : all) unit = QChar(from.Read<quint16>());
        text = all.left(count);
    }
    static void Write(ByteBuffer& to, const QString& text) {
        to.Write<quint16>(quint16(std::min<qsizetype>(text.size(), Units)));
        for (int i = 0; i < Units; ++i) to.Write<quint16>(i < text.size() ? text[i].unicode() : 0);
    }
};

template <class T>
requires std::is_arithmetic_v<T>
struct Wire<T> {
    static void Read(ByteBuffer& from, T& field) { field = from.Read<T>(); }
    static void Write(ByteBuffer& to, const T& field) { to.Write<T>(field); }
    static Value ToValue(const T& field) {
        if constexpr (std::is_floating_point_v<T>) return double(field);
        else return field;
    }
    static void FromValue(const Value& value, T& field) {
        if constexpr (std::same_as<T, bool>)
            field = value.Is() == Value::Words ? value.ToText() == u"true" || value.ToWhole() != 0 : value.Truth();
        else if constexpr (std::is_floating_point_v<T>) field = T(value.ToReal());
        else field = T(value.ToWhole());
    }
};

template <> struct Wire<QString> : CountedText<quint32> {
    static Value ToValue(const QString& field) { return field; }
    static void FromValue(const Value& value, QString& field) { field = value.ToText(); }
};

template <> struct Wire<QByteArray> { // a u32 count, then the bytes
    static void Read(ByteBuffer& from, QByteArray& field) { field = from.ReadBytes(from.Read<quint32>()); }
    static void Write(ByteBuffer& to, const QByteArray& field) {
        to.Write<quint32>(quint32(field.size()));
        to.WriteBytes(field);
    }
    static Value ToValue(const QByteArray& field) { return QString::fromLatin1(field.toBase64()); }
    static void FromValue(const Value& value, QByteArray& field) {
        field = QByteArray::fromBase64(value.ToText().toLatin1());
    }
};

template <> struct Wire<Value> { // JSON as a text
    static void Read(ByteBuffer& from, Value& field) {
        QString text;
        Wire<QString>::Read(from, text);
        field = Value::FromJsonOrNone(text);
    }
    static void Write(ByteBuffer& to, const Value& field) {
        Wire<QString>::Write(to, QString::fromUtf8(field.ToJson()));
    }
    static Value ToValue(const Value& field) { return field; }
    static void FromValue(const Value& value, Value& field) { field = value; }
};

template <class T> struct Wire<QList<T>> : Counted<qint32> {
    static Value ToValue(const QList<T>& field) {
        Value list = Value::NewList();
        for (const T& entry : field) list.Append(Wire<T>::ToValue(entry));
        return list;
    }
    static void FromValue(const Value& value, QList<T>& field) {
        field.clear();
        for (const Value& item : value.AsList()) {
            T entry{};
            Wire<T>::FromValue(item, entry);
            field.append(std::move(entry));
        }
    }
};

template <HasFields T> struct Wire<T> {
    static void Read(ByteBuffer& from, T& field) { ReadFields(from, field); }
    static void Write(ByteBuffer& to, const T& field) { WriteFields(to, field); }
    static Value ToValue(const T& field) { return FieldsToValue(field); }
    static void FromValue(const Value& value, T& field) { FieldsFromValue(value, field); }
};

// An object that is shared. Reading makes a new one.
template <HasFields T> struct Wire<Ref<T>> {
    static void Read(ByteBuffer& from, Ref<T>& field) {
        field = Create<T>();
        ReadFields(from, *field);
    }
    static void Write(ByteBuffer& to, const Ref<T>& field) { WriteFields(to, *field); }
    static Value ToValue(const Ref<T>& field) { return FieldsToValue(*field); }
    static void FromValue(const Value& value, Ref<T>& field) {
        field = Create<T>();
        FieldsFromValue(value, *field);
    }
};
