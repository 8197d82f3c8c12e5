#pragma once

#include "Platform/Session.h"

#include <any>
#include <typeindex>
#include <unordered_map>
#include <vector>

// What the features of the game bring along. Each feature's folder has a Feature.cpp with one function,
//
//     void FeatureMail(TFeatures& features) {
//         features.Add(TWindowEntry{…});
//     }
//
// and the build writes the list of their calls. Whoever uses such entries (the lobby's roster, the table of row
// classes, the logic core) defines their type, and reads them with All. The order of entries has no meaning.
class TFeatures {
public:
    TFeatures(); // written by the build

    template <class Entry> void Add(Entry entry) { Entries<Entry>().push_back(std::move(entry)); }
    template <class Entry> const std::vector<Entry>& All() { return Entries<Entry>(); }

private:
    template <class Entry> std::vector<Entry>& Entries() {
        std::any& entries = FEntries[typeid(Entry)];
        if (!entries.has_value()) entries = std::vector<Entry>();
        return *std::any_cast<std::vector<Entry>>(&entries);
    }
    std::unordered_map<std::type_index, std::any> FEntries;
};
inline constexpr Single<TFeatures> SFeatures;
