/*
 * Defines the bodies of the six fairy messages and pairs each request with its reply. Every struct
 * lists its members to a visitor through Fields, so one listing serves whatever visitor is passed
 * in. The visitor meets them in the order of the calls, which makes that order part of the format.
 * The Exchange constants then tie the body types to their packet identifiers.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Items/RewardPacket.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TSixFairyAttribute {
    quint32 Step = 0, Experience = 0, GoldTimes = 0;
    template <class V> void Fields(V& v) { v("Step", Step)("Experience", Experience)("GoldTimes", GoldTimes); }
};
struct TSixFairyPractice {
    quint32 Type = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Type", Type)("Count", Count); }
};
struct TSixFairyPracticed {
    quint32 Type = 0;
    // These two are signed, unlike the other counters here.
    qint32 Doubled = 0, Tripled = 0; // practices that went so well
    quint32 Step = 0, Gained = 0, Experience = 0, Times = 0;
    template <class V> void Fields(V& v) {
        // The sequence runs on across both statements: Gained follows directly after Step.
        v("Type", Type)("Doubled", Doubled)("Tripled", Tripled)("Step", Step);
        v("Gained", Gained)("Experience", Experience)("Times", Times);
    }
};
struct TSixFairyBreakthrough {
    quint32 Kind = 0, Success = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Success", Success); }
};
struct TSixFairyRewards {
    QList<TRewardPacket> Rewards;
    // The list is wrapped with a qint16 count, so it can't carry more than 32767 rewards.
    template <class V> void Fields(V& v) { v("Rewards", As<Counted<qint16>>(Rewards)); }
};
struct TSixFairyStages {
    quint32 Stage = 0;
    quint32 RewardTaken = 0;
    quint32 Challenges = 0; // of today
    // Nested as one field, this uses the same counted form as the reply to Collect.
    TSixFairyRewards Waiting;
    quint32 Statue = 0;
    template <class V> void Fields(V& v) {
        v("Stage", Stage)("RewardTaken", RewardTaken)("Challenges", Challenges)("Waiting", Waiting)("Statue", Statue);
    }
};
struct TSixFairyFought {
    quint32 Stage = 0; // where he stands now
    quint32 Free = 0;  // the fight doesn't count among those of the day
    template <class V> void Fields(V& v) { v("Stage", Stage)("Free", Free); }
};

namespace SixFairy {
using namespace CONST_NETWORK;
// The request comes first and the reply second, both in the template arguments and in the
// identifiers. TNothing marks a request without a body.
inline constexpr Exchange<TNothing, TSixFairyAttribute> Attribute{PACKETID_CS_SixFairyMan_AttributeInitili_Req,
                                                                  PACKETID_SC_SixFairyMan_AttributeInitili_Ret};
inline constexpr Exchange<TSixFairyPractice, TSixFairyPracticed> Practice{PACKETID_CS_SixFairyMan_Practice_Req,
                                                                          PACKETID_SC_SixFairyMan_Practice_Ret};
// The request is a bare quint32 here, while Practice sends a struct with a type and a count.
inline constexpr Exchange<quint32, TSixFairyBreakthrough> Breakthrough{PACKETID_CS_SixFairyMan_Breakthrough_Req,
                                                                       PACKETID_SC_SixFairyMan_Breakthrough_Ret};
inline constexpr Exchange<TNothing, TSixFairyRewards> Collect{PACKETID_CS_SixFairyMan_GetReward_Req,
                                                              PACKETID_SC_SixFairyMan_GetReward_Ret};
// Both directions carry a bare quint32, so the body types don't tell request and reply apart.
inline constexpr Exchange<quint32, quint32> ChangeStatue{PACKETID_CS_SixFairyMan_ChangeStatue_Req,
                                                         PACKETID_SC_SixFairyMan_ChangeStatue_Ret};
inline constexpr Exchange<TNothing, TSixFairyStages> Stages{PACKETID_CS_SixFairyMan_CustomsInitili_Req,
                                                            PACKETID_SC_SixFairyMan_CustomsInitili_Ret};
// The request names no stage; the reply says which one the player has afterwards.
inline constexpr Exchange<TNothing, TSixFairyFought> Combat{PACKETID_CS_SixFairyMan_Combat_Req,
                                                            PACKETID_SC_SixFairyMan_Combat_Ret};
} // namespace SixFairy
