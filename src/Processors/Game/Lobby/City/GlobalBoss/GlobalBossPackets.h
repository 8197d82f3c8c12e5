/*
 * Holds the bodies that travel between client and server for the global boss, and pairs each
 * request with its reply. Every struct names its members to a visitor in Fields; a member left out
 * there stays unknown to the visitor, so the two must change together. The constants at the end
 * tie a request type, a reply type and two packet ids into one exchange, which a window asks
 * through its questions or, where the request has no body, sends by its Asks alone.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Logics/Items/RewardPacket.h"
#include "Processors/Game/Lobby/Common/Widgets/LadderPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TGlobalbossStages {
    qint32 Current = 0; // the stage that is shown first
    QList<Ref<TGlobalboss>> Stages;
    template <class V> void Fields(V& v) { v("Current", Current)("Stages", Stages); }
};
// The sender works Flag out from the stage's row: a Need of 5 gives 1, a Need of 0 gives 0.
struct TGlobalbossFight {
    qint32 Stage = 0, Flag = 0; // 1: the stage has a need
    template <class V> void Fields(V& v) { v("Stage", Stage)("Flag", Flag); }
};
// Serves as request and as reply. The reply names the box that was taken, so the receiver can mark
// it without remembering what it asked for.
struct TGlobalbossBox {
    qint32 Chapter = 0, Award = 0; // from 1
    template <class V> void Fields(V& v) { v("Chapter", Chapter)("Award", Award); }
};
struct TGlobalbossChapters {
    QList<Ref<TGlobalbossChapter>> Chapters, NewChapters; // of the two tracks
    qint32 CurChapterId = 0, CurNewChapterId = 0;
    template <class V> void Fields(V& v) {
        v("Chapters", Chapters)("NewChapters", NewChapters)("CurChapterId", CurChapterId)("CurNewChapterId",
                                                                                          CurNewChapterId);
    }
};
struct TGlobalbossRanking {
    struct TPlace {
        qint32 Rank = 0;
        QString UserName, ServerName;
        qint32 StarNum = 0;
        template <class V> void Fields(V& v) {
            v("Rank", Rank)("UserName", UserName)("ServerName", ServerName)("StarNum", StarNum);
        }
    };
    static constexpr qint32 REWARD_Waits = 0, REWARD_Taken = 1;

    QList<TPlace> GlobalbossRanks;
    qint32 SingleRank = 0, LastRank = 0; // his own place now, and the one that the reward is for
    // Starts as taken, so a ranking that has not been read yet does not claim a waiting reward.
    qint32 RewardStatus = REWARD_Taken;
    template <class V> void Fields(V& v) {
        v("GlobalbossRanks", GlobalbossRanks)("SingleRank", SingleRank)("LastRank", LastRank)("RewardStatus",
                                                                                              RewardStatus);
    }
};
struct TGlobalbossRankReward {
    QList<TFixedAward> Rewards;
    // This list goes through Counted with a qint16, unlike the lists above, which are handed over
    // as they are.
    template <class V> void Fields(V& v) { v("Rewards", As<Counted<qint16>>(Rewards)); }
};

inline constexpr Exchange<TNothing, TGlobalbossChapters, void> GlobalBossChapter{
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Chapter_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Chapter_Ret};
inline constexpr Exchange<qint32, TGlobalbossStages, qint32> GlobalBossInfo{
    // a chapter
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Info_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Info_Ret};
inline constexpr Exchange<TGlobalbossFight, Ref<TGlobalboss>> GlobalBossFight{
    // the stage as it is afterwards
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Fight_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Fight_Ret};
inline constexpr Exchange<TGlobalbossBox, TGlobalbossBox, qint32> GlobalBossReward{
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Reward_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Reward_Ret};
inline constexpr Exchange<TNothing, TGlobalbossRanking, qint32> GlobalBossRank{
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Rank_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Rank_Ret};
inline constexpr Exchange<TNothing, TGlobalbossRankReward, qint32> GlobalBossRankReward{
    CONST_NETWORK::PACKETID_CS_GlobalBoss_Rank_Reward_Req, CONST_NETWORK::PACKETID_SC_GlobalBoss_Rank_Reward_Ret};
