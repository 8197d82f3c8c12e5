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
    quint32 PerRank = 0, PerScore = 0, DiffScore = 0;   // the player's own, and what he lacks for the next reward
    qint32 CurReturn = 0, NextReturn = 0, DiffGold = 0; // percent of his gold, now and next, and what he lacks for it
    QList<TEventRankInfo> RankInfoList;
    QList<TEventRankReward> RankRewardList; // not told with the rest
    template <class V> void Fields(V& v) {
        v("PerRank", PerRank)("PerScore", PerScore)("DiffScore", DiffScore);
        v("CurReturn", CurReturn)("NextReturn", NextReturn)("DiffGold", DiffGold);
        v("RankInfoList", As<Counted<quint16>>(RankInfoList));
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

class TRankEvent {
public:
    quint32 Identify = 0, BeginTime = 0, EndTime = 0, PayEndTime = 0; // server time
    TDescription ActivityName, ActivityDesc;
    TDescription Desc5, Desc6, Desc7; // tips about the two rankings, and the help
    TEventRanking Ranking;
    TPerRewards Rewards;
    bool NeedConfig = true; // the server is still to be asked for what the places bring

    // He has a new score. True: a reward waits for him.
    bool CheckAwardStatus(quint32 score) {
        Rewards.PerScore = score;
        for (TPerReward& reward : Rewards.PerRewardList)
            if (reward.Status == TPerReward::STATUS_Missed && score >= reward.Score)
                reward.Status = TPerReward::STATUS_CanGet;
        return std::ranges::any_of(Rewards.PerRewardList, &TPerReward::CanGet);
    }

protected:
    template <class V> void Times(V& v) {
        v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime)("PayEndTime", PayEndTime);
    }
};

// Who buys the most gold during the event. A place brings one item, and that is told each time.
class TRechargeRank : public TRankEvent {
public:
    template <class V> void Fields(V& v) {
        Times(v);
        v("ActivityName", ActivityName)("ActivityDesc", ActivityDesc);
        v("PerRank", Ranking.PerRank)("PerScore", Ranking.PerScore)("DiffScore", Ranking.DiffScore);
        v("RankInfoList", As<Counted<quint16>>(Ranking.RankInfoList));
        v("RankRewardList", As<TItemRewards>(Ranking.RankRewardList));
    }

private:
    struct TItemRewards {
        static void Read(ByteBuffer& from, QList<TEventRankReward>& rewards) {
            ReadList(from, from.Read<quint16>(), rewards, [&](TEventRankReward& reward) {
                reward.MinLimit = from.Read<quint32>();
                reward.MaxLimit = from.Read<quint32>();
                reward.Items = {ReadRecord<TEventItem>(from)};
            });
        }
        static void Write(ByteBuffer& to, const QList<TEventRankReward>& rewards) {
            to.Write<quint16>(quint16(rewards.size()));
            for (const TEventRankReward& reward : rewards) {
                to.Write<quint32>(reward.MinLimit);
                to.Write<quint32>(reward.MaxLimit);
                WriteFields(to, reward.Items.value(0));
            }
        }
    };
};

// Who spends the most, of gold and of gift certificates.
class TConsumeRank : public TRankEvent {
public:
    TEventRanking Ranking2;
    template <class V> void Fields(V& v) {
        Times(v);
        v("Ranking", Ranking)("Ranking2", Ranking2);
    }
};
// What follows only where it was asked for, after a byte that says so.
struct TConsumeRankConfig {
    TConsumeRank* Event;
    template <class V> void Fields(V& v) {
        v("ActivityName", Event->ActivityName)("ActivityDesc", Event->ActivityDesc)("Desc5", Event->Desc5);
        v("Desc6", Event->Desc6)("Desc7", Event->Desc7);
        v("RankRewardList", As<Counted<quint16>>(Event->Ranking.RankRewardList));
        v("RankRewardList2", As<Counted<quint16>>(Event->Ranking2.RankRewardList));
    }
};
