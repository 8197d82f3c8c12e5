#pragma once

#include "Platform/Fields.h"

// The tournament of the guilds has three rounds: one on each server, a first one between servers, and the final of 32.

// A member that a guild has sent into a round.
struct TStatusJoinMember {
    quint32 Identifier0 = 0, Identifier1 = 0;
    QString PlayerName;
    quint32 PlayerLevel = 0, Status = 0;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("PlayerName", PlayerName);
        v("PlayerLevel", PlayerLevel)("Status", Status);
    }
};
using TStatusJoinMembers = QList<TStatusJoinMember>;

// One player or guild has beaten another.
struct TTopOrganizationReport {
    QString WinName, WinOrgName, LoseName, LoseOrgName; // without players: the guilds have fought it out
    quint32 SequenceWins = 0;                           // of the winner by now
    quint32 RestHp = 0;                                 // percent, of the winner
    quint32 LoseOrgRank = 0;                            // 0: that guild fights on
    QString ReportID;                                   // to watch it
    template <class V> void Fields(V& v) {
        v("WinName", WinName)("WinOrgName", WinOrgName)("LoseName", LoseName)("LoseOrgName", LoseOrgName);
        v("SequenceWins", SequenceWins)("RestHp", RestHp)("LoseOrgRank", LoseOrgRank)("ReportID", ReportID);
    }
};
using TTopOrganizationReports = QList<TTopOrganizationReport>;

// A player's longest streak of victories.
struct TSequenceRanking {
    quint32 Rank = 0;
    QString PlayerName, OrganizationName;
    quint32 SequenceWins = 0;
    template <class V> void Fields(V& v) {
        v("Rank", Rank)("PlayerName", PlayerName)("OrganizationName", OrganizationName)("SequenceWins", SequenceWins);
    }
};
using TSequenceRankings = QList<TSequenceRanking>;

// A guild in the local round.
struct TJoinOrganization {
    quint32 Rank = 0;
    QString OrganizationName;
    quint32 IsOut = 0; // 1: beaten
    template <class V> void Fields(V& v) { v("Rank", Rank)("OrganizationName", OrganizationName)("IsOut", IsOut); }
};
using TJoinOrganizations = QList<TJoinOrganization>;

// One of its three best.
struct TOrganizationTop3Ranking {
    quint32 Rank = 0;
    QString OrganizaitonName;
    template <class V> void Fields(V& v) { v("Rank", Rank)("OrganizaitonName", OrganizaitonName); }
};

// A guild in the first round between servers.
struct TJoinGVG2MatchOrg {
    enum : quint32 { STATUS_CanJoin = 1, STATUS_HasJoined = 2 };

    quint32 OrgID = 0;
    QString OrgName, ServerName;
    quint32 GVG2Status = 0;
    template <class V> void Fields(V& v) {
        v("OrgID", OrgID)("OrgName", OrgName)("ServerName", ServerName)("GVG2Status", GVG2Status);
    }
};

// A battle between servers.
struct TGVG2BattleReport {
    quint32 IsRequest = 0; // 0: it has just been fought
    quint32 Circle = 0;
    QString WinName, WinOrgName, WinServerName, LoseName, LoseOrgName, LoseServerName;
    quint32 RestHp = 0;    // percent, of the winner
    quint32 OrgStatus = 0; // what comes next for the player's guild: STRING_ORGSTATUS
    QString ReportID;
    template <class V> void Fields(V& v) {
        v("IsRequest", IsRequest)("Circle", Circle)("WinName", WinName)("WinOrgName", WinOrgName);
        v("WinServerName", WinServerName)("LoseName", LoseName)("LoseOrgName", LoseOrgName);
        v("LoseServerName", LoseServerName)("RestHp", RestHp)("OrgStatus", OrgStatus)("ReportID", ReportID);
    }
};
using TGVG2BattleReports = QList<TGVG2BattleReport>;

// A guild in the final.
struct TGVG3Top32Org {
    quint32 Index = 0; // its place in the bracket
    quint32 OrgID = 0;
    QString OrgName, ServerName;
    quint32 Round = 0;     // that it has reached
    quint32 LoseCount = 0; // 1: among the losers, 2: out
    template <class V> void Fields(V& v) {
        v("Index", Index)("OrgID", OrgID)("OrgName", OrgName)("ServerName", ServerName)("Round", Round);
        v("LoseCount", LoseCount);
    }
};
using TGVG3Top32Orgs = QList<TGVG3Top32Org>;

// One side of a match on which players bet.
struct TGVG3BetOrg {
    quint32 OrgID = 0;
    QString OrgName, ServerName;
    quint32 BetCount = 0;
    template <class V> void Fields(V& v) {
        v("OrgID", OrgID)("OrgName", OrgName)("ServerName", ServerName)("BetCount", BetCount);
    }
};
using TGVG3BetOrgs = QList<TGVG3BetOrg>;

// A bet of the player.
struct TUserBetInfo {
    quint32 Round = 0, AttackOrgID = 0, DefendOrgID = 0, BetOrgID = 0, BetType = 0;
    template <class V> void Fields(V& v) {
        v("Round", Round)("AttackOrgID", AttackOrgID)("DefendOrgID", DefendOrgID)("BetOrgID", BetOrgID);
        v("BetType", BetType);
    }
};
using TUserBetInfos = QList<TUserBetInfo>;

// A member of a guild in a match.
class TOrgMemberDigest : public Object {
public:
    QString Name;
    quint32 Level = 0;
    quint32 TemplateID = 0;  // the hero
    quint32 IsThreeWins = 0; // 1: has left the field after three victories in a row
    quint32 IsDead = 0;      // 1: beaten
    template <class V> void Fields(V& v) {
        v("Name", Name)("Level", Level)("TemplateID", TemplateID)("IsThreeWins", IsThreeWins)("IsDead", IsDead);
    }
};

// One side of a match that is watched.
struct TGVG3BattleOrg {
    quint32 OrgID = 0;
    QString OrgName, ServerName;
    QList<Ref<TOrgMemberDigest>> Members;
    template <class V> void Fields(V& v) {
        v("OrgID", OrgID)("OrgName", OrgName)("ServerName", ServerName)("Members", Members);
    }
};
using TGVG3BattleOrgs = QList<TGVG3BattleOrg>;
