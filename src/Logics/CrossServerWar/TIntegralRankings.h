/*
 * Holds the rows of the ranking by value, in the order of arrival until Sort is called.
 */
#pragma once

#include "Platform/Fields.h"
#include "Platform/Object.h"

// A place in the war's ranking by score.
struct TIntegralRanking {
    quint32 CurRanking = 0;
    QString PlayerName, ServerName;
    quint32 Score = 0;
    template <class V> void Fields(V& v) {
        v("CurRanking", CurRanking)("PlayerName", PlayerName)("ServerName", ServerName)("Score", Score);
    }
};

class TIntegralRankings {
public:
    qint32 Count() const { return qint32(FRankings.size()); }
    // The pointer leads into the list itself, so don't keep it across Add, Clear or Sort. An index
    // out of range gives null.
    Ptr<const TIntegralRanking> GetIntegralRankingByIndex(qint32 index) const {
        return index >= 0 && index < Count() ? &FRankings[index] : nullptr;
    }
    void Add(const TIntegralRanking& ranking) { FRankings.append(ranking); }
    void Clear() { FRankings.clear(); }
    // Lowest CurRanking first; rows with the same place keep their order.
    void Sort() { std::ranges::stable_sort(FRankings, {}, &TIntegralRanking::CurRanking); }

private:
    QList<TIntegralRanking> FRankings;
};
