#pragma once

#include "Foundation/TFeatures.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// The row class of a table.
struct TRowClass {
    quint32 Table = 0;
    Ref<TDatebaseVO> (*Make)() = nullptr; // an empty row
};
template <class T> void AddRowsOf(quint32 table, TFeatures& features) { // a further table of the same form
    features.Add(TRowClass{table, [] { return Ref<TDatebaseVO>(Create<T>()); }});
}
template <class... T> void AddRows(TFeatures& features) { (AddRowsOf<T>(T::Table, features), ...); }

// All of them. A table whose class isn't written yet has none, and is skipped.
class TRowClasses {
public:
    TRowClasses() : TRowClasses(*SFeatures) {}
    explicit TRowClasses(TFeatures& features);

    Ref<TDatebaseVO> Make(quint32 table) const; // none when there is no class
    std::vector<quint32> Tables() const;

private:
    std::unordered_map<quint32, TRowClass> FClasses;
};
inline constexpr Single<TRowClasses> SRowClasses;
