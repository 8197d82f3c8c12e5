/*
 * Gives the module and window names of group battles and the codes for rooms, their members and
 * fights. Each group of codes starts again at 1, so a number has meaning only together with its
 * group: 3 is a deleted room, an application for captain or a waiting fighter.
 */
#pragma once

#include "Resources/FixedList.h"

// Battles of several players at once.
namespace CONST_GROUPBATTLE {
inline constexpr quint32 RESOURCESID_Swf_GroupBattle = 0x0A000000;
inline constexpr Text RESOURCE_ClassName_MC_NjiaStar = u"MC_NijiaBattle";
inline constexpr Text RESOURCE_ClassName_MC_BattleChoose = u"MC_BattleChoose";
inline constexpr Text RESOURCE_ClassName_MC_GroupBattleRoomUI = u"MC_GroupBattleRoomUI";
inline constexpr Text RESOURCE_ClassName_MC_ShadowInviteList = u"MC_ShadowInviteList";
inline constexpr Text RESOURCE_ClassName_MC_BattleReady = u"MC_BattleReady";

// Changes to the list of rooms.
inline constexpr qint32 RoomType_Add = 1;
inline constexpr qint32 RoomType_Update = 2;
inline constexpr qint32 RoomType_Delete = 3;

// What a member does in a room.
inline constexpr qint32 RoomOperateReq_Ready = 1;
inline constexpr qint32 RoomOperateReq_CancelReady = 2;
inline constexpr qint32 RoomOperateReq_ApplyCaptain = 3;
inline constexpr qint32 RoomOperateReq_Kick = 4;
inline constexpr qint32 RoomOperateReq_Transfer = 5;
inline constexpr qint32 RoomOperateReq_Leave = 6;
inline constexpr qint32 RoomOperateReq_Refuse = 7;
inline constexpr qint32 RoomOperateReq_ChangePosition = 8;

// Not a plain run: index 1 holds 6 and index 4 holds 11, so a position has to be read from here
// and not worked out from its index.
inline constexpr FixedList MonsterMapPosition{1, 6, 7, 8, 11, 12, 13};

inline constexpr qint32 BattleType_PVE = 1;
inline constexpr qint32 BattleType_PVP = 2;

// A fighter of a lane.
inline constexpr qint32 FightStatus_Lost = 1;
inline constexpr qint32 FightStatus_Fighting = 2;
inline constexpr qint32 FightStatus_Waiting = 3;
} // namespace CONST_GROUPBATTLE
