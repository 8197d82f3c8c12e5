/*
 * Stores one value of JSON-like data, converts and compares it across kinds, and reads and writes
 * JSON. Lists and records sit behind shared pointers; changes to them go through ListToChange or
 * RecordToChange, which copy first when others hold the same data. Reading what isn't there gives
 * shared empty constants, while changing a value of the wrong kind throws. Parsing keeps a stack
 * of open containers and joins each to its parent when it closes; writing walks the finished tree.
 */
#include "Platform/Value.h"

#include "Platform/Errors.h"
#include "Platform/Numbers.h"

#include <nlohmann/json.hpp>

#include <cmath>

// The entries in order of arrival, with a hash over their positions once there are more than 12. A
// lookup fills the index anew when its size doesn't match, so whoever moves entries has to clear
// it. Even a lookup on a const record may build it.
struct Value::RecordData {
    qsizetype Find(QStringView key) const {
        if (Order.size() <= Few) {
            for (qsizetype i = 0; i < Order.size(); ++i)
                if (Order[i].first == key) return i;
            return -1;
        }
        if (Index.size() != Order.size()) {
            Index.clear();
            for (qsizetype i = 0; i < Order.size(); ++i) Index.insert(Order[i].first, i);
        }
        return Index.value(key.toString(), -1);
    }
    void Set(const QString& key, Value value) {
        if (const qsizetype at = Find(key); at >= 0) Order[at].second = std::move(value);
        else {
            Order.emplaceBack(key, std::move(value));
            // The 13th entry isn't indexed here, as the index is still empty and the next lookup
            // fills it whole. From the 14th on, Find has just brought it up to date and one insert
            // is enough.
            if (Order.size() > Few + 1) Index.insert(key, Order.size() - 1);
        }
    }

    static constexpr qsizetype Few = 12; // up to here a walk is faster than an index
    Entries Order;
    mutable QHash<QString, qsizetype> Index;
};

namespace {
// Handed out by reference for what is missing, so they have to be lasting objects and not
// temporaries.
const Value NoValue;
const Value::Items NoItems;
const Value::Entries NoEntries;
// Write goes one call deeper for each level, and so does the destruction of nested values; this
// bounds how deep that gets for parsed data.
constexpr int MaxDepth = 256;

class JsonReader : public nlohmann::json_sax<nlohmann::json> {
public:
    Value Result;
    QString Error;

    bool null() override { return Add({}); }
    bool boolean(bool value) override { return Add(value); }
    bool number_integer(std::int64_t value) override { return Add(qint64(value)); }
    bool number_unsigned(std::uint64_t value) override {
        // 9223372036854775807 stays whole; one more no longer fits and becomes a real number.
        return value > quint64(std::numeric_limits<qint64>::max()) ? Add(double(value)) : Add(qint64(value));
    }
    bool number_float(double value, const std::string&) override { return Add(value); }
    bool string(std::string& value) override { return Add(QString::fromStdString(value)); }
    bool binary(nlohmann::json::binary_t&) override { return false; }
    bool key(std::string& key) override {
        // Kept in its level until the value is complete, also while containers inside are open. A
        // key that comes twice keeps its first place and gets the last value.
        FOpen.back().Key = QString::fromStdString(key);
        return true;
    }
    bool start_object(size_t) override { return Open(Value::NewRecord()); }
    bool start_array(size_t) override { return Open(Value::NewList()); }
    bool end_object() override { return Close(); }
    bool end_array() override { return Close(); }
    bool parse_error(size_t position, const std::string&, const nlohmann::detail::exception&) override {
        Error = u"Broken JSON at byte %1"_s.arg(position);
        return false;
    }

private:
    struct Level {
        Value Container;
        QString Key;
    };
    bool Open(Value container) {
        if (FOpen.size() >= MaxDepth) {
            Error = u"JSON nested too deeply"_s;
            return false;
        }
        FOpen.push_back({std::move(container), {}});
        return true;
    }
    bool Close() {
        // Joined to its parent only when complete: if the parent already held a share, the next
        // change would have to copy the container.
        Value done = std::move(FOpen.back().Container);
        FOpen.pop_back();
        return Add(std::move(done));
    }
    bool Add(Value value) {
        if (FOpen.empty()) Result = std::move(value);
        else if (Level& level = FOpen.back(); level.Container.Is() == Value::List)
            level.Container.Append(std::move(value));
        else level.Container.Set(level.Key, std::move(value));
        return true;
    }
    std::vector<Level> FOpen;
};

void WriteText(QByteArray& out, const QString& text) {
    out += '"';
    for (const char unit : text.toUtf8()) {
        switch (unit) {
        case '"':
            out += "\\\"";
            break;
        case '\\':
            out += "\\\\";
            break;
        case '\n':
            out += "\\n";
            break;
        case '\r':
            out += "\\r";
            break;
        case '\t':
            out += "\\t";
            break;
        default:
            // The cast keeps UTF-8 bytes above 0x7F from counting as negative where char is
            // signed. For a control character the added 0x100 keeps the leading zero: 7 gives
            // "107", of which "07" stays.
            if (quint8(unit) >= 0x20) out += unit;
            else out += "\\u00" + QByteArray::number(quint8(unit) + 0x100, 16).right(2);
        }
    }
    out += '"';
}

void Write(QByteArray& out, const Value& value) {
    switch (value.Is()) {
    case Value::None:
        out += "null";
        return;
    case Value::Boolean:
        out += value.Truth() ? "true" : "false";
        return;
    case Value::Whole:
        out += QByteArray::number(value.ToWhole());
        return;
    case Value::Real:
        // JSON has no way to write NaN or infinity.
        out += std::isfinite(value.ToReal()) ? Numbers::ToText(value.ToReal()).toLatin1() : "null";
        return;
    case Value::Words:
        WriteText(out, value.ToText());
        return;
    case Value::List: {
        out += '[';
        const char* between = "";
        for (const Value& item : value.AsList()) {
            out += std::exchange(between, ",");
            Write(out, item);
        }
        out += ']';
        return;
    }
    case Value::Record: {
        out += '{';
        const char* between = "";
        for (const auto& [key, entry] : value.AsRecord()) {
            out += std::exchange(between, ",");
            WriteText(out, key);
            out += ':';
            Write(out, entry);
        }
        out += '}';
        return;
    }
    }
}
} // namespace

Value::Value(Items items) : FData(std::make_shared<Items>(std::move(items))) {}

Value::Value(Entries entries) : FData(std::make_shared<RecordData>()) {
    RecordData& record = RecordToChange();
    // Goes through Set, since a key may come twice and the index counts on distinct ones.
    for (Entry& entry : entries) record.Set(entry.first, std::move(entry.second));
}

bool Value::Truth() const {
    switch (Is()) {
    case None:
        return false;
    case Boolean:
        return std::get<bool>(FData);
    case Whole:
        return std::get<qint64>(FData) != 0;
    case Real:
        return std::get<double>(FData) != 0 && !std::isnan(std::get<double>(FData));
    case Words:
        return !std::get<QString>(FData).isEmpty();
    default:
        return true;
    }
}

double Value::ToReal() const {
    switch (Is()) {
    case None:
        return 0;
    case Boolean:
        return std::get<bool>(FData);
    case Whole:
        return double(std::get<qint64>(FData));
    case Real:
        return std::get<double>(FData);
    case Words:
    case List:
        // A list is read by way of its text, so [7] counts as "7" does. A record gives NaN.
        return Numbers::FromText(ToText());
    case Record:
        break;
    }
    return std::nan("");
}

qint64 Value::ToWhole() const {
    if (Is() == Whole) return std::get<qint64>(FData);
    const double real = ToReal();
    // The limit lies just under 2 to the power of 63, beyond which the cast is undefined. NaN
    // fails the comparison too and gives 0; 2.9 gives 2 and -2.9 gives -2.
    return std::abs(real) < 9.2e18 ? qint64(real) : 0;
}

// Whole numbers keep their low 32 bits: 4294967295 becomes -1.
qint32 Value::ToInt() const { return qint32(ToUInt()); }
quint32 Value::ToUInt() const { return Is() == Whole ? quint32(std::get<qint64>(FData)) : Numbers::ToUInt(ToReal()); }

qint32 Value::ToIntOrZero() const {
    const qint64 value = ToWhole();
    // The cast changes a number that doesn't fit: 3000000000 turns into -1294967296, so the result
    // is 0.
    return value == qint32(value) ? qint32(value) : 0;
}

quint32 Value::ToUIntOrZero() const {
    const qint64 value = ToWhole();
    return value == quint32(value) ? quint32(value) : 0;
}

QString Value::ToText() const {
    switch (Is()) {
    case None:
        return u""_s;
    case Boolean:
        return std::get<bool>(FData) ? u"true"_s : u"false"_s;
    case Whole:
        return QString::number(std::get<qint64>(FData));
    case Real:
        return Numbers::ToText(std::get<double>(FData));
    case Words:
        return std::get<QString>(FData);
    case List: {
        QStringList texts;
        // Lists within lists flatten: [1,[2,3]] gives "1,2,3", and none leaves an empty place.
        for (const Value& item : AsList()) texts += item.ToText();
        return texts.join(u',');
    }
    case Record:
        break;
    }
    return u"[object Object]"_s;
}

// Compares across kinds. None equals only none, and two containers compare by content. Otherwise
// text and containers compare as text, so [1,2] equals "1,2", and the rest compares as numbers, so
// true equals 1.
bool LooselyEqual(const Value& a, const Value& b) {
    if (a.IsNone() || b.IsNone()) return a.IsNone() && b.IsNone();
    const bool aHolds = a.Is() >= Value::List, bHolds = b.Is() >= Value::List;
    if (aHolds && bHolds) return a == b;
    if ((aHolds || a.Is() == Value::Words) && (bHolds || b.Is() == Value::Words)) return a.ToText() == b.ToText();
    return a.ToReal() == b.ToReal();
}

bool operator==(const Value& a, const Value& b) {
    // The whole number 1 equals the real number 1.0.
    if (a.IsNumber() && b.IsNumber() && a.Is() != b.Is()) return a.ToReal() == b.ToReal();
    if (a.Is() != b.Is()) return false;
    if (a.Is() == Value::List) return a.AsList() == b.AsList();
    if (a.Is() == Value::Record) {
        // With equal counts and distinct keys, one walk over a is enough; the order of the entries
        // doesn't matter.
        if (a.Count() != b.Count()) return false;
        for (const auto& [key, value] : a.AsRecord())
            if (!b.Has(key) || b[key] != value) return false;
        return true;
    }
    return a.FData == b.FData;
}

qsizetype Value::Count() const { return Is() == List ? AsList().size() : AsRecord().size(); }

const Value::Items& Value::AsList() const { return Is() == List ? *std::get<std::shared_ptr<Items>>(FData) : NoItems; }

const Value& Value::operator[](qsizetype index) const {
    const Items& items = AsList();
    return index >= 0 && index < items.size() ? items[index] : NoValue;
}

void Value::Append(Value value) { ListToChange().append(std::move(value)); }

void Value::SetAt(qsizetype index, Value value) {
    if (index < 0) throw Failure(u"A list has no place %1"_s.arg(index));
    Items& items = ListToChange();
    // Places in between are filled with none: setting place 5 in a list of 2 makes it 6 long.
    if (index >= items.size()) items.resize(index + 1);
    items[index] = std::move(value);
}

const Value::Entries& Value::AsRecord() const {
    return Is() == Record ? std::get<std::shared_ptr<RecordData>>(FData)->Order : NoEntries;
}

const Value& Value::operator[](QStringView key) const {
    if (Is() != Record) return NoValue;
    const RecordData& record = *std::get<std::shared_ptr<RecordData>>(FData);
    const qsizetype at = record.Find(key);
    return at < 0 ? NoValue : record.Order[at].second;
}

bool Value::Has(QStringView key) const {
    return Is() == Record && std::get<std::shared_ptr<RecordData>>(FData)->Find(key) >= 0;
}

void Value::Set(const QString& key, Value value) { RecordToChange().Set(key, std::move(value)); }

void Value::Remove(QStringView key) {
    // Checked first, so that a missing key neither copies shared data nor turns none into a
    // record.
    if (!Has(key)) return;
    RecordData& record = RecordToChange();
    record.Order.removeAt(record.Find(key));
    // The entries after the removed one have moved, and the sizes could match again after the next
    // Set, hiding stale positions.
    record.Index.clear();
}

Value::Items& Value::ListToChange() {
    if (IsNone()) FData = std::make_shared<Items>();
    if (Is() != List) throw Failure(u"Not a list"_s);
    auto& items = std::get<std::shared_ptr<Items>>(FData);
    // Only this level is copied; the items go on sharing their own data until they are changed
    // themselves.
    if (items.use_count() > 1) items = std::make_shared<Items>(*items);
    return *items;
}

Value::RecordData& Value::RecordToChange() {
    if (IsNone()) FData = std::make_shared<RecordData>();
    if (Is() != Record) throw Failure(u"Not a record"_s);
    auto& record = std::get<std::shared_ptr<RecordData>>(FData);
    if (record.use_count() > 1) record = std::make_shared<RecordData>(*record);
    return *record;
}

Value Value::FromJson(const QByteArray& json) {
    JsonReader reader;
    // Text that follows the value is an error too.
    if (!nlohmann::json::sax_parse(json.begin(), json.end(), &reader)) throw Failure(reader.Error);
    return std::move(reader.Result);
}

// Only a Failure turns into none; another exception would end the program, as nothing may leave a
// noexcept function.
Value Value::FromJsonOrNone(const QString& json) noexcept {
    try {
        return FromJson(json);
    } catch (const Failure&) {
        return {};
    }
}

QByteArray Value::ToJson() const {
    QByteArray out;
    Write(out, *this);
    return out;
}
