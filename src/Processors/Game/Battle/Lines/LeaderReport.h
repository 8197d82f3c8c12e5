#pragma once

#include "Logics/Battle/model/TBattleInfo.h"

// A battle of two sides as one of their leaders alone. Each of them has the health of his whole side, and each turn
// becomes a blow of either: what his side has done to the other one in it, and how it was healed. A side without a
// leader stays empty.
Ref<TBattleInfo> MakeFightReport(const TBattleInfo& report, quint32 battleType, const QList<quint32>& leaders);
