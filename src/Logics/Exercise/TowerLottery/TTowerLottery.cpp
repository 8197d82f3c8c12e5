/*
 * Turns a cell of the current layer into its place in the flat LotteryStatus; a cell that does not
 * exist changes nothing.
 */
#include "Logics/Exercise/TowerLottery/TTowerLottery.h"

qint32 TTowerLottery::GetTotalIndexByCurIndex(qint32 cell) const {
    if (CurLayer < 1 || CurLayer > START_MOVE_BOX_INDEX.Count()) return -1;
    // The last layer has no successor, so MAX_COUNT ends it: layer 9 has 53 - 52 = 1 cell.
    const qint32 next = CurLayer < START_MOVE_BOX_INDEX.Count() ? START_MOVE_BOX_INDEX[CurLayer] : MAX_COUNT;
    const qint32 first = START_MOVE_BOX_INDEX[CurLayer - 1];
    // In layer 2, cell 9 gives 10 + 9 - 1 = 18, while cell 10 gives -1.
    return cell >= 1 && cell <= next - first ? first + cell - 1 : -1;
}

void TTowerLottery::SetLotteryStatusByCurIndex(qint32 cell, qint32 status) {
    const qint32 index = GetTotalIndexByCurIndex(cell);
    if (index >= 0 && index < LotteryStatus.size()) LotteryStatus[index] = status;
}
