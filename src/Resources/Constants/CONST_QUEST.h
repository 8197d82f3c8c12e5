#pragma once

#include "Resources/FixedList.h"

// The quests of the story.
namespace CONST_QUEST {
// How far the player is with one: TQuest::TaskState.
inline constexpr qint32 STATE_ACCEPT = 1;      // offered
inline constexpr qint32 STATE_TASKING = 2;     // accepted
inline constexpr qint32 STATE_TASKBACK = 3;    // done, and to be handed in
inline constexpr qint32 STATE_ALREADYBACK = 4; // handed in

// What is to be done: the column EventType of the tasks.
inline constexpr qint32 QuestEventTypeJustRun = 1;
inline constexpr qint32 QuestEventTypeKillMonster = 2;

inline constexpr quint32 QuestCategory_Main = 1;
inline constexpr quint32 QuestCategory_Branch = 2;
inline constexpr quint32 QuestCategory_Daily = 3;

// What the player does with one.
inline constexpr quint8 ACTIONID_ACCEPT = 0;
inline constexpr quint8 ACTIONID_CANCLE = 1;
inline constexpr quint8 ACTIONID_COMPLETE = 2;

inline constexpr quint32 RESOURCESID_Swf_Quest = 0x07000045;

// The mark over somebody who has one. Its frames are the states.
inline constexpr quint32 RESOURCESID_QuestBadge = 0x07000002;
inline constexpr Text RESOURCE_ClassName_MC_QuestBadge = u"MC_QuestBadge";
} // namespace CONST_QUEST
