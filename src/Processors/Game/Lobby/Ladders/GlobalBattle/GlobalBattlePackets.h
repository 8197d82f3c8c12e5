/*
 * Pairs each request of the global battle with its answer, and lays out the two answers that are
 * particular to it. Fields names the members in the order in which they travel, so a change of
 * that order changes the packet itself. The exchanges state what is sent, what is received and, as
 * a third type, qint32 or void.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Logics/GlobalBattle/TGlobalBattle.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Info's exchange has void as its third type, so Result is read here like any other field.
struct TGlobalBattleInfo {
    qint32 Result = 0; // it says nothing: what follows always counts
    qint32 RestPlayCount = 0, WinCount = 0;
    QList<TGlobalBattleReport> Reports; // the latest first
    template <class V> void Fields(V& v) {
        v("Result", Result)("RestPlayCount", RestPlayCount)("WinCount", WinCount)("Reports", Reports);
    }
};
// A SelfRank of 0 means that no place is known. IsReward is compared with REWARD_Waits.
struct TGlobalBattleRanking {
    quint32 SelfRank = 0, SelfScore = 0, IsReward = 0;
    QList<TGlobalBattleRank> Ranks;
    QList<TFixedAward> Reward; // that his place brings
    template <class V> void Fields(V& v) {
        v("SelfRank", SelfRank)("SelfScore", SelfScore)("IsReward", IsReward)("Ranks", Ranks)("Reward", Reward);
    }
};

inline constexpr Exchange<TNothing, TNothing, qint32> GlobalBattleApply{CONST_NETWORK::PACKETID_CS_GlobalBattle_Apply,
                                                                        CONST_NETWORK::PACKETID_SC_GlobalBattle_Apply};
// The answer holds the whole score after the match, not the gain; Fought works out the difference
// from the score it knew before.
inline constexpr Exchange<TNothing, qint32, qint32> GlobalBattleFight{// the new score
                                                                      CONST_NETWORK::PACKETID_CS_GlobalBattle_Fight,
                                                                      CONST_NETWORK::PACKETID_SC_GlobalBattle_Fight};
inline constexpr Exchange<TNothing, TNothing, qint32> GlobalBattleReward{
    CONST_NETWORK::PACKETID_CS_GlobalBattle_Reward, CONST_NETWORK::PACKETID_SC_GlobalBattle_Reward};
inline constexpr Exchange<TNothing, TGlobalBattleRanking, qint32> GlobalBattleRank{
    CONST_NETWORK::PACKETID_CS_GlobalBattle_Rank, CONST_NETWORK::PACKETID_SC_GlobalBattle_Rank};
inline constexpr Exchange<TNothing, TGlobalBattleInfo, void> GlobalBattleInfo{
    CONST_NETWORK::PACKETID_CS_GlobalBattle_Info, CONST_NETWORK::PACKETID_SC_GlobalBattle_Info};
inline constexpr Exchange<TPointMallBuy, TNothing, qint32> GlobalBattleBuy{CONST_NETWORK::PACKETID_CS_GlobalBattle_Buy,
                                                                           CONST_NETWORK::PACKETID_SC_GlobalBattle_Buy};
inline constexpr Exchange<TNothing, TGlobalBattleUsers, void> GlobalBattleHisUser{
    // comes unasked
    CONST_NETWORK::PACKETID_CS_GlobalBattle_HisUser, CONST_NETWORK::PACKETID_SC_GlobalBattle_HisUser};
