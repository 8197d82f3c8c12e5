#pragma once

#include "Platform/Text.h"

#include <concepts>

// A list fixed at build time. An index that it doesn't have, as one that was looked up in vain, gives "", 0 or false.
//     inline constexpr FixedList PROFESSIONS{u"Ninjutsu", u"Genjutsu"};
template <class T, qsizetype N> struct FixedList {
    T Items[N ? N : 1];

    constexpr int Count() const { return N; }
    constexpr T operator[](qint64 index) const { return index >= 0 && index < N ? Items[index] : T(); }
    constexpr int IndexOf(T item) const { // -1: not there
        for (int i = 0; i < N; ++i)
            if (Items[i] == item) return i;
        return -1;
    }
    constexpr bool Contains(T item) const { return IndexOf(item) >= 0; }
    template <qsizetype First> constexpr FixedList<T, N - First> From() const { // the entries from there on
        FixedList<T, N - First> rest{};
        for (qsizetype i = First; i < N; ++i) rest.Items[i - First] = Items[i];
        return rest;
    }
    constexpr const T* begin() const { return Items; }
    constexpr const T* end() const { return Items + N; }
};

template <class T, std::same_as<T>... More>
requires(!std::is_pointer_v<T>) FixedList(T, More...)
->FixedList<T, 1 + sizeof...(More)>;
template <size_t... L> FixedList(const char16_t (&... texts)[L]) -> FixedList<Text, sizeof...(L)>;
