#pragma once

#include <QList>

// Records that stand in JSON cells. What a cell lacks is 0.

// So much of what the kind and its code name: an item or a currency. Each group of tables has its own word for it.
struct TFixedAward {
    quint32 Type = 0, Code = 0, Amount = 0;
    template <class V> void Fields(V& v) { v("type", Type)("code", Code)("amount", Amount); }
};
using TTaskReward = TFixedAward;
using TDailyTaskReward = TFixedAward;
using TCrossServerWarReward = TFixedAward;
using TSignForReward = QList<TFixedAward>;

// The same with the least and the most that it can be.
struct TChallengeReward {
    quint32 Type = 0, Code = 0, Min = 0, Max = 0;
    template <class V> void Fields(V& v) { v("type", Type)("code", Code)("min", Min)("max", Max); }
};
