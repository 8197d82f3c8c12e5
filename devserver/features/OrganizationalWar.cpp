#include "Platform/Random.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/OrganizationalWarPackets.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "devserver/Ladders.h"
#include "devserver/OwnGuild.h"
#include "devserver/World.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;
using namespace CONST_ORGANIZATIONALWAR;

namespace {
const QString WAR_Over = u"A guerra de guildas acabou"_s;
constexpr qsizetype SOLDIERS_Own = 3, SOLDIERS_Others = 2;
constexpr quint32 TIME_SignUp = 8;                                // seconds
constexpr qint64 TIME_Before = 5, TIME_War = 100, TIME_Fight = 6; // seconds

struct TWar {
    qint64 Begin = 0, End = 0, Next = 0;
    bool Queued = false, Rests = false;   // after a fight of his others have their turn
    QHash<quint32, quint32> Wins, Guilds; // by the numbers of the players and of the guilds
    static TWar& Of(Player& player) { return player.State<TWar>(u"OrganizationalWar"_s); }
};

// Who has come, beside the player.
QList<TWarRole> Soldiers(Player& player) {
    QList<TWarRole> soldiers;
    const quint32 own = OwnGuild(player).OrgId;
    for (const auto& guild : WarRanking(player))
        for (const auto& one :
             MembersOf(player, guild.OrgID).mid(0, guild.OrgID == own ? SOLDIERS_Own : SOLDIERS_Others)) {
            const TRolePacket role = RoleOf(player, one.Identifier);
            soldiers += {{0, one.Identifier}, one.Name, one.Hero, role.Quality, quint16(one.Level), guild.OrgID};
        }
    return soldiers;
}
TWarRole Himself(Player& player) {
    return {{player.Character.Identifier0, player.Character.Identifier1},
            player.Character.NickName,
            0,
            0,
            0,
            OwnGuild(player).OrgId};
}

void TellRanking(Player& player, const TWar& war) {
    TWarRanking ranking;
    for (const auto& [number, wins] : war.Wins.asKeyValueRange()) ranking.Players += {{0, number}, wins};
    for (const auto& guild : WarRanking(player)) ranking.Guilds += {guild.OrgID, war.Guilds.value(guild.OrgID)};
    std::ranges::stable_sort(ranking.Players, std::greater(), &TWarPlayerRank::Value);
    std::ranges::stable_sort(ranking.Guilds, std::greater(), &TWarGuildRank::Value);
    const auto place = [](const auto& ranks, const auto& whom, auto field) {
        return quint32(std::ranges::find(ranks, whom, field) - ranks.begin()) + 1;
    };
    const TWarRole himself = Himself(player);
    ranking.PlayerRecord = war.Wins.value(himself.Identifier1);
    ranking.PlayerRank = place(ranking.Players, TScenePlayer(himself), &TWarPlayerRank::Player);
    ranking.OrganizationRecord = war.Guilds.value(himself.GuildId);
    ranking.OrganizationRank = place(ranking.Guilds, himself.GuildId, &TWarGuildRank::GuildId);
    ranking.Players = ranking.Players.mid(0, 6);
    player.Send(PACKETID_SC_OrganizationWar_RankInforRet, ranking);
}

TTeam TeamOf(Player& player, const TWarRole& role) {
    return role.Identifier1 == player.Character.Identifier1 ? TeamOf(player)
                                                            : TeamOf(Acquaintance(player, role.Identifier1));
}

// Whoever waits in the queue is next. Nobody sees the fight, but it is one like in the arena.
void Fight(Player& player, TWar& war) {
    QRandomGenerator& random = Random::Source();
    QList<TWarRole> soldiers = Soldiers(player);
    const bool himself = war.Queued && !war.Rests;
    war.Rests = himself;
    const TWarRole first = himself ? Himself(player) : soldiers[random.bounded(soldiers.size())];
    soldiers.removeIf([&](const TWarRole& one) { return one.GuildId == first.GuildId; });
    const TWarRole second = soldiers[random.bounded(soldiers.size())];
    const bool won = BattleWon(*FightBattle(TeamOf(player, first), TeamOf(player, second), random.generate()));
    player.Send(PACKETID_SC_OrganizationWar_FightDataRet, TWarFight{first, second, won});
    const TWarRole &winner = won ? first : second, &loser = won ? second : first;
    ++war.Wins[winner.Identifier1];
    ++war.Guilds[winner.GuildId];
    if (himself) {
        war.Queued = won;
        if (won) player.Reward(PayOfToday(player, WAR_Over, {{0, 0, 2 * SilverOfFight(player.Level())}, {5, 0, 5}}));
    }
    player.Send(PACKETID_SC_OrganizationWar_BattleReportRet, u"%1 venceu %2."_s.arg(winner.Name, loser.Name));
}

void End(Player& player) {
    const TWar war = std::exchange(TWar::Of(player), {});
    CountWar(player, war.Guilds, war.Wins);
    const auto guilds = WarRanking(player);
    const auto best = std::ranges::max_element(
        guilds, {}, [&](const TBaseOrganiztionList& guild) { return war.Guilds.value(guild.OrgID); });
    QHash<QString, quint32> wins;
    for (const TWarRole& one : Soldiers(player) + QList{Himself(player)})
        if (const quint32 won = war.Wins.value(one.Identifier1)) wins[one.Name] = won;
    EndEvent(player, WAR_Over, best->OrgName, wins,
             {{0, 0, SilverOfFight(player.Level()) * (5 + wins.value(player.Character.NickName))}});
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_BRINDELBATTLE); // which takes everybody home
}

void Second(Player& player) {
    TWar& war = TWar::Of(player);
    if (war.End == 0 || Now() < war.Begin) return;
    if (Now() >= war.End) return End(player);
    if (Now() < war.Next) {
        const auto soldiers = Soldiers(player);
        if (war.Next - Now() == 1)
            player.Send(PACKETID_SC_OrganizationWar_RoleEnterQueue,
                        TScenePlayer(soldiers[Random::Source().bounded(soldiers.size())]));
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
        player.Send(PACKETID_SC_OrganizationWar_AddNewRoleRet, Soldiers(player));
        TellRanking(player, TWar::Of(player));
        return {command.Command, 0};
    case CommandID_SignUp:
        if (OwnGuild(player).OrgId == 0) throw Refusal{Refusal::Failed};
        if (status != STATUS_ORGACTIVITY_SignUp) throw Refusal{Refusal::TooEarly};
        schedule.Set(player, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Added);
        schedule.SetLater(player, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Battle, TIME_SignUp);
        return {command.Command, STATUS_ORGACTIVITY_Added};
    case CommandID_SignUpInfor:
        return {command.Command, status == STATUS_ORGACTIVITY_Added};
    case CommandID_Queue:
        TWar::Of(player).Queued = command.Argument != 0;
        if (command.Argument != 0)
            player.Send(PACKETID_SC_OrganizationWar_RoleEnterQueue, TScenePlayer(Himself(player)));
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
        TWar& war = TWar::Of(player);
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
