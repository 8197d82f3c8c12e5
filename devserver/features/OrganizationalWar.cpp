#include "Platform/Random.h"
#include "Processors/Game/Lobby/OrganizationalWar/OrganizationalWarPackets.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "devserver/OwnGuild.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_ORGANIZATIONALWAR;

namespace {
constexpr quint32 GUILD_Own = 7, GUILD_Others = 8; // two more follow
constexpr int TIME_SignUp = 8'000;
constexpr qint64 TIME_Before = 5, TIME_War = 100, TIME_Fight = 6; // seconds

qint64 Now() { return World::Here().Now(); }

// The player's guild has half of the others with it.
struct TWar {
    qint64 Begin = 0, End = 0, Next = 0;
    bool Queued = false;
    QHash<quint32, quint32> Wins; // by the players' second number; 0: the player
    QHash<quint32, quint32> Guilds;
};
TWar& WarOf(Player& player) { return player.State<TWar>(u"OrganizationalWar"_s); }
quint32 GuildOf(quint32 number) { return number == 0 || number % 2 == 1 ? GUILD_Own : GUILD_Others + number % 3; }

TScenePlayer Named(const Player& player, quint32 number) {
    if (number == 0) return {player.Character.Identifier0, player.Character.Identifier1};
    return {0, number};
}
QString NameOf(const Player& player, quint32 number) {
    for (const TRolePacket& role : Crowd())
        if (role.Identifier1 == number) return role.RoleName;
    return player.Character.NickName;
}

void TellRoles(Player& player) {
    QList<TWarRole> roles;
    for (const TRolePacket& role : Crowd())
        roles += TWarRole{{role.Identifier0, role.Identifier1},
                          role.RoleName,
                          role.RoleTemplateID,
                          role.Quality,
                          quint16(role.Level),
                          GuildOf(role.Identifier1)};
    player.Send(PACKETID_SC_OrganizationWar_AddNewRoleRet, roles);
}

void TellRanking(Player& player, const TWar& war) {
    TWarRanking ranking;
    for (const auto& [number, wins] : war.Wins.asKeyValueRange()) ranking.Players += {Named(player, number), wins};
    for (const quint32 guild : {GUILD_Own, GUILD_Others, GUILD_Others + 1, GUILD_Others + 2})
        ranking.Guilds += {guild, war.Guilds.value(guild)};
    std::ranges::stable_sort(ranking.Players, std::greater(), &TWarPlayerRank::Value);
    std::ranges::stable_sort(ranking.Guilds, std::greater(), &TWarGuildRank::Value);
    const auto place = [](const auto& ranks, const auto& whom, auto field) {
        return quint32(std::ranges::find(ranks, whom, field) - ranks.begin()) + 1;
    };
    ranking.PlayerRecord = war.Wins.value(0);
    ranking.PlayerRank = place(ranking.Players, Named(player, 0), &TWarPlayerRank::Player);
    ranking.OrganizationRecord = war.Guilds.value(GUILD_Own);
    ranking.OrganizationRank = place(ranking.Guilds, GUILD_Own, &TWarGuildRank::GuildId);
    ranking.Players = ranking.Players.mid(0, 6);
    player.Send(PACKETID_SC_OrganizationWar_RankInforRet, ranking);
}

// Whoever waits in the queue is next; the stronger one wins more often.
void Fight(Player& player, TWar& war) {
    QRandomGenerator& random = Random::Source();
    const quint32 ally = war.Queued ? 0 : 911 + 2 * random.bounded(3), enemy = 912 + 2 * random.bounded(3);
    const bool won = random.bounded(100) < (ally == 0 ? 70 : 50);
    player.Send(PACKETID_SC_OrganizationWar_FightDataRet, TWarFight{Named(player, ally), Named(player, enemy), won});
    const quint32 winner = won ? ally : enemy, loser = won ? enemy : ally;
    ++war.Wins[winner];
    ++war.Guilds[GuildOf(winner)];
    if (ally == 0) {
        war.Queued = won;
        if (won) player.Reward({{0, 0, 800}, {5, 0, 5}});
    }
    player.Send(PACKETID_SC_OrganizationWar_BattleReportRet,
                u"%1 venceu %2."_s.arg(NameOf(player, winner), NameOf(player, loser)));
}

void Second(Player& player) {
    TWar& war = WarOf(player);
    if (war.End == 0 || Now() < war.Begin) return;
    if (Now() >= war.End) {
        player.Reward({{0, 0, 2000 + 500 * war.Wins.value(0)}});
        war = {};
        return Schedule::Of(player).End(player, TYPE_ORGACTIVITY_BRINDELBATTLE); // which takes everybody home
    }
    if (Now() < war.Next) {
        const TRolePacket& one = Anybody();
        if (war.Next - Now() == 1)
            player.Send(PACKETID_SC_OrganizationWar_RoleEnterQueue, one.Identifier0, one.Identifier1);
        return;
    }
    war.Next = Now() + TIME_Fight;
    Fight(player, war);
    TellRanking(player, war);
}

TWarCommand Command(Player& player, const TWarCommand& command) {
    Schedule& schedule = Schedule::Of(player);
    const quint32 status = schedule.Status(TYPE_ORGACTIVITY_BRINDELBATTLE);
    switch (command.Command) {
    case CommandID_RequestInfor:
        TellRoles(player);
        TellRanking(player, WarOf(player));
        return {command.Command, 0};
    case CommandID_SignUp:
        if (OwnGuild(player).OrgId == 0) throw Refusal{Refusal::Failed};
        if (status != STATUS_ORGACTIVITY_SignUp) throw Refusal{Refusal::TooEarly};
        schedule.Set(player, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Added);
        player.Connection->After(TIME_SignUp, [&player] {
            Schedule::Of(player).Set(player, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Battle);
        });
        return {command.Command, STATUS_ORGACTIVITY_Added};
    case CommandID_SignUpInfor:
        return {command.Command, status == STATUS_ORGACTIVITY_Added};
    case CommandID_Queue:
        WarOf(player).Queued = command.Argument != 0;
        if (command.Argument != 0) player.Send(PACKETID_SC_OrganizationWar_RoleEnterQueue, Named(player, 0));
        return command;
    default:
        throw Refusal{Refusal::Failed};
    }
}
} // namespace

void AnswersOrganizationalWar(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_OrganizationWar, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_BRINDELBATTLE) != STATUS_ORGACTIVITY_Battle)
            return connection.Send(PACKETID_SC_Enter_OrganizationWar, Refusal::TooEarly);
        TWar& war = WarOf(player);
        if (war.End == 0) {
            war.Begin = war.Next = Now() + TIME_Before;
            war.End = Now() + TIME_War;
        }
        war.Queued = false;
        connection.Send(PACKETID_SC_Enter_OrganizationWar, 0, quint32(std::max<qint64>(0, war.Begin - Now())));
        RunScene(connection, [&player] { Second(player); });
    });
    On(answers, WarCommand, Command);
}
