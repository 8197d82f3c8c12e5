/*
 * Builds, once per run, the map from a table's name to the function that turns one row of text
 * cells into a binary record. Such a function makes a fresh row object for the table's identifier,
 * fills it from the cells, refuses forbidden negatives, lets the row derive its values and only
 * then writes the fields.
 */
#include "content/Tables.h"

#include "Logics/DatebaseVO/TRowClasses.h"

#include <QRegularExpression>

namespace {
// Places, and columns in which a number below 0 means none.
constexpr Text BELOW_ZERO[] = {u"AddAction",     u"ArrowX",   u"ArrowY",        u"OffsetY",        u"PivotX", u"PivotY",
                               u"PreLittleStar", u"PrePoint", u"RelationLayer", u"RelationModule", u"X",      u"Y"};

// Looks at each cell both as a parsed number and as raw text, since an amount inside a list is no
// number field. `[{"amount": -5}]` is therefore refused in every column, even in those of
// BELOW_ZERO.
void CheckNumbers(const QStringList& columns, const QStringList& cells, const TDatebaseVO& row) {
    static const QRegularExpression amount(u"\"amount\": *-"_s);
    for (qsizetype i = 0; i < columns.size(); ++i) {
        const Value value = FieldByName(row, columns[i]);
        const bool below = value.IsNumber() && value.ToReal() < 0 &&
                           std::ranges::none_of(BELOW_ZERO, [&](Text each) { return each == columns[i]; });
        if (below || cells[i].contains(amount)) throw Failure(u"%1 can't be below 0"_s.arg(columns[i]));
    }
}
} // namespace

const QHash<QString, TRowForm>& TableForms() {
    static TFeatures features;
    static const TRowClasses classes(features);
    static const auto forms = [] {
        QHash<QString, TRowForm> made;
        for (const auto& table : CONST_DATEBASEVO::RESOURCESID_DATEBASE) {
            // A table without a row class gets no entry, and MakeDatabase refuses a text for it.
            if (!classes.Make(table.Identifier)) continue;
            made[table.Name] = [&table](ByteBuffer& to, const QStringList& columns, const QStringList& cells) {
                const Ref<TDatebaseVO> row = classes.Make(table.Identifier);
                FieldsFromCells(columns, cells, *row);
                CheckNumbers(columns, cells, *row);
                row->Derive(); // finds what is wrong in a cell
                WriteFields(to, *row);
            };
        }
        return made;
    }();
    return forms;
}
