#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// A part of a ranking event. What it shows belongs to its window.
class TBaseRank : public Object {
public:
    qint32 Identify = 0;
};
class TTodayRank : public TBaseRank {};
class TYesterdayRank : public TBaseRank {};
class TTotalRank : public TBaseRank {};
class TMyRank : public TBaseRank {};

// An event with a ranking of each day and one of all days.
class TActiveRankDatas : public Object {
public:
    static constexpr qint32 RANK_COUNT = 4;
    void Construct();

    qint32 ActivityID = 0, ActivityIndex = 0;
    qint32 IsEnd = 0;
    QList<Ref<TBaseRank>> RankDatas; // today, yesterday, all days, the player's own: 1 to 4
    qint32 TotalScore = 0, TodayScore = 0;
    qint32 TotalRank = 0, TodayRank = 0;
    // For each place of a ranking.
    QList<TInventories> TodayRewards, TodaySpecials, TotalRewards, TotalSpecials;
    QList<qint32> TodayCommand, TotalCommand; // the score that the reward needs

    QStringList DescList, DescListNew; // as the server sent them, and to show
    void InitDescListNew() {           // once
        if (DescListNew.value(0).isEmpty()) TDescription::Resolve(DescList, DescListNew);
    }

    Ptr<TBaseRank> GetRankByIdentify(qint32 id) const;
    Ptr<TBaseRank> GetActivityByIndex(qint32 index) const { return RankDatas.value(index).Get(); }
    // By RANK_TYPE_*, where all but RANK_TYPE_3 are of the day. The kind is 0 for rewards, else specials.
    Ptr<const TInventories> GetInventoriesByType(qint32 rankType, qint32 kind, qint32 index) const;
    qint32 GetCommandByType(qint32 rankType, qint32 index) const; // 0: none needed
    QString GetCommandStringByType(qint32 rankType, qint32 index) const;
};

// The same of newer events.
class TActiveRankDataNew : public Object {
public:
    qint32 CurMyRank = 0, RankPoint = 0;
    // For each place.
    TBoxes RankGiftList;
    QList<qint32> ScoreCommand; // the score that the reward needs
    QList<TInventories> RankSpecialList;
    QList<Ref<TConsumeRankInfo>> RankPlayerList;
};
