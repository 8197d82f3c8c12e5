#pragma once

#include <QtGlobal>

// The weekly tournament of the guilds.
namespace CONST_TOPORGANIZATION {
inline constexpr quint32 RESOURCESID_Swf_TopOrganization = 0x07000048;

// Its rounds, by their reports.
inline constexpr quint32 TYPE_LocalServer = 1;
inline constexpr quint32 TYPE_CrossServerFirst = 2;
inline constexpr quint32 TYPE_CrossServerFinal = 3;

// The same, by what a guild does for them.
inline constexpr quint32 TYPE_GVG1_Join = 1;
inline constexpr quint32 TYPE_GVG2_Join = 2;
inline constexpr quint32 TYPE_GVG3_LastRanking = 3;

// Where the week stands in each round. 0: the round isn't on.
inline constexpr quint32 TYPE_JoinStart = 1;
inline constexpr quint32 TYPE_EnterStart = 2;
inline constexpr quint32 TYPE_BattleStart = 3;
inline constexpr quint32 TYPE_BattleEnd = 4;
inline constexpr quint32 TYPE_GVG2JoinStart = 5;
inline constexpr quint32 TYPE_GVG2Enter = 6;
inline constexpr quint32 TYPE_GVG2Start = 7;
inline constexpr quint32 TYPE_GVG2BattleEnd = 8;
inline constexpr quint32 TYPE_GVG3BattleStart = 9;
inline constexpr quint32 TYPE_GVG3BattleEnter = 10;

// Whether the player looks at the reports of a round.
inline constexpr quint32 REQUEST_CloseReportUI = 0;
inline constexpr quint32 REQUEST_SeeReportUI = 1;
} // namespace CONST_TOPORGANIZATION
