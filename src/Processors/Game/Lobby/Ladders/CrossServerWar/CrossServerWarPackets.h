/*
 * Describes what the war's requests and replies carry and pairs the packet numbers of each
 * question with its answer. Each struct offers its members by name to a visitor through Fields, in
 * the order in which they are chained. The Exchange constants are what the plate hands to its
 * FQuestions, together with the value to send and a callback that receives the reply. TEliteSeason
 * belongs to no exchange; the plate reads it straight from a packet.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Platform/Fields.h"
#include "Resources/Constants/CONST_CROSSSERVERWAR.h"
#include "Resources/Constants/CONST_NETWORK.h"

// Fight fills this by position, as {quint8(ladder), target}, so the order of the members matters.
struct TEliteFight {
    quint8 Ladder = 0;
    quint32 Target = 0; // his TargetIndex
    template <class V> void Fields(V& v) { v("Ladder", Ladder)("Target", Target); }
};
// Position is an index that the plate checks against its own list before use. Score and Tokens are
// kept until the battle has ended.
struct TEliteFought {
    quint8 Ladder = 0;
    quint32 Position = 0; // in that ladder's list
    bool IsDefeated = false;
    quint32 Score = 0, Tokens = 0;
    template <class V> void Fields(V& v) {
        v("Ladder", Ladder)("Position", Position)("IsDefeated", IsDefeated)("Score", Score)("Tokens", Tokens);
    }
};
struct TEliteExchange {
    quint8 Kind = 0;
    quint32 Offer = 0, Count = 0;
    template <class V> void Fields(V& v) { v("Kind", Kind)("Offer", Offer)("Count", Count); }
};
struct TEliteSeason {
    quint32 Status = 0, Start = 0, End = 0, NextStart = 0; // server time
    quint32 BattleID = 0;                                  // a row of TGSPVP_BattleZone
    template <class V> void Fields(V& v) {
        v("Status", Status)("Start", Start)("End", End)("NextStart", NextStart)("BattleID", BattleID);
    }
};

// Apply sends 0 here, and its callback takes nothing from the reply.
inline constexpr Exchange<quint32> EliteApply{CONST_NETWORK::PACKETID_CS_CrossServerWar_EliteApplyReq,
                                              CONST_NETWORK::PACKETID_SC_CrossServerWar_EliteApplyRet};
inline constexpr Exchange<TEliteFight, TEliteFought> EliteFight{
    CONST_NETWORK::PACKETID_CS_CrossServerWar_EliteFightReq, CONST_NETWORK::PACKETID_SC_CrossServerWar_EliteFightRet};
inline constexpr Exchange<quint32> EliteToast{// a row of TGSPVP_DailyAward
                                              CONST_NETWORK::PACKETID_CS_CrossServerWar_EliteToastReq,
                                              CONST_NETWORK::PACKETID_SC_CrossServerWar_EliteToastRet};
// The reply is compared with the same EXCHANGE_ values that Kind is sent with, and so selects the
// window to show.
inline constexpr Exchange<TEliteExchange, quint8> EliteExchange{
    CONST_NETWORK::PACKETID_CS_CrossServerWar_EliteExchangeReq,
    CONST_NETWORK::PACKETID_CS_CrossServerWar_EliteExchangeRet};
inline constexpr Exchange<TNothing> EliteAddFightTimes{CONST_NETWORK::PACKETID_CS_CrossServerWar_AddFightTimesReq,
                                                       CONST_NETWORK::PACKETID_SC_CrossServerWar_AddFightTimesRet};
inline constexpr Exchange<TNothing> EliteSpanFightOpen{CONST_NETWORK::PACKETID_CS_CrossServerWar_SpanFightOpenReq,
                                                       CONST_NETWORK::PACKETID_SC_CrossServerWar_SpanFightOpenRet};
