/*
 * Parses text cells: one function looks up a key in a JSON record, another cuts `a_b|c_d` into two
 * lists of equal length.
 */
#include "Logics/DatebaseVO/Cells.h"

namespace Cells {
Value Json(const QString& cell) { return cell.isEmpty() ? Value() : Value::FromJson(cell); }

Value Member(const QString& cell, QStringView key) {
    const Value record = Json(cell);
    // An empty cell passes this check and is looked up as none; only a filled one must have the
    // key.
    if (!record.IsNone() && !record.Has(key)) throw Failure(u"No \"%1\""_s.arg(key));
    return record[key];
}

std::pair<QList<quint32>, QList<quint32>> Pairs(const QString& cell) {
    std::pair<QList<quint32>, QList<quint32>> pairs;
    for (const QString& pair : cell.split(u'|')) {
        const auto pieces = Split<quint32>(pair, u'_');
        // A missing piece counts as 0, so `1001|1002_3` gives [1001, 1002] and [0, 3], and an
        // empty cell gives one pair of zeros.
        pairs.first += pieces.value(0);
        pairs.second += pieces.value(1);
    }
    return pairs;
}
} // namespace Cells
