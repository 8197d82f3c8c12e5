/*
 * Derives price and missing players from those signed up.
 */
#include "Logics/Exercise/GroupBuying/TGroupBuying.h"

// In 64 bits, so that no product wraps.
qint32 TGroupBuying::CurPrice() const {
    const qint64 groups = MinPeople == 0 ? 0 : qint64(CurPeople) / MinPeople;
    return qint32(std::max<qint64>(OrigPrice - groups * DropGold, MinPrice));
}

qint32 TGroupBuying::GetNextLevelNeedPeople() const {
    // With 20 people in groups of 10 this gives 10, not 0.
    return MinPeople == 0 ? 0 : qint32(MinPeople - qint64(CurPeople) % MinPeople);
}
