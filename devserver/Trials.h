#pragma once

#include "devserver/game/BattleReport.h"

// Fights for which more counts than who wins.

// Against such a team a player with just this fighting power wins three battles of four.
TTeam WithPower(TTeam team, double power);
double PowerOf(const TTeam& team);             // that it has already
TTeam ArmyOfPower(quint32 army, double power); // a group of content/tables/EnemyArmy.txt

// The fighting power at a level of who does what the story tells him, by tables/UsualPower.txt.
double UsualPower(quint32 level);
// A group of a stage of this level that asks for so much power. The chief comes last, and his people are weaker.
TTeam ArmyOfStage(quint32 army, quint32 level, double power, bool chief);
TTeam ArmyAtLevel(quint32 army, quint32 level); // as strong as a chief of the story at this level

struct TTrial {
    bool Won = false;
    qint32 Turns = 0, Fallen = 0; // of the player's team
    double Health = 0;            // that the team has left, as a part of 1
    double Hurt = 0;              // that it has done to the enemies
};
TTrial TrialOf(const TBattleInfo& report);

// The player sees it, and gets the rewards if he wins.
TTrial FightTrial(Player& player, const TTeam& team, const TTeam& enemies, const QList<TRewardPacket>& rewards = {});
