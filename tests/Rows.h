#pragma once

#include "Foundation/Resources/TResourcesCore.h"

// The rows that a test needs, in place of the configuration tables:
//
//     AddRow<TMilitary>(3)->Name = u"Genin"_s;
//     AddRow<TMilitary>(4, R"({"Name":"Chunin","AddOther":"[]"})");
//
// FindRow and AllRows find them. The second form derives the row's further fields; with the first the test sets them.
class TestRows {
public:
    TestRows() {
        *SResourcesCore; // it would answer in the tests' place if it were made later
        SRowSource->GetRows = [this](quint32 table) { return FRows.value(table); };
        SRowSource->GetDatebase = [this](quint32 table, quint32 identifier) {
            for (TDatebaseVO* row : FRows.value(table))
                if (quint32(row->Identifier()) == identifier) return Ptr(row);
            return Ptr<TDatebaseVO>();
        };
    }
    void Add(quint32 table, Ref<TDatebaseVO> row) {
        FRows[table].append(row);
        FHeld.append(std::move(row));
    }

private:
    QHash<quint32, QList<TDatebaseVO*>> FRows;
    QList<Ref<TDatebaseVO>> FHeld;
};
inline constexpr Single<TestRows> STestRows;

template <class T> T* AddRow(quint32 identifier, quint32 table = T::Table) {
    const auto row = Create<T>();
    row->Coerce(identifier);
    STestRows->Add(table, row);
    return row;
}
template <class T> T* AddRow(quint32 identifier, const char* columns) {
    const auto row = AddRow<T>(identifier);
    FieldsFromValue(Value::FromJson(QByteArray(columns)), *row);
    row->Derive();
    return row;
}
