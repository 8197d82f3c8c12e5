#pragma once

#include <QtGlobal>

namespace CONST_BATTLE {
// What a battle is about: a feature says it when the battle begins, and the way back from it follows from it.
inline constexpr qint32 BattleType_Nodal = 1;
inline constexpr qint32 BattleType_Camp = 2;
inline constexpr qint32 BattleType_KillHero = 3;
inline constexpr qint32 BattleType_Arena = 4;
inline constexpr qint32 BattleType_TreasureMap = 5;
inline constexpr qint32 BattleType_FightPet = 6;
inline constexpr qint32 BattleType_CityDefend = 7;
inline constexpr qint32 BattleType_OrganizationWar = 8;
inline constexpr qint32 BattleType_TraitorAttack = 9;
inline constexpr qint32 BattleType_Slave = 10;
inline constexpr qint32 BattleType_SevenKing = 11;
inline constexpr qint32 BattleType_CrossServerWar = 12;
inline constexpr qint32 BattleType_Magic = 13;
inline constexpr qint32 BattleType_Tower = 14;
inline constexpr qint32 BattleType_Palace = 15;
inline constexpr qint32 BattleType_OrganizationBoss = 16;
inline constexpr qint32 BattleType_Friend = 17;
inline constexpr qint32 BattleType_BloodSoul = 18;
inline constexpr qint32 BattleType_SixFairy = 19;
inline constexpr qint32 BattleType_RebirthRealm = 20;
inline constexpr qint32 BattleType_TransmigrationTrial = 21;
inline constexpr qint32 BattleType_Taboo = 22;
inline constexpr qint32 BattleType_TransmigrationAccessory = 23;
inline constexpr qint32 BattleType_UnderTown = 24;
inline constexpr qint32 BattleType_MiGong = 25;
inline constexpr qint32 BattleType_Alien = 26;
inline constexpr qint32 BattleType_Qiecuo = 27;
inline constexpr qint32 BattleType_GlobalBattle = 28;
inline constexpr qint32 BattleType_WorldMatch = 29;
inline constexpr qint32 BattleType_GroupBattle = 30;
inline constexpr qint32 BattleType_MasterRoad = 31;
inline constexpr qint32 BattleType_Challenge = 32;
inline constexpr qint32 BattleType_Wing = 33;
inline constexpr qint32 BattleType_SummonBattle = 34;
inline constexpr qint32 BattleType_ChallengeCamp = 35;
inline constexpr qint32 BattleType_GlobalBoss = 36;
inline constexpr qint32 BattleType_CrossSlave = 37;
inline constexpr qint32 BattleType_Replay = 99;

// What an attack did to its target.
inline constexpr quint32 ActiveType_Crit = 0x04000000;
inline constexpr quint32 ActiveType_Block = 0x08000000;
} // namespace CONST_BATTLE
