/*
 * Describes the two exchanges of the boss challenge: one loads the whole state of the event, the
 * other carries a player's wish and its answer. Every struct hands its members to a visitor
 * through Fields, so one list of names and members serves whatever visitor comes. In the second
 * exchange Type decides which values a wish needs and which part of the reply is filled.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Foundation/Network/Exchange.h"
#include "Logics/DatebaseVO/VO/Json/Rewards.h"
#include "Resources/Constants/CONST_NETWORK.h"

// How the event stands, and how the player does in it. The names are those of TChallenge.
struct TChallengeInfo {
    struct TPlace {
        qint32 Rank = 0;
        QString UserName, ServerID;
        qint32 Level = 0;
        UInt64 FightPower;
        QString Desc; // the harm
        // The order of these calls is part of the format: a member that is moved, added or left
        // out here changes what the visitor sees.
        template <class V> void Fields(V& v) {
            v("Rank", Rank)("UserName", UserName)("ServerID", ServerID)("Level", Level)("FightPower", FightPower);
            v("Desc", Desc);
        }
    };
    struct TBox {
        qint32 Identify = 0, Status = 0, Count = 0;
        template <class V> void Fields(V& v) { v("Identify", Identify)("Status", Status)("Count", Count); }
    };
    qint32 CurBoss = 0, Point = 0, BeginTime = 0, EndTime = 0;
    qint32 ChallengeMax = 0, CurCount = 0, TotalCount = 0, LimitCount = 0, CurPrice = 0;
    QList<quint32> FrontList, MiddleList, BackList;
    qint32 CurRank = 0;
    QString CurHurt;
    QList<TPlace> RankList;
    QList<TBox> DailyReward;
    template <class V> void Fields(V& v) {
        v("CurBoss", CurBoss)("Point", Point)("BeginTime", BeginTime)("EndTime", EndTime);
        v("ChallengeMax", ChallengeMax)("CurCount", CurCount)("TotalCount", TotalCount)("LimitCount", LimitCount);
        v("CurPrice", CurPrice)("FrontList", FrontList)("MiddleList", MiddleList)("BackList", BackList);
        v("CurRank", CurRank)("CurHurt", CurHurt)("RankList", RankList)("DailyReward", DailyReward);
    }
};

// What the player does: the values and the text depend on it.
struct TChallengeWish {
    // These numbers go out in Type and come back in the reply, where TChallengeReply::Fields
    // switches on them; a new one needs a case there too.
    static constexpr quint32 REQ_TYPE_BUY_FIGHT_COUNT = 1, REQ_TYPE_FIGHT = 2;
    static constexpr quint32 REQ_TYPE_EXCHANGE_ITEM = 3;    // the offer, and how many
    static constexpr quint32 REQ_TYPE_GER_DAILY_REWARD = 4; // the box

    quint32 Type = 0;
    QList<quint32> Values;
    QString Text;
    // Values alone is wrapped in a qint16 count; the lists of the other structs go to the visitor
    // as they are.
    template <class V> void Fields(V& v) { v("Type", Type)("Values", As<Counted<qint16>>(Values))("Text", Text); }
};
struct TChallengeReply {
    quint32 Type = 0; // of the wish
    qint16 Unused = 0;
    quint32 ChallengeMax = 0, CurCount = 0, LimitCount = 0, CurPrice = 0;
    QList<quint32> Refused; // heroes that may not fight this boss; none: the battle begins
    quint32 Identify = 0;   // the offer or the box
    QList<TFixedAward> Rewards;
    quint32 Point = 0;
    // Type must be visited first, because the switch reads it to choose the rest. With Type 4 the
    // visitor gets Identify, Rewards and Point, and the counts and Refused keep their defaults. An
    // unlisted Type ends after Unused.
    template <class V> void Fields(V& v) {
        v("Type", Type)("Unused", Unused);
        switch (Type) {
        case TChallengeWish::REQ_TYPE_BUY_FIGHT_COUNT:
            v("ChallengeMax", ChallengeMax)("CurCount", CurCount)("LimitCount", LimitCount)("CurPrice", CurPrice);
            break;
        case TChallengeWish::REQ_TYPE_FIGHT:
            v("Refused", Refused);
            break;
        case TChallengeWish::REQ_TYPE_EXCHANGE_ITEM:
            v("Identify", Identify)("Point", Point);
            break;
        case TChallengeWish::REQ_TYPE_GER_DAILY_REWARD:
            v("Identify", Identify)("Rewards", Rewards)("Point", Point);
            break;
        }
    }
};

inline constexpr Exchange<TNothing, TChallengeInfo, qint32> ChallengeInfo{
    CONST_NETWORK::PACKETID_CS_Challenge_LoadInfoReq, CONST_NETWORK::PACKETID_SC_Challenge_LoadInfoRet};
inline constexpr Exchange<TChallengeWish, TChallengeReply, qint32> ChallengeCommon{
    CONST_NETWORK::PACKETID_CS_Challenge_CommonReq, CONST_NETWORK::PACKETID_SC_Challenge_CommonRet};
