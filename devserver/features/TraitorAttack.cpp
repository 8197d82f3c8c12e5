#include "Platform/Random.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Guild/TraitorAttack/TraitorAttackPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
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
const QString TRAITORS_Fled = u"Os traidores fugiram!"_s;
constexpr quint32 ID_First = 12500001, ID_Wave = 100, WAVES = 3, MONSTERS = 5;
constexpr qint64 TIME_Event = 120, TIME_Wave = 35; // seconds; in a wave's time the others beat it alone
constexpr QRect AREA{330, 430, 500, 150};

struct TAttack {
    qint64 End = 0, WaveEnd = 0, DeadUntil = 0;
    quint32 Wave = 0, Revived = 0, Total = 0;
    QMap<quint32, double> Health; // of the wave's monsters
    QHash<QString, quint32> Damage;
    quint32 Scores[3] = {};

    bool Runs() const { return Wave > 0; }
    void Begin() {
        *this = {Now() + TIME_Event};
        Next();
    }
    void Next() {
        ++Wave;
        WaveEnd = Now() + TIME_Wave;
        Health.clear();
        for (quint32 slot = 0; slot < MONSTERS; ++slot) {
            const quint32 id = ID_First + ID_Wave * Wave + slot;
            Health[id] = TableCells(u"Enemy"_s)[id][u"Hp"_s].toDouble();
        }
    }
    bool Beaten() const {
        return std::ranges::all_of(Health, [](double left) { return left <= 0; });
    }
    void Hurt(quint32 monster, const QString& name, quint32 damage, quint32 clan) {
        Health[monster] = std::max(0.0, Health[monster] - damage);
        Damage[name] += damage;
        Total += damage;
        Scores[clan % 3] += damage / 1000 + (Health[monster] <= 0 ? 50 : 0);
    }
    static TAttack& Of(Player& player) { return player.State<TAttack>(u"TraitorAttack"_s); }
};

void Tell(Player& player, const TAttack& attack) {
    TTraitorHealths healths;
    for (const auto& [monster, left] : attack.Health.asKeyValueRange()) healths.Monsters += {monster, float(left)};
    player.Send(PACKETID_SC_TraitorAttack_MonsterInfo, healths);
    player.Send(PACKETID_SC_TraitorAttack_RankUpdate,
                TTraitorRanking{UInt64(attack.Damage.value(player.Character.NickName)), UInt64(attack.Total),
                                Ranked<TTraitorRank>(attack.Damage)});
    player.Send(PACKETID_SC_TraitorAttack_ScoreUpdate, attack.Scores[0], attack.Scores[1], attack.Scores[2]);
    player.Send(PACKETID_SC_TraitorAttack_PlayerCount, quint32(Crowd(player).size()) + 1);
}

void End(Player& player, TAttack& attack) {
    attack.Wave = 0;
    const auto ranks = Ranked<TTraitorRank>(attack.Damage);
    EndEvent(player, TRAITORS_Fled, ranks.isEmpty() ? u"ninguém"_s : ranks[0].Name, attack.Damage,
             {{0, 0, 2000 + attack.Damage.value(player.Character.NickName) / 20}, {5, 0, 20}});
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_TRAITORATTACK); // which takes everybody home
}

void Second(Player& player) {
    TAttack& attack = TAttack::Of(player);
    if (!attack.Runs()) return;
    QRandomGenerator& random = Random::Source();
    const TRolePacket one = Anybody(player);
    const quint32 target = ID_First + ID_Wave * attack.Wave + random.bounded(MONSTERS);
    if (attack.Health[target] > 0) {
        const double most = TableCells(u"Enemy"_s)[target][u"Hp"_s].toDouble();
        attack.Hurt(target, one.RoleName, quint32(most / 5 * (0.5 + random.generateDouble())), one.Identifier1);
    }
    if (random.bounded(3) == 0)
        player.Send(PACKETID_SC_TraitorAttack_RebornNotify, TScenePlayer{one.Identifier0, one.Identifier1});
    else WalkAbout(player, AREA);
    const bool over = attack.Beaten() || Now() >= attack.WaveEnd;
    if (Now() >= attack.End || (over && attack.Wave == WAVES)) {
        Tell(player, attack);
        return End(player, attack);
    }
    if (over) {
        attack.Next();
        player.Send(PACKETID_SC_TraitorAttack_RoundUpdate, attack.Wave);
    }
    Tell(player, attack);
}

void Attack(Player& player, quint32 monster) {
    TAttack& attack = TAttack::Of(player);
    if (!attack.Runs() || attack.Health.value(monster) <= 0) throw Refusal{Refusal::Failed};
    if (attack.DeadUntil > Now()) throw Refusal{Refusal::TooEarly};
    const auto row = TableCells(u"Enemy"_s)[monster];
    TFighter fighter{qint32(monster), 2, row[u"Normal"_s].toInt(), row[u"Skill"_s].toInt(), attack.Health[monster]};
    fighter.Level = row[u"Level"_s].toInt();
    fighter.Power = 18.0 * std::min(fighter.Level, qint32(player.Level())); // a newcomer bears some blows, too
    fighter.Speed = row[u"Speed"_s].toDouble();
    fighter.Name = row[u"Name"_s];
    const auto report = FightBattle(TeamOf(player), {{fighter}}, Random::Source().generate());
    const quint32 damage = DamageTo(*report, 1);
    attack.Hurt(monster, player.Character.NickName, damage, std::max(1u, player.Character.Country) - 1);
    ShowFight(player, *report, PayOfToday(player, TRAITORS_Fled, {{0, 0, 300 + damage / 50}}));
    if (!HasFallen(*report, 0)) return;
    attack.DeadUntil = Now() + Config(TraitorAttack_Deathtime).ToInt();
    player.Send(PACKETID_SC_TraitorAttack_DeathNotify);
}
} // namespace

void AnswersTraitorAttack(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_TraitorAttack, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_TRAITORATTACK) == STATUS_ORGACTIVITY_End)
            return connection.Send(PACKETID_SC_Enter_TraitorAttack, Refusal::TooEarly);
        TAttack& attack = TAttack::Of(player);
        if (!attack.Runs() || Now() >= attack.End) attack.Begin();
        connection.Send(PACKETID_SC_Enter_TraitorAttack, 0, 5u, quint32(attack.End - Now()), attack.Wave,
                        attack.Revived);
        connection.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{Crowd(player)});
        Tell(player, attack);
        Schedule::Of(player).Set(player, TYPE_ORGACTIVITY_TRAITORATTACK, STATUS_ORGACTIVITY_Battle);
        RunScene(connection, [&player] { Second(player); });
    });
    On(answers, TraitorAttackBattle, Attack);
    On(answers, TraitorAttackRevive, [](Player& player) {
        TAttack& attack = TAttack::Of(player);
        if (attack.DeadUntil <= Now()) throw Refusal{Refusal::Failed}; // he stands again by now
        player.Pay(BASEINFOINDEX_Gold, ConfigAt(TraitorAttack_Revivecost, attack.Revived));
        ++attack.Revived;
        attack.DeadUntil = 0;
    });
}
