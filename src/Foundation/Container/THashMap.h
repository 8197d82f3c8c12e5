#pragma once

#include "Platform/Object.h"

#include <QHash>

#include <optional>

// Values by key, without an order.
template <class Key, class T> class THashMap {
public:
    qint32 Size() const { return qint32(FContent.size()); }
    bool ContainsKey(const Key& key) const { return FContent.contains(key); }
    // None when the key is absent. Good until the next change.
    Ptr<const T> Get(const Key& key) const {
        const auto found = FContent.constFind(key);
        return found == FContent.cend() ? nullptr : &*found;
    }

    // Both give what was there before.
    std::optional<T> Put(const Key& key, T value) {
        const auto found = FContent.find(key);
        if (found != FContent.end()) return std::exchange(*found, std::move(value));
        FContent.insert(key, std::move(value));
        return {};
    }
    std::optional<T> Remove(const Key& key) {
        const auto found = FContent.find(key);
        if (found == FContent.end()) return {};
        std::optional<T> removed = std::move(*found);
        FContent.erase(found);
        return removed;
    }

private:
    QHash<Key, T> FContent;
};
