#pragma once

#include "Logics/Battle/model/TBattleInfo.h"

// Battles for the features that start one: the player's team against some enemies, fought out in a simple way and told
// as a game server would tell it. The same seed gives the same battle.
//
//     reply.WriteBytes(BattleReport(*FightBattle(3)));
Ref<TBattleInfo> FightBattle(quint32 seed = 1);
bool BattleWon(const TBattleInfo& report); // by side 1
QByteArray BattleReport(const TBattleInfo& report);
