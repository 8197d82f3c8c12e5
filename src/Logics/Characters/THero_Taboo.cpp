/*
 * Keeps FTabooMounted to one cell for each identifier, with repeats held as counts in the cell.
 * Each method finds the cell by a linear search, where -1 means that it isn't there.
 */
#include "Logics/Characters/THero.h"

namespace {
qsizetype IndexOf(const QList<Ref<TabooDataCell>>& cells, quint32 identifier) {
    for (qsizetype i = 0; i < cells.size(); ++i)
        if (cells[i]->Identifier() == identifier) return i;
    return -1;
}
} // namespace

void THero::AddTaboo(TabooDataCell* cell) {
    const qsizetype index = IndexOf(FTabooMounted, cell->Identifier());
    if (index < 0) FTabooMounted.append(cell);
    else ++FTabooMounted[index]->SkillCount;
}

void THero::AddTabooCopy(TabooDataCell* cell) {
    const qsizetype index = IndexOf(FTabooMounted, cell->Identifier());
    // Here the count is replaced, not added to, and 0 takes a mounted skill away.
    if (index < 0) FTabooMounted.append(cell);
    else if (cell->SkillCount == 0) FTabooMounted.removeAt(index);
    else FTabooMounted[index]->SkillCount = cell->SkillCount;
}

// Adding counts in SkillCount, and deleting in Count: a skill with a Count of 1 goes at the second time.
void THero::DeleteTabooById(quint32 identifier) {
    const qsizetype index = IndexOf(FTabooMounted, identifier);
    if (index < 0) return;
    if (FTabooMounted[index]->Count > 0) --FTabooMounted[index]->Count;
    else FTabooMounted.removeAt(index);
}
