/*
 * Gathers the registered row classes into a map by table and makes empty rows from it.
 */
#include "Logics/DatebaseVO/TRowClasses.h"

TRowClasses::TRowClasses(TFeatures& features) {
    // emplace refuses a second class for a table, so a double registration throws instead of being
    // dropped silently.
    for (const TRowClass& each : features.All<TRowClass>())
        if (!FClasses.emplace(each.Table, each).second)
            throw Failure(u"Table %1 has two row classes"_s.arg(each.Table, 8, 16, QChar(u'0')));
}

Ref<TDatebaseVO> TRowClasses::Make(quint32 table) const {
    const auto found = FClasses.find(table);
    return found == FClasses.end() ? nullptr : found->second.Make();
}

// The map is unordered, so callers can't rely on the order.
std::vector<quint32> TRowClasses::Tables() const {
    std::vector<quint32> tables;
    for (const auto& [table, each] : FClasses) tables.push_back(table);
    return tables;
}
