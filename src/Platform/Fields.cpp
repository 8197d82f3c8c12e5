/*
 * Moves records to and from bytes, values and text cells, and reaches single fields by name,
 * without knowing the record's type. Each job walks the field list with a lambda and leaves the
 * conversion to the FieldType that comes with the field; a record inside a record leads back here
 * through its Wire. Bytes carry no names, so they depend on the order of the list, while values
 * and cells go by name.
 */
#include "Platform/Fields.h"

#include <cmath>

namespace {
// Lets a lambda stand behind the one virtual call that field lists know.
template <class F> class Walker : public FieldVisitor {
public:
    explicit Walker(F visit) : FVisit(std::move(visit)) {}

private:
    void Visit(const char* name, void* field, const FieldType& type) override { FVisit(name, field, type); }
    F FVisit;
};

template <class F> void ForEachField(const AnyRecord& record, F visit) {
    Walker<F> walker(std::move(visit));
    record.Walk(walker);
}

constexpr int MostNested = 100; // records in records

bool Named(const char* name, QStringView wanted) { return wanted == QLatin1StringView(name); }

Value CellToValue(const QString& cell) {
    const bool json = cell.startsWith(u'[') || cell.startsWith(u'{');
    // A cell that only looks like JSON, such as "[draft", fails to parse and stays a text.
    const Value value = json ? Value::FromJsonOrNone(cell) : Value();
    return value.IsNone() ? Value(cell) : value;
}
} // namespace

// A record that stands in another one, and so on: what comes from outside may not go on for ever.
class Nested {
public:
    Nested() {
        // A hundred levels pass, and the next one throws. It throws before counting, because the
        // destructor doesn't run for a constructor that failed.
        if (FLevels >= MostNested) throw Failure(u"Records are nested too deeply"_s);
        ++FLevels;
    }
    ~Nested() { --FLevels; }

private:
    static thread_local int FLevels;
};
thread_local int Nested::FLevels = 0;

void ReadFields(ByteBuffer& from, const AnyRecord& changed) {
    // Held during the whole walk, so that records read by the fields count as deeper.
    const Nested level;
    ForEachField(changed, [&](const char*, void* field, const FieldType& type) { type.Read(from, field); });
}

void WriteFields(ByteBuffer& to, const AnyRecord& record) {
    ForEachField(record, [&](const char*, void* field, const FieldType& type) { type.Write(to, field); });
}

Value FieldsToValue(const AnyRecord& record) {
    Value all = Value::NewRecord();
    ForEachField(record, [&](const char* name, void* field, const FieldType& type) {
        all.Set(QString::fromLatin1(name), type.ToValue(field));
    });
    return all;
}

void FieldsFromValue(const Value& value, const AnyRecord& changed) {
    ForEachField(changed, [&](const char* name, void* field, const FieldType& type) {
        const QString key = QString::fromLatin1(name);
        if (value.Has(key)) type.FromValue(value[key], field);
    });
}

Value FieldByName(const AnyRecord& record, QStringView name) {
    Value found;
    ForEachField(record, [&](const char* each, void* field, const FieldType& type) {
        // The walk can't be stopped, so of two fields with the same name the last one is given.
        // SetFieldByName sets both.
        if (Named(each, name)) found = type.ToValue(field);
    });
    return found;
}

bool SetFieldByName(const AnyRecord& changed, QStringView name, const Value& value) {
    bool found = false;
    ForEachField(changed, [&](const char* each, void* field, const FieldType& type) {
        if (!Named(each, name)) return;
        type.FromValue(value, field);
        found = true;
    });
    return found;
}

QStringList FieldNames(const AnyRecord& record) {
    QStringList names;
    ForEachField(record, [&](const char* name, void*, const FieldType&) { names += QString::fromLatin1(name); });
    return names;
}

QStringList FieldsToCells(const AnyRecord& record) {
    QStringList cells;
    ForEachField(record, [&](const char*, void* field, const FieldType& type) {
        const Value value = type.ToValue(field);
        const bool plain = value.Is() != Value::List && value.Is() != Value::Record;
        cells += plain ? value.ToText() : QString::fromUtf8(value.ToJson());
    });
    return cells;
}

void FieldsFromCells(const QStringList& names, const QStringList& cells, const AnyRecord& changed) {
    // The shorter list decides: fields without a cell keep their values.
    for (qsizetype i = 0; i < std::min(names.size(), cells.size()); ++i) {
        // The field's present value tells its kind, since the list gives no types.
        const Value before = FieldByName(changed, names[i]);
        const bool text = before.Is() == Value::Words; // JSON in a text stays as it is
        const Value cell = text ? Value(cells[i]) : CellToValue(cells[i]);
        if (!SetFieldByName(changed, names[i], cell)) throw Failure(u"There is no column %1"_s.arg(names[i]));
        if (cells[i].isEmpty() || !before.IsNumber()) continue;
        if (std::isnan(cell.ToReal()))
            throw Failure(u"%1 is a number, like 12 or 2.5, and can't be \"%2\""_s.arg(names[i], cells[i]));
        // Reads the field back to see what it kept. A quint8 that is given 300 can't return it,
        // and a whole number given 2.5 returns 2, so both fail. Compared as floats, 0.1 in a
        // 32-bit field passes. The field has already changed by then.
        if (float(FieldByName(changed, names[i]).ToReal()) != float(cell.ToReal())) // some keep no more digits
            throw Failure(u"%1 can't be %2: it takes whole numbers, or smaller ones"_s.arg(names[i], cells[i]));
    }
}
