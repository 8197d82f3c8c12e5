#pragma once

#include "Logics/Exercise/TDescription.h"
#include "Logics/NewActivity/TEventItem.h"

// What the events have in which players are ranked.
struct TEventRankInfo {
    quint32 Identifier0 = 0, Identifier1 = 0, Rank = 0;
    QString Name;
    quint32 Score = 0, Server = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Rank", Rank)("Name", Name)("Score", Score);
        v("Server", Server);
    }
};
struct TEventRankReward { // of the places from MinLimit to MaxLimit
    quint32 MinLimit = 0, MaxLimit = 0;
    QList<TEventItem> Items;
    quint32 NeedSpend = 0;              // or points: who has less gets nothing
    qint32 BackRate = 0;                // of his gold comes back, in percent
    QList<qint32> ReturnRate, NeedGold; // more of it for those who spend more
    qint32 Kind = -1;                   // TYPE_IS_* of TBaseBox: what can be looked at
    quint32 Shown = 0;                  // its number, but for equipment
    template <class V> void Fields(V& v) {
        v("MinLimit", MinLimit)("MaxLimit", MaxLimit)("Items", As<Counted<quint16>>(Items))("NeedSpend", NeedSpend);
        v("BackRate", BackRate)("ReturnRate", As<Counted<quint16>>(ReturnRate));
        v("NeedGold", As<Counted<quint16>>(NeedGold))("Kind", Kind)("Shown", Shown);
    }
};
struct TEventRanking {
    quint32 PerRank = 0, PerScore = 0, DiffScore = 0; // the player's own, and what he lacks for the next reward
    qint32 CurReturn = 0, NextReturn = 0, DiffGold = 0; // percent of his gold, now and next, and what he lacks for it
    QList<TEventRankInfo> RankInfoList;
    QList<TEventRankReward> RankRewardList;
    template <class V> void Fields(V& v) {
        v("PerRank", PerRank)("PerScore", PerScore)("DiffScore", DiffScore);
        v("CurReturn", CurReturn)("NextReturn", NextReturn)("DiffGold", DiffGold);
        v("RankInfoList", As<Counted<quint16>>(RankInfoList))("RankRewardList", As<Counted<quint16>>(RankRewardList));
    }
};

// A reward for a score.
struct TPerReward {
    enum : qint32 { STATUS_Missed = -1, STATUS_CanGet = 0, STATUS_Taken = 1 };
    qint32 Identify = 0, Status = STATUS_Missed;
    bool CanGet() const { return Status == STATUS_CanGet; }
    quint32 Score = 0;
    QList<TEventItem> Items;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("Status", Status)("Score", Score)("Items", As<Counted<quint16>>(Items));
    }
};
struct TPerRewards {
    quint32 PerScore = 0;
    QList<TPerReward> PerRewardList;
    template <class V> void Fields(V& v) {
        v("PerScore", PerScore)("PerRewardList", As<Counted<quint16>>(PerRewardList));
    }
};

struct TRankEventInfo {
    quint32 Identify = 0, BeginTime = 0, EndTime = 0, PayEndTime = 0; // server time
    TDescription ActivityName, ActivityDesc;
    TDescription Desc5, Desc6, Desc7; // tips about the two rankings, and the help
    TEventRanking Ranking;
    template <class V> void Fields(V& v) {
        v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("PayEndTime", PayEndTime);
        v("ActivityName", ActivityName)("ActivityDesc", ActivityDesc)("Desc5", Desc5);
        v("Desc6", Desc6)("Desc7", Desc7)("Ranking", Ranking);
    }
};

// Who buys the most gold during the event.
class TRechargeRank : public TRankEventInfo {
public:
    TPerRewards Rewards;

    // He has a new score. True: a reward waits for him.
    bool CheckAwardStatus(quint32 score) {
        Rewards.PerScore = score;
        for (TPerReward& reward : Rewards.PerRewardList)
            if (reward.Status == TPerReward::STATUS_Missed && score >= reward.Score)
                reward.Status = TPerReward::STATUS_CanGet;
        return std::ranges::any_of(Rewards.PerRewardList, &TPerReward::CanGet);
    }
};

// Who spends the most, of gold and of gift certificates.
class TConsumeRank : public TRechargeRank {
public:
    TEventRanking Ranking2;
};
