#pragma once

#include "Processors/Game/Lobby/Guild/Guild/GuildPackets.h"
#include "devserver/Strangers.h"
#include "devserver/World.h"

struct TTeam;

// What other features need of the guilds of this server.
struct TOwnGuild {     // the player's, with all members, himself first
    quint32 OrgId = 0; // 0: there is none
    QString Name;
    QList<TBaseOrganizationMember> Members;
};
TOwnGuild OwnGuild(Player& player);
bool AreInOneGuild(Player& player, Player& other); // of those who play here
QList<TBaseOrganiztionList> OtherGuilds(Player& player);
QList<TRivalPlayer> MembersOf(Player& player, quint32 guild);  // of any; without himself
QList<TRivalPlayer> InventedOf(Player& player, quint32 guild); // likewise, without all who play here
// With whom an invented person grows: whoever looks at him, or the strongest who is here from the guild of both.
const Player& GrowsWith(const Player& viewer, quint32 invented);
// A team in an event of the guilds, TYPE_ORGACTIVITY_*: its own building for it makes it stronger.
TTeam Strengthened(TTeam team, quint32 guild, quint32 activity);
QList<TBaseOrganiztionList> WarRanking(Player& player); // of all, by what their members have done
// A war is over: the victories of each guild, and of each member by his number.
void CountWar(const QHash<quint32, quint32>& guilds, const QHash<quint32, quint32>& members);
// The prize of the guild that has won the war of this time lies in its depot, once a day. Says so, if it does.
QString PrizeInDepot(quint32 guild, quint32 war);

// How an event went the last time, also for who wasn't there.
template <class T> T& LastTime(Player& player, const QString& event) {
    T& last = World::Here().Shared<T>(event);
    if (last.When == 0) last = player.State<T>(event); // each had his own
    return last;
}
// What each guild and each player has done to the gates when the city was defended, by name.
struct TGatesFell {
    QHash<QString, quint32> Guilds, Players;
    quint32 When = 0;
    void Fields(FieldVisitor& v) { v("Guilds", Guilds)("Players", Players)("When", When); }
    static TGatesFell& Of(Player& player) { return LastTime<TGatesFell>(player, u"GatesFell"_s); }
};
struct TTraitorsFled : TGatesFell { // likewise, when they came the last time
    static TTraitorsFled& Of(Player& player) { return LastTime<TTraitorsFled>(player, u"TraitorsFled"_s); }
};
// What is paid for them once a day, to whoever has fought.
QList<TRewardPacket> GatesPrize(const Player& player, quint32 won = 0);
QList<TRewardPacket> TraitorsPrize(quint32 damage = 0);
