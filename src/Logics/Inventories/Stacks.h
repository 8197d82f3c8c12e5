#pragma once

#include "Platform/Object.h"

#include <QList>

// Splits what doesn't fit into one cell of a screen: each cell with more than `most(cell)` is followed by clones with
// the rest. Where that is less than 1 nothing is split.
template <class Cell, class Most, class Clone>
void SplitStacks(QList<Ref<Cell>>& cells, qint32 Cell::*amount, Most&& most, Clone&& clone) {
    for (qsizetype i = 0; i < cells.size(); ++i) {
        Cell& cell = *cells[i];
        const qint32 fits = most(cell);
        if (fits < 1 || cell.*amount <= fits) continue;
        const Ref<Cell> rest = clone(cell);
        (*rest).*amount = cell.*amount - fits;
        cell.*amount = fits;
        cells.insert(i + 1, rest);
    }
}
