/*
 * Keeps the last packet's spending and awards, and derives the level from the spending on each
 * call.
 */
#include "Logics/Vip/TConsumeVipData.h"

#include "Logics/DatebaseVO/VO/VipRows.h"

qint32 TConsumeVipData::VipLevel() const {
    qint32 level = 0;
    // Rows may come in any order: 300 spent against 100 for level 1 and 500 for level 2 gives 1.
    for (const TConsumeVip* row : AllRows<TConsumeVip>())
        if (row->ConsumeCount <= ConsumeMoney) level = std::max(level, qint32(row->Identifier()));
    return level;
}

void TConsumeVipData::Set(const TConsumeVipPacket& packet) {
    ConsumeMoney = packet.ConsumeMoney;
    DailyAward = packet.DailyAward;
    VipAward.clear();
    Daybuy.clear();
    for (const TConsumeVipLevel& level : packet.Levels) {
        VipAward[level.Level] = level.Award;
        Daybuy[level.Level] = level.Daybuy;
    }
}
