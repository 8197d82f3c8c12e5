#pragma once

#include "devserver/game/BattleReport.h"

// Fights for which more counts than who wins.

// A group of content/tables/EnemyArmy.txt, as strong as a team with this fighting power.
TTeam ArmyOfPower(quint32 army, double power);

struct TTrial {
    bool Won = false;
    qint32 Turns = 0, Fallen = 0; // of the player's team
    double Health = 0;            // that the team has left, as a part of 1
    double Hurt = 0;              // that it has done to the enemies
};
TTrial TrialOf(const TBattleInfo& report);

// The player sees it, and gets the rewards if he wins.
TTrial FightTrial(Player& player, const TTeam& team, const TTeam& enemies, const QList<TRewardPacket>& rewards = {});
