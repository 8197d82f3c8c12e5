/*
 * Runs a war of guilds that several players share. A member signs up his guild, which soon sets
 * the schedule of its members to battle, and this lets them enter. Entering joins a TWar, with
 * Second as the function that carries it on: it removes those who have left, starts a fight every
 * few seconds and at last ends the war with prizes. Players get into fights through the queue,
 * while invented soldiers of the guilds fill the other places. Ranking and prizes are both worked
 * out from the wins that Fight counts.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Guild/OrganizationalWar/OrganizationalWarPackets.h"
#include "Resources/Constants/CONST_ORGANIZATIONALWAR.h"
#include "devserver/Announce.h"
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
constexpr qsizetype SOLDIERS_Own = 2, SOLDIERS_Others = 4;
constexpr quint32 TIME_SignUp = 8;                                // seconds
constexpr qint64 TIME_Before = 5, TIME_War = 100, TIME_Fight = 6; // seconds

struct TWar {
    static constexpr Text NAME = u"OrganizationalWar";
    bool Runs = false;
    // In seconds, as Now() counts: when the fights begin, when the war is over and when the next
    // fight is due.
    qint64 Begin = 0, End = 0, Next = 0;
    QList<TWarRole> Soldiers, Players;    // who has come: invented people, and those who play here
    QList<TWarRole> Queue;                // of the players who want to fight
    bool IsTheirs = false;                // the fight; after it others have their turn
    QHash<quint32, quint32> Wins, Guilds; // by the numbers of the players and of the guilds
    QHash<quint32, QString> Defeats;      // of those who play here: who has beaten them last

    // The argument plays no part: a war matches as long as it runs.
    bool Is(const TWar&) const { return Runs; }
    void LeaveQueue(const TScenePlayer& player) {
        // Found by number alone, so an entry goes even if his level or guild has changed since.
        // Callers use this before they add him, which keeps him from waiting twice.
        Queue.removeIf([&](const TWarRole& one) { return one.Identifier1 == player.Identifier1; });
    }
};
using TSoldier = TShare<TWar>;

TWarRole RoleIn(Player& player, const TRivalPlayer& one, quint32 guild) {
    return {{0, one.Identifier}, one.Name, one.Hero, RoleOf(player, one.Identifier).Quality, quint16(one.Level), guild};
}
TWarRole Himself(Player& player) {
    return RoleIn(player, Acquaintance(player, player.Character.Identifier1), OwnGuild(player).OrgId);
}

// Each guild that isn't there yet sends some of its people.
QList<TWarRole> Soldiers(Player& player, const TWar& war) {
    QList<TWarRole> soldiers;
    // His own guild sends two people and each other one four. Guilds with soldiers in the war are
    // passed over, so a later player brings only those that his ranking has in addition.
    const quint32 own = OwnGuild(player).OrgId;
    for (const auto& guild : WarRanking(player))
        if (!std::ranges::count(war.Soldiers, guild.OrgID, &TWarRole::GuildId))
            for (const auto& one : MatchesIn(player, guild.OrgID, guild.OrgID == own ? SOLDIERS_Own : SOLDIERS_Others))
                soldiers += RoleIn(player, one, guild.OrgID);
    return soldiers;
}

void TellRanking(Player& player, const TWar& war) {
    // Worked out for each player anew, as the list of guilds and the own places depend on him.
    TWarRanking ranking;
    for (const auto& [number, wins] : war.Wins.asKeyValueRange())
        if (wins > 0 && !HasLeft(&war, number)) ranking.Players += {{0, number}, wins};
    for (const auto& guild : WarRanking(player)) ranking.Guilds += {guild.OrgID, war.Guilds.value(guild.OrgID)};
    // The sorting is stable, so guilds with equally many wins keep their order from WarRanking.
    std::ranges::stable_sort(ranking.Players, std::greater(), &TWarPlayerRank::Value);
    std::ranges::stable_sort(ranking.Guilds, std::greater(), &TWarGuildRank::Value);
    const auto place = [](const auto& ranks, const auto& whom, auto field) {
        // Whoever isn't in the list gets the place after its end: with eight winners, a player
        // without a win is ninth.
        return quint32(std::ranges::find(ranks, whom, field) - ranks.begin()) + 1;
    };
    const TWarRole himself = Himself(player);
    ranking.PlayerRecord = war.Wins.value(himself.Identifier1);
    ranking.PlayerRank = place(ranking.Players, TScenePlayer(himself), &TWarPlayerRank::Player);
    ranking.OrganizationRecord = war.Guilds.value(himself.GuildId);
    ranking.OrganizationRank = place(ranking.Guilds, himself.GuildId, &TWarGuildRank::GuildId);
    // Cut to the first six after his own place is found, so that he learns it even if it is
    // further down.
    ranking.Players = ranking.Players.mid(0, 6);
    player.Send(PACKETID_SC_OrganizationWar_RankInforRet, ranking);
}

// Whoever waits in the queue is next, and meets another one who waits, if there is one of another guild. Nobody sees
// the fight, but it is one like in the arena.
void Fight(TWar& war) {
    QRandomGenerator& random = Random::Source();
    // The list mustn't be empty. So the soldiers must come from at least two guilds, or there is
    // nobody to draw as an enemy.
    const auto any = [&](const QList<TWarRole>& ones) { return ones[random.bounded(ones.size())]; };
    // While players wait, every other fight is theirs; the ones between are fought by soldiers.
    war.IsTheirs = !war.IsTheirs && !war.Queue.isEmpty();
    // A copy, as is the second one, because the queue changes below while both are still needed.
    const TWarRole first = war.IsTheirs ? war.Queue[0] : any(war.Soldiers);
    const auto enemies = [&](QList<TWarRole> ones) {
        ones.removeIf([&](const TWarRole& one) { return one.GuildId == first.GuildId; });
        return ones;
    };
    const auto rivals = war.IsTheirs ? enemies(war.Queue) : QList<TWarRole>();
    // The first in the queue who is of another guild, otherwise any soldier of another guild.
    const TWarRole second = rivals.isEmpty() ? any(enemies(war.Soldiers)) : rivals[0];
    // The teams are looked up through a player's acquaintances: through the one who fights, or
    // through the first one present if both are soldiers. So somebody must be there.
    Player* const player = war.IsTheirs ? World::Here().Numbered(first.Identifier1) : PlayersOf(war)[0];
    const auto team = [&](const TWarRole& one) {
        return Strengthened(TeamOf(Acquaintance(*player, one.Identifier1)), one.GuildId,
                            TYPE_ORGACTIVITY_BRINDELBATTLE);
    };
    const bool won = BattleWon(*FightBattle(team(first), team(second), random.generate()));
    Village::Tell(&war, PACKETID_SC_OrganizationWar_FightDataRet, TWarFight{first, second, won});
    const TWarRole &winner = won ? first : second, &loser = won ? second : first;
    ++war.Wins[winner.Identifier1];
    // Adding 0 makes an entry if there is none. End tells by it who has fought without a win from
    // who hasn't fought.
    war.Wins[loser.Identifier1] += 0; // has fought
    ++war.Guilds[winner.GuildId];
    war.LeaveQueue(winner);
    war.LeaveQueue(loser);
    // No player is found for an invented soldier. A real winner goes to the back of the queue and
    // fights on, while a loser has to queue again.
    if (Player* const real = World::Here().Numbered(winner.Identifier1)) {
        war.Queue += winner;
        real->Reward(PayOfToday(*real, WAR_Over, {{0, 0, 2 * SilverOfFight(real->Level())}, {5, 0, 5}}));
    }
    if (const Player* const real = World::Here().Numbered(loser.Identifier1))
        war.Defeats[loser.Identifier1] =
            u"%1 (poder %2)"_s.arg(winner.Name).arg(Acquaintance(*real, winner.Identifier1).Power);
    Village::Tell(&war, PACKETID_SC_OrganizationWar_BattleReportRet, u"%1 venceu %2."_s.arg(winner.Name, loser.Name));
}

void End(Player& player, const TWar& war) {
    const auto guilds = WarRanking(player);
    // With equal wins the smaller number is best, since ~3 is greater than ~7. The order of a
    // player's own ranking therefore doesn't matter, but the list must have at least one guild.
    const auto best = std::ranges::max_element(guilds, {}, [&](const TBaseOrganiztionList& guild) {
        return std::pair(war.Guilds.value(guild.OrgID), ~guild.OrgID); // the same one for everybody
    });
    QHash<QString, quint32> wins;
    // Soldiers are listed even without a win, players only if they have fought.
    for (const TWarRole& one : war.Soldiers) wins[one.Name] = war.Wins.value(one.Identifier1);
    for (const Player* one : PlayersOf(war))
        if (const auto own = war.Wins.constFind(one->Character.Identifier1); own != war.Wins.cend())
            wins[one->Character.NickName] = *own;
    QString more;
    if (const QString defeat = war.Defeats.value(player.Character.Identifier1); !defeat.isEmpty())
        more = u"\nA sua última derrota foi contra %1."_s.arg(defeat);
    // All winners of one war pass the same guild and the same end time here.
    if (best->OrgID == OwnGuild(player).OrgId) more += PrizeInDepot(best->OrgID, quint32(war.End));
    // His silver is that of five fights and one more for each win: three wins make 5 + 3 = 8 times
    // the amount. Without a fight the wins count as 0.
    EndEvent(player, WAR_Over, best->OrgName, wins,
             {{0, 0, SilverOfFight(player.Level()) * (5 + wins.value(player.Character.NickName))}}, more);
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_BRINDELBATTLE); // which takes everybody home
}

void Second(TWar& war) {
    // Done on each call, also before the war begins, so that the others see at once who has gone.
    for (const TWarRole& one : TakeLeft(&war, war.Players))
        Village::Tell(&war, PACKETID_SC_OrganizationWar_RoleQuit, TScenePlayer(one));
    // Must come before Fight, which takes the first in the queue for a player who is here.
    TakeLeft(&war, war.Queue);
    if (Now() < war.Begin) return;
    if (Now() >= war.End) {
        // From here on the war no longer matches in Is. The wins are counted once for all, while
        // End runs for each player present.
        war.Runs = false;
        CountWar(war.Guilds, war.Wins);
        for (Player* player : PlayersOf(war)) End(*player, war);
        return;
    }
    if (Now() < war.Next) {
        // One second before a fight some soldier is shown as joining the queue. This is for the
        // eye: war.Queue stays as it is, and Fight draws its own soldiers.
        if (war.Next - Now() == 1)
            Village::Tell(&war, PACKETID_SC_OrganizationWar_RoleEnterQueue,
                          TScenePlayer(war.Soldiers[Random::Source().bounded(war.Soldiers.size())]));
        return;
    }
    // The first fight comes at Begin, as Next starts there. In the 95 seconds up to the end there
    // is room for 16 fights, the last one 90 seconds after the first.
    war.Next = Now() + TIME_Fight;
    Fight(war);
    for (Player* player : Village::At(&war)) TellRanking(*player, war);
}

void ComeIn(Player& player, TWar& war) {
    const QList<TWarRole> come = Soldiers(player, war);
    war.Soldiers += come;
    const TWarRole own = Himself(player);
    // Somebody who enters again is no longer waiting, and has to ask for the queue anew.
    war.LeaveQueue(own);
    // He may still be listed from an earlier visit, and mustn't stand there twice.
    if (!std::ranges::count(war.Players, own.Identifier1, &TWarRole::Identifier1)) war.Players += own;
    Village::Tell(&war, PACKETID_SC_OrganizationWar_AddNewRoleRet, come + QList{own});
}

// He signs up his whole guild.
void SignUp(Player& player) {
    for (auto& [account, member] : World::Here().Players()) {
        // The conditions are for the others; he himself was checked in Command.
        if (&member != &player &&
            (member.Heros.isEmpty() || member.Level() < Schedule::LEVEL_Events || !AreInOneGuild(member, player)))
            continue;
        Schedule& schedule = Schedule::Of(member);
        // Members whose schedule is at another stage are left as they are, so signing up again
        // doesn't set back their battle.
        if (schedule.Status(TYPE_ORGACTIVITY_BRINDELBATTLE) != STATUS_ORGACTIVITY_SignUp) continue;
        schedule.Set(member, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Added);
        // Eight seconds after this the battle status lets them in, as the request to enter asks
        // for it.
        schedule.SetLater(member, TYPE_ORGACTIVITY_BRINDELBATTLE, STATUS_ORGACTIVITY_Battle, TIME_SignUp);
        // Members without a connection are signed up as well, just not told.
        if (member.Connection)
            Announce(*member.Connection, u"%1 inscreveu a guilda na guerra. Ela já começa: entre pela Agenda!"_s.arg(
                                             player.Character.NickName));
    }
}

TWarCommand Command(Player& player, const TWarCommand& command) {
    TWar& war = *TSoldier::Of(player).Event;
    Schedule& schedule = Schedule::Of(player);
    const quint32 status = schedule.Status(TYPE_ORGACTIVITY_BRINDELBATTLE);
    switch (command.Command) {
    case CommandID_RequestInfor:
        player.Send(PACKETID_SC_OrganizationWar_AddNewRoleRet, war.Soldiers + war.Players);
        TellRanking(player, war);
        return {command.Command, 0};
    case CommandID_SignUp:
        if (OwnGuild(player).OrgId == 0) throw Refusal{Refusal::Failed};
        if (status != STATUS_ORGACTIVITY_SignUp) throw Refusal{Refusal::TooEarly};
        SignUp(player);
        return {command.Command, STATUS_ORGACTIVITY_Added};
    case CommandID_SignUpInfor:
        // 1 in the seconds between signing up and the battle, otherwise 0.
        return {command.Command, status == STATUS_ORGACTIVITY_Added};
    case CommandID_Queue: {
        const TWarRole own = Himself(player);
        // Taken out in both cases: an argument of 0 leaves the queue, and another one puts him at
        // its end, even if he was further ahead before.
        war.LeaveQueue(own);
        if (command.Argument != 0) war.Queue += own;
        if (command.Argument != 0) Village::Tell(&war, PACKETID_SC_OrganizationWar_RoleEnterQueue, TScenePlayer(own));
        else Village::Tell(&war, PACKETID_SC_OrganizationWar_AddNewRoleRet, QList{own}); // he is in his camp again
        return command;
    }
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
        const quint32 begin = Now() + TIME_Before;
        // The values for a new war, in the order of TWar's fields: it runs, begins in 5 seconds,
        // ends in 100 and has its first fight at the beginning.
        const auto war = TSoldier::Join(player, {true, begin, Now() + TIME_War, begin}, Second).Event;
        // Read from the war that he has joined, which may have begun already; then the wait is 0
        // and not negative.
        connection.Send(PACKETID_SC_Enter_OrganizationWar, 0, quint32(std::max<qint64>(0, war->Begin - Now())));
        ComeIn(player, *war);
        Village::Join(player, war.get());
    });
    On(answers, WarCommand, Command);
}
