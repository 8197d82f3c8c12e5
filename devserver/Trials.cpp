#include "devserver/Trials.h"

#include "Platform/Random.h"

#include <map>

TTeam ArmyOfPower(quint32 army, double power) {
    double own = 0; // as that of heroes is reckoned
    for (const TFighter& each : ArmyOf(army).Fighters) own += each.Health / 10 + 2 * (each.Power + each.Defence);
    return ArmyOf(army, power / std::max(1.0, own));
}

TTrial TrialOf(const TBattleInfo& report) {
    std::map<std::pair<qint32, qint32>, double> before, after; // by side and place
    for (const TGroupRoleInfo* side : {&report.PlayerInfo_1, &report.PlayerInfo_2})
        for (const auto& role : side->RoleBattleInfos) before[{side->Camp, role->Pos}] = role->CurHealth();
    after = before;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (const auto one = after.find({target->TargetCamp, target->TargetPos}); one != after.end())
                    one->second = target->ResultInfo.CurHp;
    TTrial trial{.Won = BattleWon(report), .Turns = qint32(report.TurnInfos.size())};
    double own = 0;
    for (const auto& [place, health] : after) {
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
