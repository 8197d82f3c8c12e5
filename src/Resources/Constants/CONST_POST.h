#pragma once

#include "Resources/Constants/CONST_EVENTBARS.h"

#include <span>

// Announcements: what their data name, and where their links lead.
namespace CONST_POST {
// What a key of the data stands for, by its part before the first "_". Its value is a list: colour and name, then for
// the first two the number of the template, for players and countries both words of the identifier, for a reward how
// many, for an event its number (see below) and what it is to open there, as a room.
enum TClassName : qint32 {
    TNone,
    THeroNameQualityUnderline,
    TItemUnderline,
    TPlayerQualityUnderline,
    TPlayerCountryUnderline,
    TReward,
    TEvent,
};
inline constexpr FixedList CLASSNAMECOMBAT_VEC{u"hero", u"item", u"player", u"country", u"reward", u"event"};
inline constexpr FixedList CLASSNAME_VEC{THeroNameQualityUnderline, TItemUnderline, TPlayerQualityUnderline,
                                         TPlayerCountryUnderline,   TReward,        TEvent};
inline constexpr FixedList CLASSNAME_UNDERLINE_VEC{THeroNameQualityUnderline, TItemUnderline, TPlayerQualityUnderline,
                                                   TPlayerCountryUnderline}; // those that can be clicked

// A link to an event opens the feature whose event key is a tenth of the link's number. Each list belongs to the bar
// at its index; the keys are the bar's number and two digits for the type.
struct TEventType {
    quint32 Event, Type;
};
namespace Lists {
using namespace CONST_SHORTCUTS;
inline constexpr TEventType Functions[] = {
    {100, TYPE_Function_Heros},      {101, TYPE_Function_Star},     {104, TYPE_Function_Treasure},
    {106, TYPE_Function_Strengthen}, {108, TYPE_Function_TongLing}, {109, TYPE_Function_OrganiZation},
};
inline constexpr TEventType Activities[] = {
    {201, TYPE_Activity_Arena},        {202, TYPE_Activity_KillHeros},
    {205, TYPE_Activity_TreasureMap},  {207, TYPE_Activity_Mall},
    {210, TYPE_Activity_KestorRoad},   {213, TYPE_Activity_CrossServerWar},
    {217, TYPE_Activity_Tower},        {219, TYPE_Activity_Palace},
    {221, TYPE_Activity_Ramen},        {222, TYPE_Activity_TopOrganization},
    {223, TYPE_Activity_GroupBattle},  {228, TYPE_Activity_TopTeam},
    {239, TYPE_Activity_TheWorldTree}, {251, TYPE_Activity_GlobalBattle},
    {253, TYPE_Activity_WorldMatch},   {257, TYPE_Activity_GlobalBoss},
    {258, TYPE_Activity_Recruit},
};
inline constexpr TEventType Events[] = {
    {1000, TYPE_NewActiveList_Lottery},     {1004, TYPE_NewActiveList_Dice},
    {1014, TYPE_NewActiveList_ConsumeRank}, {1018, TYPE_NewActiveList_RechargeRank},
    {1029, TYPE_NewActiveList_WishTree},    {1037, TYPE_NewActiveList_BlackMarket},
    {1052, TYPE_NewActiveList_NewLottery},  {1070, TYPE_NewActiveList_BossTreasure},
};
} // namespace Lists
inline constexpr std::span<const TEventType> TYPES[] = {Lists::Functions, Lists::Activities, Lists::Events};
inline constexpr quint32 POSITIONS[] = {CONST_SHORTCUTS::POSITION_Function, CONST_SHORTCUTS::POSITION_Activity,
                                        CONST_SHORTCUTS::POSITION_NewActiveList};
} // namespace CONST_POST
