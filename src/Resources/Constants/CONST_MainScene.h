#pragma once

#include "Resources/FixedList.h"

// The walkable scenes and the figures in them.
namespace CONST_MainScene {
inline constexpr qint32 DIRECTION_RIGHT = 1;
inline constexpr qint32 DIRECTION_Left = -1;

// Sequences of the model textures. The battle plays the others.
inline constexpr qint32 INDEX_IDLE = 0;
inline constexpr qint32 INDEX_FIGHT_IDLE = 1;
inline constexpr qint32 INDEX_RUN = 5;
inline constexpr qint32 INDEX_FLY = 6;
// Those of wings and of special jades.
inline constexpr qint32 WING_OF_RUN = 1;
inline constexpr qint32 SPECIALJADE_OF_IDLE = 0;
inline constexpr qint32 SPECIALJADE_OF_RUN = 1;
inline constexpr qint32 SPECIALJADE_OF_FLY = 2;

inline constexpr double RoleMoveSpeed = 8; // pixels of the map in one step

// What the server says has changed about a player.
inline constexpr qint32 UpdateType_UnmountPet = 0;
inline constexpr qint32 UpdateType_MountPet = 1;

// Towns. A town's picture is the lobby's texture of that number, its small one the preview's.
inline constexpr quint32 TOWNID_First = 23100001;
inline constexpr quint32 TOWNID_Second = 23200001;

inline constexpr quint32 RESOURCESID_SWF_MainScene = 0x07000002;
inline constexpr quint32 RESOURCESID_EnterNotification = RESOURCESID_SWF_MainScene;
inline constexpr Text RESOURCE_ClassName_MC_Notification = u"MC_Notification";
inline constexpr Text RESOURCE_ClassName_MC_NpcDialog = u"MC_NpcDialog";
inline constexpr Text RESOURCE_ClassName_MC_ClickMark = u"MC_ClickMark";
inline constexpr Text RESOURCE_Link_MC_CityNames = u"MC_CityNames";
inline constexpr Text RESOURCE_Link_MC_CityName = u"MC_CityName";
} // namespace CONST_MainScene
