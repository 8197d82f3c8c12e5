#pragma once

#include "Logics/TopOrganization/TTournamentWeek.h"
#include "Processors/Game/Lobby/Guild/TopOrganization/TopOrganizationExchanges.h"
#include "devserver/OwnGuild.h"

// How the tournament of the guilds goes in the local world. Members fight one by one: who wins stays, somewhat
// wounded, and leaves the field after three victories. The same guilds in the same week always fight alike, however the
// player grows.
struct TCupGuild {
    quint32 OrgId = 0;
    QString Name, Server;
    QList<TRivalPlayer> Members;
};

struct TCupFight {
    struct TDuel {
        bool AttackerWon = false;
        QString Winner, Loser;
        quint32 SequenceWins = 0, RestHp = 0;
        QString ReportID;
    };
    bool AttackerWon = false;
    QList<TDuel> Duels;
    TGVG3BattleOrgs Orgs; // the attacker first
};
// With `keeps` the duels can be looked at again on the site.
TCupFight FightGuilds(const TCupGuild& attacker, const TCupGuild& defender, quint32 seed, bool keeps);

// The guilds of the other servers, and a guild of this one as its list has it.
TCupGuild RivalGuild(const Player& player, quint32 number);
TCupGuild RivalGuild(Player& player, const TBaseOrganiztionList& guild);

// A local round. The reports are in the order of the battles, and the guilds in the order of their ranks.
struct TCupRound {
    TTopOrganizationReports Reports;
    TJoinOrganizations Ranking;
    TSequenceRankings Streaks;
};
TCupRound FightLocalRound(QList<TCupGuild> guilds, quint32 seed);

// A final. The guilds stand in the order of the bracket, each with its victories.
struct TCupFinal {
    static constexpr quint32 GUILDS = 32, ROUNDS = 5;
    QList<TCupGuild> Guilds;
    QList<quint32> Victories;
    quint32 Seed = 0;

    TCupFinal() = default;
    TCupFinal(const QList<TCupGuild>& guilds, quint32 seed);
    TGVG3Top32Org Org(quint32 index, quint32 rounds) const; // as it stands after so many rounds
    bool IsMatch(const TGVG3Match& match) const;            // these two have met, or will
    TCupFight Fight(const TGVG3Match& match) const;
    bool HasWon(quint32 org, quint32 round) const;
};

// The calendar of this week, and what begins in it, in its order.
TTournamentWeek CupWeek();
struct TCupMoment {
    QString Name;
    quint32 Time = 0;
};
QList<TCupMoment> CupMoments();
