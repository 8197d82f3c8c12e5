#pragma once

#include "Platform/Fields.h"

// One reward as the server sends it. A list of them has an i16 count.
struct TRewardPacket {
    qint16 Type = 0;
    quint32 ID = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("ID", ID)("Count", Count); }
};

// Rewards of one kind and number as one, in the order in which they first came.
inline QList<TRewardPacket> MergedRewards(const QList<TRewardPacket>& rewards) {
    QList<TRewardPacket> merged;
    for (const TRewardPacket& reward : rewards) {
        const auto same = std::ranges::find_if(
            merged, [&](const auto& each) { return each.Type == reward.Type && each.ID == reward.ID; });
        if (same == merged.end()) merged += reward;
        else same->Count += reward.Count;
    }
    return merged;
}
