/*
 * Scales teams to a wanted fighting power, and measures more of a battle than who won it. ForceOf
 * turns a team into one number, on which WithPower and PowerOf rest; the functions for armies
 * build enemy groups with it, and UsualPower gives the power for a level. FightTrial fights, has
 * TrialOf sum up the report, then sends the battle and gives the rewards.
 */
#include "devserver/Trials.h"

#include "Platform/Random.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "devserver/TableCells.h"

#include <cmath>
#include <map>

namespace {
constexpr double FORCE_Power = 0.7; // of heroes
constexpr double PART_Chief = 0.93, PART_Servants = 0.79;

// What a team can deal until it has fallen, one after the other.
double ForceOf(const TTeam& team) {
    double health = 0, dealt = 0;
    for (const TFighter& each : team.Fighters) {
        health += each.Health;
        // A fighter deals damage while those before him and he himself stand, so `health` is the
        // sum up to him. Two with health 100 and power 10 each make 1000 + 2000, and the force is
        // the root of 3000, about 55.
        dealt += health * each.Power;
    }
    return std::sqrt(dealt);
}
} // namespace

TTeam WithPower(TTeam team, double power) {
    // Health and power both take the factor and the root undoes the square, so the force grows in
    // step with it. A force of 350 and a wanted power of 1000 give 700 / 350 = 2. The floor of 1
    // avoids dividing by zero for an empty team.
    const double factor = FORCE_Power * power / std::max(1.0, ForceOf(team));
    for (TFighter& each : team.Fighters) {
        each.Health = std::round(each.Health * factor);
        each.Power *= factor;
        each.Defence *= factor;
    }
    team.MountPower *= factor;
    return team;
}

double PowerOf(const TTeam& team) { return ForceOf(team) / FORCE_Power; }

TTeam ArmyOfPower(quint32 army, double power) {
    TTeam team = WithPower(ArmyOf(army), power);
    qint32 level = 1; // at which such a power is usual
    while (level < CONST_COMMON::Ninja_Reincarnation_Logic_ && UsualPower(quint32(level)) < power) ++level;
    for (TFighter& each : team.Fighters) each.Level = level;
    return team;
}

double UsualPower(quint32 level) {
    level = CONST_COMMON::GetMainHeroLogicLevel(qint32(level));
    const auto& rows = TableRows(u"UsualPower"_s);
    const auto number = [](const TCells& row, const QString& column) { return row[column].toDouble(); };
    qsizetype next = 1; // between this row and the one before; behind the last one it goes on like that
    while (next + 1 < rows.size() && number(rows[next], u"Id"_s) < level) ++next;
    // Between Id 10 with 1000 and Id 20 with 3000, level 15 gives 2000; if that is the last row,
    // level 25 gives 4000. The table needs at least two rows, by rising Id.
    const double from = number(rows[next - 1], u"Id"_s), to = number(rows[next], u"Id"_s);
    return std::lerp(number(rows[next - 1], u"Power"_s), number(rows[next], u"Power"_s), (level - from) / (to - from));
}

TTeam ArmyOfStage(quint32 army, quint32 level, double power, bool chief) {
    TTeam team = ArmyOfPower(army, (chief ? PART_Chief : PART_Servants) * power);
    // Replaces the level that ArmyOfPower derived from the power.
    for (TFighter& each : team.Fighters) each.Level = qint32(level);
    return team;
}

TTeam ArmyAtLevel(quint32 army, quint32 level) { return ArmyOfStage(army, level, UsualPower(level), true); }

TTrial TrialOf(const TBattleInfo& report) {
    std::map<std::pair<qint32, qint32>, double> before, after; // by side and place
    for (const TGroupRoleInfo* side : {&report.PlayerInfo_1, &report.PlayerInfo_2})
        for (const auto& role : side->RoleBattleInfos) before[{side->Camp, role->Pos}] = role->CurHealth();
    after = before;
    // Each hit overwrites the health of its target, so the last one in the report stays.
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (const auto one = after.find({target->TargetCamp, target->TargetPos}); one != after.end())
                    one->second = target->ResultInfo.CurHp;
    TTrial trial{.Won = BattleWon(report), .Turns = qint32(report.TurnInfos.size())};
    double own = 0;
    for (const auto& [place, health] : after) {
        // Camp 0 counts as the player's team. Enemies who end with more health than they had don't
        // lower Hurt.
        if (place.first != 0) {
            trial.Hurt += std::max(0.0, before[place] - health);
            continue;
        }
        trial.Fallen += health <= 0;
        trial.Health += health;
        own += before[place];
    }
    trial.Health /= std::max(1.0, own);
    return trial;
}

TTrial FightTrial(Player& player, const TTeam& team, const TTeam& enemies, const QList<TRewardPacket>& rewards) {
    const auto fight = FightBattle(team, enemies, Random::Source().generate());
    const TTrial trial = TrialOf(*fight);
    if (player.Connection) SendBattle(*player.Connection, *fight, rewards);
    if (trial.Won) player.Reward(rewards);
    return trial;
}
