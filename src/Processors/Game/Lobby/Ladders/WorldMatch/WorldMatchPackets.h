#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/WorldMatch/TWorldMatch.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Of the month: two rounds, with a rest after each.
constexpr bool IsWorldMatchDay(qint32 day) { return (day >= 2 && day <= 13) || (day >= 17 && day <= 28); }

struct TWorldMatchInfo {
    qint32 Result = 0;                               // it says nothing: what follows always counts
    qint32 CurTimes = 0, WinCount = 0, AddCount = 0; // challenges left, won, and bought today
    QList<TWorldMatchReport> Reports;                // the latest first
    template <class V> void Fields(V& v) {
        v("Result", Result)("CurTimes", CurTimes)("WinCount", WinCount)("AddCount", AddCount)("Reports", Reports);
    }
};
struct TWorldMatchRivals {
    quint32 SelfRank = 0;
    qint32 RewardConditon = 0;
    QList<Ref<TWorldMatchPlayerInfo>> Rivals;
    template <class V> void Fields(V& v) {
        v("SelfRank", SelfRank)("RewardConditon", RewardConditon)("Rivals", Rivals);
    }
};
struct TWorldMatchRanking {
    QList<TWorldMatchRank> Ranks;
    qint32 SelfRank = 0;
    template <class V> void Fields(V& v) { v("Ranks", Ranks)("SelfRank", SelfRank); }
};
struct TWorldMatchTimes {
    qint32 CurTimes = 0, AddCount = 0;
    template <class V> void Fields(V& v) { v("CurTimes", CurTimes)("AddCount", AddCount); }
};
struct TWorldMatchChallenge {
    quint32 Identifier0 = 0, Identifier1 = 0;
    template <class V> void Fields(V& v) { v("Identifier0", Identifier0)("Identifier1", Identifier1); }
};

inline constexpr Exchange<TWorldMatchChallenge, TNothing, qint32> WorldMatchBattle{
    CONST_NETWORK::PACKETID_CS_WorldMatch_Battle, CONST_NETWORK::PACKETID_SC_WorldMatch_Battle};
inline constexpr Exchange<TNothing, TNothing, qint32> WorldMatchReward{CONST_NETWORK::PACKETID_CS_WorldMatch_Reward,
                                                                       CONST_NETWORK::PACKETID_SC_WorldMatch_Reward};
inline constexpr Exchange<TNothing, TWorldMatchRanking, qint32> WorldMatchRank{
    CONST_NETWORK::PACKETID_CS_WorldMatch_Rank, CONST_NETWORK::PACKETID_SC_WorldMatch_Rank};
inline constexpr Exchange<TNothing, TWorldMatchInfo, void> WorldMatchInfo{CONST_NETWORK::PACKETID_CS_WorldMatch_Info,
                                                                          CONST_NETWORK::PACKETID_SC_WorldMatch_Info};
inline constexpr Exchange<TNothing, TWorldMatchRivals, void> WorldMatchUserInfo{
    CONST_NETWORK::PACKETID_CS_WorldMatch_UserInfo, CONST_NETWORK::PACKETID_SC_WorldMatch_UserInfo};
// Also in the bosses' shop, which sells for the same medals. The offers of both have numbers of their own.
inline constexpr Exchange<TPointMallBuy, TNothing, qint32> WorldMatchBuy{CONST_NETWORK::PACKETID_CS_WorldMatch_Buy,
                                                                         CONST_NETWORK::PACKETID_SC_WorldMatch_Buy};
inline constexpr Exchange<TNothing, TWorldMatchTimes, qint32> WorldMatchAddCount{
    CONST_NETWORK::PACKETID_CS_WorldMatch_AddCount, CONST_NETWORK::PACKETID_SC_WorldMatch_AddCount};

// The gifts for victories in a row: one for everybody, and one for those who have topped up.
struct TWorldMatchStreak {
    enum : qint32 { GIFT_Waits, GIFT_Taken, GIFT_Locked }; // he hasn't won so many times yet

    qint32 Identifier = 0; // a row of TGlobalArenaStreak
    qint32 Reward = GIFT_Locked, TopReward = GIFT_Locked;
    qint32 Count = 0; // how many times the second one can still be taken
    template <class V> void Fields(V& v) {
        v("Identifier", Identifier)("Reward", Reward)("TopReward", TopReward)("Count", Count);
    }
};
struct TWorldMatchGift {
    enum : qint32 { GIFTS_NORMAL = 1, GIFTS_TOPUP = 2 };

    qint32 Kind = 0, Identifier = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Identifier", Identifier); }
};

inline constexpr Exchange<TNothing, QList<TWorldMatchStreak>, void> WorldMatchStreakInfo{
    CONST_NETWORK::PACKETID_CS_WorldMatchStreak_Info, CONST_NETWORK::PACKETID_SC_WorldMatchStreak_Info};
inline constexpr Exchange<TWorldMatchGift, TWorldMatchGift, qint32> WorldMatchStreakReward{
    CONST_NETWORK::PACKETID_CS_WorldMatchStreak_Reward, CONST_NETWORK::PACKETID_SC_WorldMatchStreak_Reward};
