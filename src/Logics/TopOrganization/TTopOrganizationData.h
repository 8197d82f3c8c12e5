#pragma once

#include "Logics/TopOrganization/TopOrganizationPackets.h"

#include <algorithm>

// In the order of their ranks, each of which stands once.
class TOrganizationTop3Rankings : public QList<TOrganizationTop3Ranking> {
public:
    void Add(const TOrganizationTop3Ranking& ranking) {
        const auto place = std::ranges::lower_bound(*this, ranking.Rank, {}, &TOrganizationTop3Ranking::Rank);
        if (place != end() && place->Rank == ranking.Rank) *place = ranking;
        else insert(place, ranking);
    }
};

class TJoinGVG2MatchOrgs : public QList<TJoinGVG2MatchOrg> {
public:
    Ptr<TJoinGVG2MatchOrg> GetMyOrgByIdentifier(quint32 guild) {
        const auto found = std::ranges::find(*this, guild, &TJoinGVG2MatchOrg::OrgID);
        return found == end() ? nullptr : &*found;
    }
};

// The weekly tournament of the guilds. Its window fills it, and keeps it from week to week.
class TTopOrganizationData {
public:
    // The local round.
    quint32 ApplyStatus = 0;  // 1: the player's guild has signed up
    quint32 IsSubmitData = 0; // 1: and sent its line-up
    QString ApplyName;        // who has signed it up
    TStatusJoinMembers StatusJoinMembers;
    bool IsBattling = false;
    quint32 BattleStatus = 0;
    quint32 OrgPreliminaryRanking = 0;              // of the player's guild
    TTopOrganizationReports TopOrganizationReports; // as they come in
    TTopOrganizationReports OrganizationReports, PersonalReports;
    TSequenceRankings SequenceRankings;
    TJoinOrganizations JoinOrganizations;
    TOrganizationTop3Rankings OrganizationTop3Rankings;

    // The first round between servers.
    TJoinGVG2MatchOrgs JoinGVG2MatchOrgs;
    TStatusJoinMembers StatusJoinGVG2Members;
    QString ApplyGVG2Name;
    quint32 GVG2IsSubmitData = 0;
    bool GVG2IsBattling = true; // until the server says otherwise
    TGVG2BattleReports GVG2BattleReports;

    // The final.
    quint32 GVG3MyOrgStatus = 0, GVG3MyOrgRank = 0;
    QString GVG3MyOrgName;
    TGVG3Top32Orgs GVG3Top32Orgs; // of this week, or the last one while that is shown
    quint32 GroupType = 0;        // the server's; requests name it
    quint32 CurrentRound = 0;
    quint32 BattleCDtime = 0; // server time of the next battle
    TGVG3BattleOrgs GVG3BattleOrgs;
    TGVG2BattleReports GVG3BattleReports;
    bool IsCanLookBattleReport = false;

    // Bets.
    TGVG3BetOrgs GVG3BetOrgs; // the two sides on offer
    // The current one. Round 0: none.
    quint32 CurrentBetCircle = 0, CurrentBetAttOrgID = 0, CurrentBetDefOrgID = 0;
    quint32 BetOrg = 0; // 0: on the attacking guild, 1: on the other
    quint32 BetType = 0;

    void Reset() { // for the week's first round
        IsBattling = false;
        GVG2IsBattling = true;
    }
};
