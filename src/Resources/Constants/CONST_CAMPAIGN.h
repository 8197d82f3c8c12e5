#pragma once

#include "Platform/Text.h"
#include "Resources/Constants/CONST_MainScene.h"

// The places of the world map, by their rows in the table of cities. Those that its looks don't have are not shown.
namespace CONST_CAMPAIGN {
inline constexpr quint32 Start_NodalId = 15100001, End_NodalId = 15100020; // cities of missions
inline constexpr quint32 Start_CAMPId = 15110001, End_CAMPId = 15110020;
inline constexpr quint32 Start_HomelId = CONST_MainScene::TOWNID_First, End_HomeId = CONST_MainScene::TOWNID_Second;

inline constexpr quint32 RESOURCESID_WorldMap = 0x07000013;
inline constexpr Text RESOURCE_ClassName_Nodal = u"MC_Nodal";
inline constexpr Text RESOURCE_ClassName_NodalChoose = u"MC_NodalChoose";
inline constexpr Text RESOURCE_ClassName_CampChoose = u"MC_CampChoose";
inline constexpr Text RESOURCE_ClassName_AutoNodal = u"MC_AutoNodal";
inline constexpr Text RESOURCE_ClassName_AutoNodalFB = u"MC_AutoNodalFB";
inline constexpr Text RESOURCE_ClassName_PassNodal = u"MC_PassNodal"; // common: the stages show it, too
} // namespace CONST_CAMPAIGN
