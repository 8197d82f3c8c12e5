#pragma once

#include "Logics/NewActivity/TRankEvents.h"

// A wheel for those who buy gold today: each level of the day brings a turn.
class TDayRechargeGift {
public:
    struct TBox {
        qint32 Status = 1, Level = 0; // 0: a turn waits
        QList<TEventItem> Items;
        template <class V> void Fields(V& v) {
            v("Status", Status)("Level", Level)("Items", As<Counted<quint16>>(Items));
        }
    };
    quint32 BeginTime = 0, EndTime = 0; // server time
    QList<TBox> BoxList;
    template <class V> void Fields(V& v) {
        v("BeginTime", BeginTime)("EndTime", EndTime)("BoxList", As<Counted<quint16>>(BoxList));
    }
    bool CheckStatus() const {
        return std::ranges::any_of(BoxList, [](const TBox& box) { return box.Status == 0; });
    }
};
struct TDayRechargeAward {
    struct TReward {
        qint32 Type = 0, Id = 0;
        quint32 Count = 0;
        template <class V> void Fields(V& v) { v("Type", Type)("Id", Id)("Count", Count); }
    };
    qint32 Rate = 1; // the sector, from 1
    QList<TReward> Rewards;
    template <class V> void Fields(V& v) { v("Rate", Rate)("Rewards", As<Counted<qint16>>(Rewards)); }
};

struct TChristmasRanking {
    TEventRanking Ranking;
    QList<TEventRankReward> RankSpecialList;
    template <class V> void Fields(V& v) {
        v("Ranking", Ranking)("RankRewardList", As<Counted<quint16>>(Ranking.RankRewardList));
        v("RankSpecialList", As<Counted<quint16>>(RankSpecialList));
    }
};

// Christmas: socks for what he spends, boxes for what he buys, and a ranking.
class TChristmasDay {
public:
    quint32 BeginTime = 0, EndTime = 0; // server time
    QStringList DescListNew;            // of the event, the gold he buys, the gold he spends, the socks he has used
    qint32 Score = 0, BoxNum = 0, SocksNum = 0, Consume = 0, Recharge = 0, UseSocks = 0;
    TEventRanking Ranking;                   // by points
    QList<TEventRankReward> RankSpecialList; // what the places get besides
    template <class V> void Fields(V& v) {
        v("BeginTime", BeginTime)("EndTime", EndTime)("DescListNew", DescListNew)("Score", Score)("BoxNum", BoxNum);
        v("SocksNum", SocksNum)("Consume", Consume)("Recharge", Recharge)("UseSocks", UseSocks);
    }
};
