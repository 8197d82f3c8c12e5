#pragma once

#include <QtGlobal>

// The panels that tips, tasks and windows lead to. The tables and the server use these numbers.
namespace CONST_POPTIPS {
// Tips, by their rows.
inline constexpr quint32 POPTIPS_Lost[] = {3, 4, 5}; // what helps who has lost: the last one shows first
inline constexpr quint32 POPTIP_ToleranceLevel = 111;
inline constexpr quint32 POPTIP_UpanishadsVolumeLv = 112;
inline constexpr quint32 POPTIP_StoryOver = 113;
inline constexpr quint32 POPTIP_Rebirth = 114;
// Lists of levels: those that bring presents, and those at which the player is told to look for friends. The second is
// also the row of that tip.
inline constexpr quint32 CONFIG_LevelSpree = 60100061;
inline constexpr quint32 CONFIG_AddFriend = 60100062;

// Panels.
inline constexpr quint32 POPTIP_Goto_Strengthen = 1;
inline constexpr quint32 POPTIP_Goto_AvaterHead = 2;
inline constexpr quint32 POPTIP_Goto_TacticalDeployment = 3;
inline constexpr quint32 POPTIP_Goto_GeneralStar = 4;
inline constexpr quint32 POPTIP_Goto_Backpack = 5;
inline constexpr quint32 POPTIP_Goto_Ramen = 6;
inline constexpr quint32 POPTIP_Goto_OrganiZation = 7;
inline constexpr quint32 POPTIP_Goto_SummonPet = 8;
inline constexpr quint32 POPTIP_Goto_Friend = 9;
inline constexpr quint32 POPTIP_Goto_Heros = 10;
inline constexpr quint32 POPTIP_Goto_Arena = 11;
inline constexpr quint32 POPTIP_Goto_Tavern = 12;
inline constexpr quint32 POPTIP_Goto_KillHeros = 13;
inline constexpr quint32 POPTIP_Goto_BigMap = 14;
inline constexpr quint32 POPTIP_Goto_DizozNijia = 15;
inline constexpr quint32 POPTIP_Goto_Talisman = 16;
inline constexpr quint32 POPTIP_Goto_Jade = 17;
inline constexpr quint32 POPTIP_Goto_TreasureMap = 18;
inline constexpr quint32 POPTIP_Goto_Sign = 19;
inline constexpr quint32 POPTIP_Goto_DailyQuest = 20;
inline constexpr quint32 POPTIP_Goto_Mall = 21;
inline constexpr quint32 POPTIP_Goto_CopyHero = 22;
inline constexpr quint32 POPTIP_Goto_BigDipper = 23;
inline constexpr quint32 POPTIP_Goto_MakeEquip = 24;
inline constexpr quint32 POPTIP_Goto_DailyActivity = 25;
inline constexpr quint32 POPTIP_Goto_Mentorship = 26;
inline constexpr quint32 POPTIP_Goto_DailyWelfare = 27;
inline constexpr quint32 POPTIP_Goto_Tower = 28;
inline constexpr quint32 POPTIP_Goto_Magic_Moutain = 29;
inline constexpr quint32 POPTIP_Goto_Magic = 30;
inline constexpr quint32 POPTIP_Goto_Title = 31;
inline constexpr quint32 POPTIP_Goto_NijiaStar = 32;
inline constexpr quint32 POPTIP_Goto_SevenKing = 33;
inline constexpr quint32 POPTIP_Goto_CrossServerWar = 34;
inline constexpr quint32 POPTIP_Goto_InheritPractice = 35;
inline constexpr quint32 POPTIP_Goto_Campaign = 36;
inline constexpr quint32 POPTIP_Goto_NijiaMystic = 37;
inline constexpr quint32 POPTIP_Goto_SixFairy = 38;
inline constexpr quint32 POPTIP_Goto_BloodSoulPurgatory = 39;
inline constexpr quint32 POPTIP_Goto_Vip = 40;
inline constexpr quint32 POPTIP_Goto_GodTree = 41;
inline constexpr quint32 POPTIP_Goto_GroupBattle = 42;
inline constexpr quint32 POPTIP_Goto_TopOrganization = 43;
inline constexpr quint32 POPTIP_Goto_TopTeam = 44;
inline constexpr quint32 POPTIP_Goto_BloodFete = 45;
inline constexpr quint32 POPTIP_Goto_Taboo = 46;
inline constexpr quint32 POPTIP_Goto_Wing = 47;
inline constexpr quint32 POPTIP_Goto_Challenge = 48;

// Tips about the bag.
inline constexpr quint32 POPTIP_PacketFull = 101;
inline constexpr quint32 POPTIP_ObtainedForbearance = 102;
inline constexpr quint32 POPTIP_TBackBagCount = 103;
} // namespace CONST_POPTIPS
