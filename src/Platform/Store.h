#pragma once

#include "Platform/Value.h"

// A named local store of this device: one record of values in a file of its own, which outlives the run. Changes show
// at once to everybody in the process and are written on request. What can't be read is an empty store.
class Store {
public:
    static Store& Named(const QString& name); // any text; the same name gives the same store
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    const Value& All() const { return FAll; } // none while nothing was ever stored
    const Value& operator[](QStringView key) const { return FAll[key]; }
    void Set(const QString& key, Value value) { FAll.Set(key, std::move(value)); }
    void Remove(QStringView key) { FAll.Remove(key); }
    void Replace(Value record); // all of it; a value that is no record empties the store
    void Clear() { FAll = {}; }
    bool Flush(); // false when it couldn't be written, which is also reported

    // Where the stores lie from here on. Forgets those that are open, as a new start does.
    static void UseFolder(const QString& folder);

private:
    explicit Store(QString file);
    QString FFile;
    Value FAll;
};
