/*
 * Describes the messages of the guild tournament: structs that list their fields for a visitor,
 * and constants that tie the packet of a question to that of its answer. An Exchange names the
 * type asked with, then the type answered with, and a third argument of void if no result comes
 * along. Fields is a template over the visitor, so a struct's layout is written down once. The
 * order of the calls in it is the layout, and where a field decides whether others follow, it has
 * to come before them.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Characters/FriendPackets.h"
#include "Logics/TopOrganization/TopOrganizationPackets.h"
#include "Resources/Constants/CONST_NETWORK.h"

// What the window asks the server in each round. An answer without a result has `void`.

struct TEnteredMembers {
    TStatusJoinMembers Members;
    QString ApplyName; // who has signed the guild up
    // The members come first and the name after them; swapping the two would change the layout for
    // both rounds, as each uses this struct.
    template <class V> void Fields(V& v) { v("Members", Members)("ApplyName", ApplyName); }
};
struct TOrganizationTop3 {
    QList<TOrganizationTop3Ranking> Rankings;
    // The list is counted with a qint16, so it can't have more than 32767 entries.
    template <class V> void Fields(V& v) { v("Rankings", As<Counted<qint16>>(Rankings)); }
};
struct TOrganizationReports {
    TTopOrganizationReports Reports;
    template <class V> void Fields(V& v) { v("Reports", As<Counted<qint16>>(Reports)); }
};

// The local round.
inline constexpr Exchange<TFriendKeys> GVG1Apply{CONST_NETWORK::PACKETID_CS_TopOrganization_Apply_Req,
                                                 CONST_NETWORK::PACKETID_SC_TopOrganization_Apply_Ret};
// One number is asked with and one comes back; with void there is no result to check beside it.
inline constexpr Exchange<quint32, quint32, void> GVG1GetGuildApply{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetGuildApply_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetGuildApply_Ret};
inline constexpr Exchange<quint32, quint32, void> GVG1GetGuildNo{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetGuildNo_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetGuildNo_Ret};
// The question carries neither guild nor round: the packet alone says which round is meant.
// GVG2GetApplyMember answers with the same type.
inline constexpr Exchange<TNothing, TEnteredMembers> GVG1GetApplyMember{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetApplyMember_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetApplyMember_Ret};
// Without a type for the answer, its result is what there is to look at.
inline constexpr Exchange<quint32> GVG1GetBtlRet{CONST_NETWORK::PACKETID_CS_TopOrganization_GetBtlRet_Req,
                                                 CONST_NETWORK::PACKETID_SC_TopOrganization_GetBtlRet_Ret};
inline constexpr Exchange<TNothing> GVG1SubmitBtlData{CONST_NETWORK::PACKETID_CS_TopOrganization_SubmitBtlData_Req,
                                                      CONST_NETWORK::PACKETID_SC_TopOrganization_SubmitBtlData_Ret};
inline constexpr Exchange<TNothing, quint32, void> GVG1IsSubmitBtlData{
    CONST_NETWORK::PACKETID_CS_TopOrganization_IsSubmitBtlData_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_IsSubmitBtlData_Ret};
inline constexpr Exchange<TNothing, TOrganizationTop3> GVG1GetGuildNo3{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetGuildNo3_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetGuildNo3_Ret};
inline constexpr Exchange<quint32, TJoinOrganizations> GVG1GetGuildTop{
    // at most so many
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetGuildTop_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetGuildTop_Ret};
// The values agree with REPORT_Guilds and REPORT_Players of TProcessorWindowSeeReport, 0 and 1, so
// these can be sent as they are.
inline constexpr Exchange<quint32, TOrganizationReports> GVG1GetBtlReport{
    // 0: between guilds, else between players
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetBtlReport_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetBtlReport_Ret};
inline constexpr Exchange<TNothing, TSequenceRankings> GVG1GetUserWinTop{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GetUserWinTop_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GetUserWinTop_Ret};
inline constexpr Exchange<TNothing, quint32, void> GVG1IsNotifyReport{
    // 1: the battles go on
    CONST_NETWORK::PACKETID_CS_TopOrganization_IsNotifyReport_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_IsNotifyReport_Ret};

// The first round between servers.
inline constexpr Exchange<TNothing, QList<TJoinGVG2MatchOrg>> GVG2GetApplyGuildInfo{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_GetApplyGuildInfo_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_GetApplyGuildInfo_Ret};
// Takes the same keys as GVG1Apply, so a choice of members has one form for both rounds.
inline constexpr Exchange<TFriendKeys> GVG2Apply{CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_Apply_Req,
                                                 CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_Apply_Ret};
inline constexpr Exchange<TNothing> GVG2SubmitBtlData{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_SubmitBtlData_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_SubmitBtlData_Ret};
inline constexpr Exchange<TNothing, TEnteredMembers> GVG2GetApplyMember{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_GetApplyMember_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_GetApplyMember_Ret};
inline constexpr Exchange<TNothing, quint32, void> GVG2IsSubmitBtlData{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_IsSubmitBtlData_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_IsSubmitBtlData_Ret};
// The answer has neither content nor result, so its arrival is all that it tells.
inline constexpr Exchange<quint32, TNothing, void> GVG2OpenReportWindows{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_OpenReportWindows_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_OpenReportWindows_Ret};
inline constexpr Exchange<TNothing, quint32, void> GVG2IsNotifyReport{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_IsNotifyReport_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_IsNotifyReport_Ret};
// The answer's packet is the one for notifying, so whoever handles it can't take its arrival as
// the answer to a question of their own.
inline constexpr Exchange<TNothing, TGVG2BattleReports, void> GVG2HistoryReport{
    // also pushed, while it is fought
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG2_HistoryReport_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG2_NotifyReport_Ret};

// The final.

// One of its matches, by the places of both sides in the bracket.
struct TGVG3Match {
    // As rounds count from 1, Round 0 can stand for no match at all, while Place 0 is a real one.
    // If 32 guilds halve in each of five rounds, round 1 has the places 0 to 15 and round 5 has
    // place 0 alone.
    quint32 Round = 0, Place = 0; // from 1; from 0 within the round
    quint32 AttackIndex = 0, AttackOrgID = 0, DefendIndex = 0, DefendOrgID = 0;
    // The match is asked with in GVG3GetBetShow and GVG3GetReport and is also part of TGVG3BetAsk,
    // so a change of this order reaches all three.
    template <class V> void Fields(V& v) {
        v("Round", Round)("Place", Place)("AttackIndex", AttackIndex)("AttackOrgID", AttackOrgID);
        v("DefendIndex", DefendIndex)("DefendOrgID", DefendOrgID);
    }
};
struct TGVG3Own {
    quint32 Status = 0, Rank = 0; // STRING_GVG3WarStatus
    template <class V> void Fields(V& v) { v("Status", Status)("Rank", Rank); }
};
struct TGVG3Top {
    // States below zero share the field with the number of rounds, which is why Round is signed
    // here and unsigned in the other structs. Round 2 means that two are over; -1 and -2 are no
    // counts and mustn't be used as such.
    enum : qint32 { ROUND_NotStarted = -1, ROUND_Over = -2 };

    quint32 GroupType = 0;
    qint32 Round = ROUND_NotStarted; // those that are over; nothing follows while it hasn't begun
    TGVG3Top32Orgs Orgs;
    // Tuesday, 20:30 is 2 * 86400 + 20 * 3600 + 30 * 60 = 246600, with Sunday as day 0.
    quint32 NextBattle = 0; // its place in the week: days, hours and minutes in seconds, from Sunday on
    template <class V> void Fields(V& v) {
        v("GroupType", GroupType)("Round", Round);
        // Round has to be visited before this test, which relies on its value. ROUND_Over still
        // brings both fields; for ROUND_NotStarted they keep what they had.
        if (Round != ROUND_NotStarted) v("Orgs", Orgs)("NextBattle", NextBattle);
    }
};
struct TGVG3TopNotify {
    quint32 GroupType = 0, Round = 0;
    // One guild, where TGVG3Top brings the whole bracket.
    TGVG3Top32Org Org; // as it stands now
    quint32 NextBattle = 0, KeepsBet = 0;
    template <class V> void Fields(V& v) {
        v("GroupType", GroupType)("Round", Round)("Org", Org)("NextBattle", NextBattle)("KeepsBet", KeepsBet);
    }
};
struct TGVG3BetState {
    // The match is given by its round and the IDs of both guilds; unlike in TGVG3Match there are
    // no places to find it by.
    quint32 GroupType = 0, Round = 0, AttackOrgID = 0, DefendOrgID = 0, BetOrg = 0, BetType = 0;
    template <class V> void Fields(V& v) {
        v("GroupType", GroupType)("Round", Round)("AttackOrgID", AttackOrgID)("DefendOrgID", DefendOrgID);
        v("BetOrg", BetOrg)("BetType", BetType);
    }
};
struct TGVG3BetAsk {
    quint32 GroupType = 0;
    TGVG3Match Match;
    // A BetOrg of 0 is a real choice but a BetType of 0 is no stake, so a struct left at its
    // defaults names a side without a stake.
    quint32 BetOrg = 0, BetType = 0; // 0: on the attacking guild; from 1: a stake of STRING_BetType
    template <class V> void Fields(V& v) {
        v("GroupType", GroupType)("Match", Match)("BetOrg", BetOrg)("BetType", BetType);
    }
};
struct TGVG3Bets {
    quint32 GroupType = 0;
    TUserBetInfos Bets;
    template <class V> void Fields(V& v) { v("GroupType", GroupType)("Bets", Bets); }
};
struct TGVG3Report {
    quint32 Result = 0; // else there is no such match, which has a text of its own
    TGVG3BattleOrgs Orgs;
    TGVG2BattleReports Reports;
    template <class V> void Fields(V& v) {
        v("Result", Result);
        // Result comes first because it decides whether anything follows. With a value other than
        // 0 the guilds and reports aren't visited and stay empty in a new struct.
        if (Result == 0) v("Orgs", Orgs)("Reports", Reports);
    }
};

inline constexpr Exchange<TNothing, TGVG3Own, void> GVG3GetUserGuildInfo{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetUserGuildInfo_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetUserGuildInfo_Ret};
// Mind the sense of the number: 0 is the answer when there is a last week to show.
inline constexpr Exchange<TNothing, quint32, void> GVG3GetLastWeekCan{
    // 1: there was none
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetLastWeekCan_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetLastWeekCan_Ret};
// Brings the guilds alone, in the type that TGVG3Top has for its Orgs, without a round or a next
// battle.
inline constexpr Exchange<quint32, TGVG3Top32Orgs, void> GVG3GetLastWeek{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetLastWeek_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetLastWeek_Ret};
// There is no result to check; that the final hasn't begun is told by Round in the answer.
inline constexpr Exchange<quint32, TGVG3Top, void> GVG3GetTop{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetTop_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetTop_Ret};
inline constexpr Exchange<TGVG3Match, TGVG3BetOrgs, void> GVG3GetBetShow{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetBetShow_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetBetShow_Ret};
inline constexpr Exchange<quint32, TGVG3BetState, void> GVG3GetBetState{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetBetState_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetBetState_Ret};
// The one question of the final without void: its answer has a result, to be checked before the
// bets in it are used.
inline constexpr Exchange<TGVG3BetAsk, TGVG3Bets> GVG3Bet{CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_Bet_Req,
                                                          CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_Bet_Ret};
// Declared with void although the answer can fail: the result is a field of TGVG3Report, where it
// also decides how much follows.
inline constexpr Exchange<TGVG3Match, TGVG3Report, void> GVG3GetReport{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_GetReport_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_GetReport_Ret};
inline constexpr Exchange<quint32, TNothing, void> GVG3OpenReportWindows{
    CONST_NETWORK::PACKETID_CS_TopOrganization_GVG3_OpenReportWindows_Req,
    CONST_NETWORK::PACKETID_SC_TopOrganization_GVG3_OpenReportWindows_Ret};
