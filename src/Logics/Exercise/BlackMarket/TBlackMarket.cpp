/*
 * Unlocks gifts by score and reports a gift to collect or goods whose refresh time has come, that
 * very moment included.
 */
#include "Logics/Exercise/BlackMarket/TBlackMarket.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Exercise/Boxes.h"

void TBlackMarket::ChangeStatus() { Boxes::Unlock(GiftList, Score); }
bool TBlackMarket::IsGetReward() const { return Boxes::Any(GiftList); }
bool TBlackMarket::CanCollect() { return IsGetReward() || FreshTime <= qint64(STimingCore->GetServerTick()); }
