/*
 * Runs a shared fight against waves of monsters, in which players and simulated others wear down
 * the same health. Entering joins a TAttack through TGuard, which also keeps each player's own
 * death and revival. Attack turns a battle into damage, while Second, the step handed to
 * TGuard::Join, adds the blows of the others, changes waves and ends the event. Both go through
 * Hurt, so health, ranking and clan scores move together. Tell then shows that state to the
 * players at the place named by the attack's address, so it needs the shared object and not a
 * copy.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TraitorAttackPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 ID_First = 12500001, ID_Wave = 100, WAVES = 3, MONSTERS = 5;
// Three waves of 35 seconds take 105, which leaves 15 of the 120 to spare.
constexpr qint64 TIME_Before = 5, TIME_Event = 120, TIME_Wave = 35; // seconds; the others beat a wave in its time
constexpr QRect AREA{330, 430, 500, 150};

struct TAttack {
    static constexpr Text NAME = u"TraitorAttack";
    bool Runs = false;
    qint64 End = 0, WaveEnd = 0;
    quint32 Wave = 0, Total = 0;
    QMap<quint32, double> Health; // of the wave's monsters
    QHash<QString, quint32> Damage;
    quint32 Scores[3] = {};

    // Wave starts at 0, so the call of Next makes it 1 and fills in the health of the first
    // monsters.
    static TAttack Fresh() {
        TAttack attack{true, Now() + TIME_Event};
        attack.Next();
        return attack;
    }
    // The argument plays no part: the answer depends on Runs and the clock alone.
    bool Is(const TAttack&) const { return Runs && Now() < End; }
    void Next() {
        ++Wave;
        WaveEnd = Now() + TIME_Wave;
        Health.clear();
        for (quint32 slot = 0; slot < MONSTERS; ++slot) {
            // Wave 1 begins at 12500101, and the last monster of wave 3 is 12500305.
            const quint32 id = ID_First + ID_Wave * Wave + slot;
            Health[id] = TableCells(u"Enemy"_s)[id][u"Hp"_s].toDouble();
        }
    }
    bool Beaten() const {
        return std::ranges::all_of(Health, [](double left) { return left <= 0; });
    }
    // The monster must still be alive, which both callers check first; otherwise its 50 points for
    // the kill would be given again. Damage counts the whole blow, even beyond the health that was
    // left. A killing blow of 3400 scores 3 + 50 = 53, and one that doesn't kill scores 3.
    void Hurt(quint32 monster, const QString& name, quint32 damage, quint32 clan) {
        Health[monster] = std::max(0.0, Health[monster] - damage);
        Damage[name] += damage;
        Total += damage;
        Scores[clan % 3] += damage / 1000 + (Health[monster] <= 0 ? 50 : 0);
    }
};
using TGuard = TShare<TAttack>;

void Tell(const TAttack& attack) {
    TTraitorHealths healths;
    for (const auto& [monster, left] : attack.Health.asKeyValueRange()) healths.Monsters += {monster, float(left)};
    const QList<Player*> there = Village::At(&attack);
    for (Player* player : there) {
        player->Send(PACKETID_SC_TraitorAttack_MonsterInfo, healths);
        player->Send(PACKETID_SC_TraitorAttack_RankUpdate,
                     TTraitorRanking{UInt64(attack.Damage.value(player->Character.NickName)), UInt64(attack.Total),
                                     Ranked<TTraitorRank>(attack.Damage)});
        player->Send(PACKETID_SC_TraitorAttack_ScoreUpdate, attack.Scores[0], attack.Scores[1], attack.Scores[2]);
        player->Send(PACKETID_SC_TraitorAttack_PlayerCount, quint32(Crowd(*player).size() + there.size()));
    }
}

void Record(Player& player, const TAttack& attack) { // for everybody
    QHash<QString, quint32> guilds;
    if (const TOwnGuild home = OwnGuild(player); home.OrgId)
        guilds[home.Name] = attack.Damage.value(player.Character.NickName);
    for (const TBaseOrganiztionList& guild : WarRanking(player))
        for (const TRivalPlayer& member : MembersOf(player, guild.OrgID))
            guilds[guild.OrgName] += attack.Damage.value(member.Name);
    TTraitorsFled::Of(player) = {{guilds, attack.Damage, Now()}};
}

void End(Player& player, const TAttack& attack) {
    const auto ranks = Ranked<TTraitorRank>(attack.Damage);
    const quint32 own = attack.Damage.value(player.Character.NickName);
    // The ranking is empty when nobody did any damage, so the name needs a substitute before
    // ranks[0] is read.
    EndEvent(player, TRAITORS_Fled, ranks.isEmpty() ? u"ninguém"_s : ranks[0].Name, attack.Damage, TraitorsPrize(own));
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_TRAITORATTACK); // which takes everybody home
}

void Second(TAttack& attack) {
    QRandomGenerator& random = Random::Source();
    // Needs at least one player in the attack, as the first is taken without a check.
    const Player& player = *PlayersOf(attack)[0];
    const TRolePacket one = Anybody(player);
    const quint32 target = ID_First + ID_Wave * attack.Wave + random.bounded(MONSTERS);
    if (attack.Health[target] > 0) {
        const double most = TableCells(u"Enemy"_s)[target][u"Hp"_s].toDouble();
        // The blow is between a tenth and three tenths of full health: of 10000, from 1000 to just
        // under 3000.
        attack.Hurt(target, one.RoleName, quint32(most / 5 * (0.5 + random.generateDouble())), one.Identifier1);
    }
    if (random.bounded(3) == 0)
        Village::Tell(&attack, PACKETID_SC_TraitorAttack_RebornNotify, TScenePlayer{one.Identifier0, one.Identifier1});
    else WalkAbout(&attack, player, AREA);
    const bool over = attack.Beaten() || Now() >= attack.WaveEnd;
    if (Now() >= attack.End || (over && attack.Wave == WAVES)) {
        // Runs is cleared first, so Attack refuses further blows. The last state is told and
        // recorded before End sends the players home, because Tell reaches only those still at the
        // place.
        attack.Runs = false;
        Tell(attack);
        Record(*PlayersOf(attack).last(), attack);
        for (Player* player : PlayersOf(attack)) End(*player, attack);
        return;
    }
    // A wave gives way when it is beaten or its time is up, so monsters left alive vanish with it.
    if (over) {
        attack.Next();
        Village::Tell(&attack, PACKETID_SC_TraitorAttack_RoundUpdate, attack.Wave);
    }
    Tell(attack);
}

void Attack(Player& player, quint32 monster) {
    TGuard& guard = TGuard::Of(player);
    TAttack& attack = *guard.Event;
    // value() gives 0 for an unknown monster or one of an earlier wave, so both are refused like a
    // dead one, without adding an entry to Health.
    if (!attack.Runs || attack.Health.value(monster) <= 0) throw Refusal{Refusal::Failed};
    if (guard.DeadUntil > Now()) throw Refusal{Refusal::TooEarly};
    const auto row = TableCells(u"Enemy"_s)[monster];
    // The fighter starts with the health left by earlier blows, not with that of its table row.
    TFighter fighter{qint32(monster), 2, row[u"Normal"_s].toInt(), row[u"Skill"_s].toInt(), attack.Health[monster]};
    fighter.Level = row[u"Level"_s].toInt();
    // The lower level counts: a monster of level 60 meets a player of level 20 with 18 * 20 = 360.
    fighter.Power = 18.0 * std::min(fighter.Level, qint32(player.Level())); // a newcomer bears some blows, too
    fighter.Speed = row[u"Speed"_s].toDouble();
    fighter.Name = row[u"Name"_s];
    const auto report = FightBattle(TeamOf(player), {{fighter}}, Random::Source().generate());
    const quint32 damage = DamageTo(*report, 1);
    // Countries 1, 2 and 3 become clans 0, 1 and 2; a country of 0 counts as 1, so the subtraction
    // can't wrap.
    attack.Hurt(monster, player.Character.NickName, damage, std::max(1u, player.Character.Country) - 1);
    ShowFight(player, *report, PayOfToday(player, TRAITORS_Fled, {{0, 0, 300 + damage / 50}}));
    RunAtEnemies(player);
    if (!HasFallen(*report, 0)) return;
    guard.DeadUntil = Now() + Config(TraitorAttack_Deathtime).ToInt();
    player.Send(PACKETID_SC_TraitorAttack_DeathNotify);
}
} // namespace

QList<TRewardPacket> TraitorsPrize(quint32 damage) { return {{0, 0, 2000 + damage / 20}, {5, 0, 20}}; }

void AnswersTraitorAttack(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_TraitorAttack, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_TRAITORATTACK) == STATUS_ORGACTIVITY_End)
            return connection.Send(PACKETID_SC_Enter_TraitorAttack, Refusal::TooEarly);
        const TGuard& guard = TGuard::Join(player, TAttack::Fresh(), Second);
        // With a start at 1000, begin is 1005: who enters at 1002 waits 3 seconds, or 18 if he is
        // dead until 1020.
        const qint64 begin = guard.Event->End - TIME_Event + TIME_Before;
        const auto wait = quint32(std::max<qint64>(0, std::max(begin, guard.DeadUntil) - Now())); // he may have fallen
        connection.Send(PACKETID_SC_Enter_TraitorAttack, 0, wait, quint32(guard.Event->End - Now()), guard.Event->Wave,
                        guard.Revived);
        connection.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{Crowd(player)});
        // He must be at the place before Tell runs, or the first state would not reach him.
        Village::Join(player, guard.Event.get());
        Tell(*guard.Event);
        Schedule::Of(player).Set(player, TYPE_ORGACTIVITY_TRAITORATTACK, STATUS_ORGACTIVITY_Battle);
    });
    On(answers, TraitorAttackBattle, Attack);
    On(answers, TraitorAttackRevive, [](Player& player) {
        TGuard& guard = TGuard::Of(player);
        if (guard.DeadUntil <= Now()) throw Refusal{Refusal::Failed}; // he stands again by now
        // Revived is the count before this revival, so the first one takes the price at index 0.
        // Clearing DeadUntil below is what lets Attack accept him again.
        player.Pay(BASEINFOINDEX_Gold, ConfigAt(TraitorAttack_Revivecost, guard.Revived));
        ++guard.Revived;
        guard.DeadUntil = 0;
    });
}
