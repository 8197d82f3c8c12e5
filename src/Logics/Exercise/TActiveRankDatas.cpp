/*
 * Sets up the four rankings of an event and looks up what a place in them wins and the score it
 * needs. The lookups test their index, so a place without an entry gives null, 0 or an empty text.
 */
#include "Logics/Exercise/TActiveRankDatas.h"

#include "Foundation/Utilities/TUtilityString.h"

void TActiveRankDatas::Construct() {
    RankDatas = {Create<TTodayRank>(), Create<TYesterdayRank>(), Create<TTotalRank>(), Create<TMyRank>()};
    for (qint32 i = 0; i < RANK_COUNT; ++i) RankDatas[i]->Identify = i + 1;
}

Ptr<TBaseRank> TActiveRankDatas::GetRankByIdentify(qint32 id) const {
    for (const auto& rank : RankDatas)
        if (rank->Identify == id) return rank;
    return nullptr;
}

Ptr<const TInventories> TActiveRankDatas::GetInventoriesByType(qint32 rankType, qint32 kind, qint32 index) const {
    const bool total = rankType == TBaseActivity::RANK_TYPE_3;
    // Kind 0 with RANK_TYPE_3 picks TotalRewards, kind 1 with RANK_TYPE_1 picks TodaySpecials. The
    // result points into the list itself, so it holds only until that list changes.
    const auto& rewards = kind == 0 ? (total ? TotalRewards : TodayRewards) : (total ? TotalSpecials : TodaySpecials);
    return index >= 0 && index < rewards.size() ? &rewards[index] : nullptr;
}

qint32 TActiveRankDatas::GetCommandByType(qint32 rankType, qint32 index) const {
    // value() gives 0 past either end, and a negative score counts as none needed.
    return std::max((rankType == TBaseActivity::RANK_TYPE_3 ? TotalCommand : TodayCommand).value(index), 0);
}

QString TActiveRankDatas::GetCommandStringByType(qint32 rankType, qint32 index) const {
    const qint32 score = GetCommandByType(rankType, index);
    return score > 0 ? TUtilityString::Format(DescList.value(1), score) : u""_s;
}
