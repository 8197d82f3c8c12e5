#pragma once

#include "Platform/Fields.h"

#include <QHash>
#include <QMap>
#include <QSet>

#include <any>
#include <array>

// More that a player's state can be made of, beside what Platform/Fields.h knows: maps, sets, pairs and arrays.
template <class A, class B> struct Wire<std::pair<A, B>> {
    static void Read(ByteBuffer& from, std::pair<A, B>& field) {
        Wire<A>::Read(from, field.first);
        Wire<B>::Read(from, field.second);
    }
    static void Write(ByteBuffer& to, const std::pair<A, B>& field) {
        Wire<A>::Write(to, field.first);
        Wire<B>::Write(to, field.second);
    }
    static Value ToValue(const std::pair<A, B>& field) {
        return Value::Items{Wire<A>::ToValue(field.first), Wire<B>::ToValue(field.second)};
    }
    static void FromValue(const Value& value, std::pair<A, B>& field) {
        Wire<A>::FromValue(value[0], field.first);
        Wire<B>::FromValue(value[1], field.second);
    }
};

// As the list of their entries.
template <class M, class Entry> struct WireAsList {
    using L = QList<Entry>;
    static void Read(ByteBuffer& from, M& field) {
        L list;
        Wire<L>::Read(from, list);
        Fill(list, field);
    }
    static void Write(ByteBuffer& to, const M& field) { Wire<L>::Write(to, Entries(field)); }
    static Value ToValue(const M& field) { return Wire<L>::ToValue(Entries(field)); }
    static void FromValue(const Value& value, M& field) {
        L list;
        Wire<L>::FromValue(value, list);
        Fill(list, field);
    }

private:
    static constexpr bool IsArray = requires(M m) { m.fill({}); };
    // In an order of their own: a hash has another one at each start, and what hasn't changed is to look as it did.
    static L Entries(const M& field) {
        L list;
        if constexpr (requires { field.asKeyValueRange(); }) {
            for (const auto& [key, value] : field.asKeyValueRange()) list.append({key, value});
            std::ranges::sort(list, {}, &Entry::first);
        } else {
            for (const auto& entry : field) list.append(entry);
            if constexpr (!IsArray) std::ranges::sort(list);
        }
        return list;
    }
    static void Fill(const L& list, M& field) {
        if constexpr (IsArray) {
            for (qsizetype i = 0; i < std::min(list.size(), qsizetype(field.size())); ++i) field[size_t(i)] = list[i];
        } else {
            field.clear();
            for (const Entry& entry : list)
                if constexpr (requires { field.insert(entry.first, entry.second); })
                    field.insert(entry.first, entry.second);
                else field.insert(entry);
        }
    }
};
template <class K, class T> struct Wire<QHash<K, T>> : WireAsList<QHash<K, T>, std::pair<K, T>> {};
template <class K, class T> struct Wire<QMap<K, T>> : WireAsList<QMap<K, T>, std::pair<K, T>> {};
template <class T> struct Wire<QSet<T>> : WireAsList<QSet<T>, T> {};
template <class T, size_t N> struct Wire<std::array<T, N>> : WireAsList<std::array<T, N>, T> {};

// What a feature keeps in a type that only it knows, made on first use.
struct TKept {
    std::any Content;
    Value Kept; // from the last time
    Value (*Keep)(const std::any&) = nullptr;

    template <class T> void Recall() { // and it will be written down
        Wire<T>::FromValue(Kept, *std::any_cast<T>(&Content));
        Keep = [](const std::any& content) { return Wire<T>::ToValue(*std::any_cast<T>(&content)); };
    }
    Value Written() const { return Keep ? Keep(Content) : Kept; }
};
