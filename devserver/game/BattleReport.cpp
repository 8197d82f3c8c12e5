#include "devserver/game/BattleReport.h"

#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/TableCells.h"

#include <random>

using namespace CONST_BATTLE;

namespace {
constexpr qint32 TURNS = 12, ANGER_Turn = 25, ANGER_Hit = 15, ANGER_Full = 100;

const TTeam Heroes{{{11100002, 1, 13100004, 13100104, 2600, 420, 0, 54, 12, u"Kaito"_s},
                    {11100003, 2, 13100001, 13100101, 1900, 480, 0, 62, 12, u"Ren"_s},
                    {11100001, 6, 13100003, 13100103, 1600, 360, 0, 56, 12, u"Mestre Oda"_s}},
                   18100001,
                   1,
                   3};
const TTeam Bandits{{{12101001, 1, 13100002, 13100104, 1500, 260, 0, 51, 12, u"Bandido"_s},
                     {12101002, 3, 13100001, 13100101, 1300, 280, 0, 53, 12, u"Bandido com Arco"_s},
                     {12101003, 6, 13100004, 13100104, 3200, 390, 0, 55, 12, u"Chefe dos Bandidos"_s}},
                    18100002,
                    2,
                    3};
bool HitsAll(qint32 skill) { return skill == 13100101 || skill == 13100103 || skill == 13100201 || skill == 13100203; }

class TFight {
public:
    TFight(const TTeam& team, const TTeam& enemies, quint32 seed) : FRandom(seed) {
        Join(FReport->PlayerInfo_1, team);
        Join(FReport->PlayerInfo_2, enemies);
    }
    Ref<TBattleInfo> Fight() {
        for (int turn = 0; turn < TURNS && Living(0).size() && Living(1).size(); ++turn) {
            TTurnInfo& info = FReport->AddTurn();
            QList<TOne*> order;
            for (TOne& one : FFighters) order += &one;
            std::ranges::stable_sort(order, std::greater(), [](const TOne* one) { return one->Kind.Speed; });
            for (TOne* one : order) Act(info, *one);
        }
        return FReport;
    }

private:
    struct TOne {
        TFighter Kind;
        qint32 Camp;
        double Health;
        qint32 Anger;
    };

    void Join(TGroupRoleInfo& side, const TTeam& team) {
        side.MountsId = team.Mount; // it only watches
        side.MountsLevel = team.Mount ? 18000002 : 0;
        side.EmblemId = team.Emblem;
        side.RingId = team.Ring;
        for (const TFighter& fighter : team.Fighters) {
            TRoleBattleInfo& role = side.AddRole();
            role.Pos = fighter.Pos;
            role.RoleId = fighter.RoleId;
            role.TotleHealth = fighter.Health;
            role.SetCurHealth(fighter.Health);
            role.SkillId = fighter.Skill;
            role.RoleLevel = fighter.Level;
            role.RoleName = fighter.Name;
            FFighters += TOne{fighter, side.Camp, fighter.Health, 0};
        }
    }
    QList<TOne*> Living(qint32 camp) {
        QList<TOne*> living;
        for (TOne& one : FFighters)
            if (one.Camp == camp && one.Health > 0) living += &one;
        return living;
    }
    bool Chance(quint32 percent) { return FRandom() % 100 < percent; }

    void Act(TTurnInfo& turn, TOne& fighter) {
        QList<TOne*> targets = Living(1 - fighter.Camp);
        if (fighter.Health <= 0 || targets.isEmpty()) return;
        const bool skill = fighter.Anger >= ANGER_Full;
        if (!skill || !HitsAll(fighter.Kind.Skill)) targets = {targets[qsizetype(FRandom() % quint32(targets.size()))]};
        const qint32 anger = skill ? -fighter.Anger : ANGER_Turn;
        fighter.Anger += anger;

        TActiveInfo& active = turn.AddActive();
        active.ActiveCamp = fighter.Camp;
        active.ActivePos = fighter.Kind.Pos;
        active.ActiveType = skill ? Active_SkillAttack : Active_NormalAttack;
        active.SkillEffectId = skill ? fighter.Kind.Skill : fighter.Kind.Attack;
        for (TOne* target : targets) Hit(active.AddTarget(), fighter, *target, skill);
        Tell(active.AddTarget(), fighter).ResultInfo.HurtAnger = -anger;
    }

    static TTargetInfo& Tell(TTargetInfo& told, const TOne& target) {
        told.CMD = TTargetInfo::CMD_ATTACK;
        told.TargetCamp = target.Camp;
        told.TargetPos = target.Kind.Pos;
        return told;
    }

    void Hit(TTargetInfo& told, const TOne& fighter, TOne& target, bool skill) {
        Tell(told, target);
        if (!skill && Chance(10)) return; // it missed
        const bool crit = Chance(20);
        const double power = std::max(fighter.Kind.Power - target.Kind.Defence, fighter.Kind.Power / 5);
        const double hurt = std::floor(power * (skill ? 1.8 : 1) * (crit ? 1.6 : 1) * (90 + FRandom() % 21) / 100);
        target.Health -= hurt;
        target.Anger += ANGER_Hit;
        told.TargetStatus = ActiveType_Hit | (crit ? ActiveType_Crit : 0) | (target.Health <= 0 ? ActiveType_Died : 0);
        told.ResultInfo.HurtHp = hurt;
        told.ResultInfo.HurtAnger = -ANGER_Hit;
        told.ResultInfo.CurHp = std::max(target.Health, 0.0);
        told.ResultInfo.CurAllHp = target.Kind.Health;
    }

    std::mt19937 FRandom;
    Ref<TBattleInfo> FReport = Create<TBattleInfo>();
    QList<TOne> FFighters; // side 1 first
};
} // namespace

TTeam TeamOf(const Player& player) {
    TTeam team;
    for (const THeroRecordPacket& hero : player.Heros) {
        if (hero.Hero.FightPosition <= 0) continue;
        const auto row = TableCells(u"BaseHero"_s)[hero.Hero.Identifier];
        const auto& values = hero.Attributes.Values;
        const bool isMain = &hero == &player.Heros[0];
        team.Fighters += TFighter{qint32(hero.Hero.Identifier),
                                  hero.Hero.FightPosition,
                                  row[u"NormalAttack"_s].toInt(),
                                  qint32(hero.Hero.SkillMounted),
                                  values[CONST_COMMON::BASEATTRIBUTEINDEX_Health],
                                  std::max(values[CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalAttack],
                                           values[CONST_COMMON::BASEATTRIBUTEINDEX_MagicAttack]),
                                  values[CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalDefends],
                                  values[CONST_COMMON::BASEATTRIBUTEINDEX_Speed],
                                  qint32(hero.Hero.Level),
                                  isMain ? player.Character.NickName : row[u"Name"_s]};
    }
    if (!player.Pet.Rests) team.Mount = qint32(player.Pet.ModelID);
    return team;
}

TTeam ArmyOf(quint32 army, double strength) {
    TTeam team;
    const auto row = TableCells(u"EnemyArmy"_s)[army];
    int first = 1;
    for (const auto& [column, key] :
         {std::pair(u"Front"_s, u"front"), {u"Middle"_s, u"middle"}, {u"Back"_s, u"back"}}) {
        const Value enemies = Value::FromJsonOrNone(row[column])[key];
        for (int i = 0; i < 3 && i < enemies.Count(); ++i) {
            const auto enemy = TableCells(u"Enemy"_s)[enemies[i].ToUInt()];
            const qint32 level = enemy[u"Level"_s].toInt();
            team.Fighters += TFighter{enemies[i].ToInt(),
                                      first + i,
                                      enemy[u"Normal"_s].toInt(),
                                      enemy[u"Skill"_s].toInt(),
                                      enemy[u"Hp"_s].toDouble() * strength,
                                      (20 + 9 * level) * strength,
                                      2.0 * level * strength,
                                      enemy[u"Speed"_s].toDouble(),
                                      level,
                                      enemy[u"Name"_s]};
        }
        first += 3;
    }
    return team;
}

TTeam RivalOf(const QString& name, quint32 level) {
    Player rival(name);
    rival.Character.NickName = name;
    const size_t look = qHash(name) % 6;
    for (const auto& [hero, place] : {std::pair(quint32(11100001 + look), 1), {12100001u, 2}, {12100002u, 5}})
        rival.Join(hero, level, place);
    return TeamOf(rival);
}

bool Fight(Player& player, const TTeam& enemies, const QList<TRewardPacket>& rewards) {
    static quint32 seed = 0;
    const auto report = FightBattle(TeamOf(player), enemies, ++seed);
    const bool won = BattleWon(*report);
    if (player.Connection) SendBattle(*player.Connection, *report, rewards);
    if (won) player.Reward(rewards);
    return won;
}

Ref<TBattleInfo> FightBattle(const TTeam& team, const TTeam& enemies, quint32 seed) {
    return TFight(team, enemies, seed).Fight();
}
Ref<TBattleInfo> FightBattle(quint32 seed) { return FightBattle(Heroes, Bandits, seed); }

bool BattleWon(const TBattleInfo& report) {
    int fallen = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->TargetCamp == 1 && target->TargetStatus & ActiveType_Died) ++fallen;
    return fallen == report.PlayerInfo_2.RoleCount();
}

QByteArray BattleReport(const TBattleInfo& report) {
    ByteBuffer bytes;
    StreamizeBattleRepot(bytes, report);
    return bytes.Bytes();
}

void SendBattle(GamePlayer& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards) {
    const bool won = BattleWon(report);
    player.Send(CONST_NETWORK::PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(report)});
    player.Send(CONST_NETWORK::PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, qint8(won), won ? rewards : QList<TRewardPacket>()});
}
