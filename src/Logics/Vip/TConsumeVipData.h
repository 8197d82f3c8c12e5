#pragma once

#include "Platform/Fields.h"

#include <QHash>

struct TConsumeVipLevel {
    qint32 Level = 0, Award = 0, Daybuy = 0;
    template <class V> void Fields(V& v) { v("Level", Level)("Award", Award)("Daybuy", Daybuy); }
};
struct TConsumeVipPacket {
    qint32 ConsumeMoney = 0, DailyAward = 0;
    QList<TConsumeVipLevel> Levels;
    template <class V> void Fields(V& v) {
        v("ConsumeMoney", ConsumeMoney)("DailyAward", DailyAward)("Levels", Levels);
    }
};

// The VIP levels that come from spending gold.
class TConsumeVipData {
public:
    static constexpr qint32 AWARD_Waits = 1;

    qint32 ConsumeMoney = 0;
    qint32 DailyAward = 0;          // AWARD_Waits: can be taken now
    QHash<qint32, qint32> VipAward; // by level, the same
    QHash<qint32, qint32> Daybuy;   // by level: how many times its item can still be bought today

    qint32 VipLevel() const; // 0: none yet
    void Set(const TConsumeVipPacket& packet);
};
