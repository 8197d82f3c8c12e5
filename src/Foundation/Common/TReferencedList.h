#pragma once

#include "Foundation/Common/Stubs/Held.h"

#include <QList>

#include <algorithm>

// Pooled objects in the order in which they came, held as long as they stand here, once for each place: the skills of
// a hero, the items of a backpack, the records of a ranking. What a look-up doesn't find is none.
template <class T> class TReferencedList {
public:
    qint32 Count() const { return qint32(FEntries.size()); }
    Ptr<T> At(qint32 index) const { return index >= 0 && index < Count() ? FEntries[index].Get() : nullptr; }
    Ptr<T> ByIdentifier(quint32 identifier) const { return At(IndexOf(identifier)); }
    Ptr<T> ByIdentifier(quint32 identifier0, quint32 identifier1) const {
        return At(IndexOf(identifier0, identifier1));
    }
    template <class F> Ptr<T> First(F&& matches) const { return At(IndexWhere(matches)); }
    bool Contains(const T* entry) const {
        return IndexWhere([&](const T& each) { return &each == entry; }) >= 0;
    }
    auto begin() const { return FEntries.begin(); }
    auto end() const { return FEntries.end(); }

    void Add(T* entry) { FEntries.append(entry); }
    void Insert(qint32 index, T* entry) { FEntries.insert(std::clamp(index, 0, Count()), entry); }

    // Each removes one entry, the first that matches; false when there is none.
    bool DeleteAt(qint32 index) {
        if (index < 0 || index >= Count()) return false;
        const Held<T> removed = FEntries.takeAt(index);
        return true;
    }
    bool Delete(quint32 identifier) { return DeleteAt(IndexOf(identifier)); }
    bool Delete(quint32 identifier0, quint32 identifier1) { return DeleteAt(IndexOf(identifier0, identifier1)); }
    template <class F> bool DeleteFirst(F&& matches) { return DeleteAt(IndexWhere(matches)); }
    void Clear() { const auto removed = std::exchange(FEntries, {}); }

    // `before(a, b)`: a stands strictly before b. Equal ones keep their order.
    template <class F> void Sort(F&& before) {
        std::stable_sort(FEntries.begin(), FEntries.end(), [&](const T* a, const T* b) { return before(*a, *b); });
    }

private:
    template <class F> qint32 IndexWhere(F&& matches) const {
        for (qint32 i = 0; i < Count(); ++i)
            if (matches(*FEntries[i])) return i;
        return -1;
    }
    qint32 IndexOf(quint32 identifier) const {
        return IndexWhere([&](const T& entry) { return entry.Identifier() == identifier; });
    }
    qint32 IndexOf(quint32 identifier0, quint32 identifier1) const {
        return IndexWhere(
            [&](const T& entry) { return entry.Identifier0() == identifier0 && entry.Identifier1() == identifier1; });
    }

    QList<Held<T>> FEntries;
};
