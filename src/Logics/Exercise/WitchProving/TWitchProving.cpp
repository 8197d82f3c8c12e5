/*
 * Finds the gap to the next level by taking the first score above Score, so ExchangeVect must
 * ascend.
 */
#include "Logics/Exercise/WitchProving/TWitchProving.h"

qint32 TWitchProving::NextNeedNum() const {
    for (const qint32 score : BarGift ? BarGift->ExchangeVect : QList<qint32>())
        if (score > Score) return score - Score;
    return 0;
}
