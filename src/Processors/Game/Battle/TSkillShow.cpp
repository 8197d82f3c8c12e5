/*
 * Builds a battle report of a single turn from the tables alone. MakeReport looks the role up,
 * reads the keys of its attack and its skill from its effect scripts, sets it against a fixed
 * opponent and records both actions. The keys stay in the object, where AttackId and SkillId find
 * them after the call.
 */
#include "Processors/Game/Battle/TSkillShow.h"

#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Resources/Constants/CONST_BATTLE.h"

using namespace CONST_BATTLE;

namespace {
constexpr qint32 OPPONENT_Role = 11100102, OPPONENT_Skill = 13100115;
constexpr qint32 POSITION = 6;

void AddFighter(TGroupRoleInfo& side, qint32 role, qint32 skill) {
    TRoleBattleInfo& info = side.AddRole();
    info.RoleId = role;
    info.RoleLevel = 5;
    info.Pos = POSITION;
    info.CurAnger = info.StartAnger = 50;
    info.TotleHealth = info.ReportTotalHealth = info.StartHealth = 5000;
    // Two hits of 100 take 200 of these 5000, so the opponent outlasts the show.
    info.SetCurHealth(5000);
    info.SkillId = skill;
}

TActiveInfo& Act(TTurnInfo& turn, quint32 effect) {
    TActiveInfo& action = turn.AddActive();
    action.ActivePos = POSITION;
    action.SkillEffectId = qint32(effect);
    return action;
}

void Hit(TActiveInfo& action, qint32 camp, double hurt, qint32 anger, quint32 status) {
    TTargetInfo& target = action.AddTarget();
    target.CMD = TTargetInfo::CMD_ATTACK;
    target.TargetCamp = camp;
    target.TargetPos = POSITION;
    target.TargetStatus = target.ReportTargetStatus = status;
    target.ResultInfo.CMD = TTargetInfo::CMD_ATTACK;
    target.ResultInfo.HurtHp = hurt;
    target.ResultInfo.HurtAnger = anger;
}
} // namespace

Ref<TBattleInfo> TSkillShow::MakeReport(quint32 role) {
    QString scripts;
    double self = 0; // what its attack does to itself
    // LAST_Hero itself still counts as a hero; only ids above it are looked up among the enemies.
    if (role > quint32(TRoleBattleInfo::LAST_Hero)) {
        const auto enemy = FindRow<TEnemy>(role);
        if (!enemy) return nullptr;
        scripts = enemy->Effects;
    } else {
        const auto hero = FindRow<TBaseHero>(role);
        if (!hero) return nullptr;
        scripts = hero->AttackEffect;
        if (hero->IsReversion) self = -100;
    }
    const auto keys = Value::FromJsonOrNone(scripts).AsRecord(); // the attack comes first
    if (!keys.isEmpty()) FAttackId = keys[0].first.toUInt();
    // A role with one script changes FAttackId only, and its skill action then plays the key kept
    // from an earlier show, or 0.
    if (keys.size() > 1) FSkillId = keys[1].first.toUInt();

    const auto report = Create<TBattleInfo>();
    report->TotleTurn = 1;
    AddFighter(report->PlayerInfo_1, qint32(role), qint32(FSkillId));
    AddFighter(report->PlayerInfo_2, OPPONENT_Role, OPPONENT_Skill);
    TTurnInfo& turn = report->AddTurn();
    turn.CurTurn = 1;
    TActiveInfo& attack = Act(turn, FAttackId);
    Hit(attack, 1, -100, 0, ActiveType_Hit | ActiveType_Crit);
    // The attack has a second target, its own side: the anger of -50 is as large as what
    // AddFighter gives at the start.
    Hit(attack, 0, self, -50, ActiveType_Hit);
    Hit(Act(turn, FSkillId), 1, -100, 0, ActiveType_Hit | ActiveType_Crit);
    return report;
}
