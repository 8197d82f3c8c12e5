#include "Logics/DatebaseVO/TRowClasses.h"

void AddAllRows(TRowClasses& classes); // written by the build from the names of the files

const TRowClasses& TRowClasses::All() {
    static const TRowClasses all = [] {
        TRowClasses classes;
        AddAllRows(classes);
        return classes;
    }();
    return all;
}

Ref<TDatebaseVO> TRowClasses::Make(quint32 table) const {
    const auto found = FMakers.find(table);
    return found == FMakers.end() ? nullptr : found->second();
}

std::vector<quint32> TRowClasses::Tables() const {
    std::vector<quint32> tables;
    for (const auto& [table, make] : FMakers) tables.push_back(table);
    return tables;
}
