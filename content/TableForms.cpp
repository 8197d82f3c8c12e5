#include "content/Tables.h"

#include "Logics/DatebaseVO/TRowClasses.h"

const QHash<QString, TRowForm>& TableForms() {
    static TFeatures features;
    static const TRowClasses classes(features);
    static const auto forms = [] {
        QHash<QString, TRowForm> made;
        for (const auto& table : CONST_DATEBASEVO::RESOURCESID_DATEBASE) {
            if (!classes.Make(table.Identifier)) continue;
            made[table.Name] = [&table](ByteBuffer& to, const QStringList& columns, const QStringList& cells) {
                const Ref<TDatebaseVO> row = classes.Make(table.Identifier);
                FieldsFromCells(columns, cells, *row);
                row->Derive(); // finds what is wrong in a cell
                WriteFields(to, *row);
            };
        }
        return made;
    }();
    return forms;
}
