#pragma once

#include "Platform/Text.h"

// Battles of three players against three.
namespace CONST_TOPTEAM {
inline constexpr quint32 RESOURCESID_Swf_TOPTEAM = 0x07000014;
inline constexpr Text RESOURCE_ClassName_MC_TopTeam = u"MC_TopTeam";
inline constexpr Text RESOURCE_ClassName_MC_TopTeamRoomUI = u"MC_TopTeamRoomUI";
inline constexpr Text RESOURCE_ClassName_MC_Matching = u"MC_Matching";

inline constexpr int CAPACITY_Heros = 3;

// Announcements that invite into a room.
inline constexpr quint32 POST_Invite = 81024001, POST_WorldInvite = 81024002;
} // namespace CONST_TOPTEAM
