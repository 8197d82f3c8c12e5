/*
 * Gives each counter a fixed number, so that code can name a counter instead of writing its
 * number, and groups six of them into one list for code that treats them together. The numbers run
 * from 1 to 34 without a gap or a repeat.
 */
#pragma once

#include "Resources/FixedList.h"

// The counters that the server keeps for each player.
namespace CONST_COUNTER {
// The server keeps its counters under these numbers, so a key must hold its value even when the
// lines are sorted anew. The next number free at the end is 35, and 0 belongs to no key.
inline constexpr quint32 KEY_CopyNum = 1;
inline constexpr quint32 KEY_BuyCopyNum = 2;
inline constexpr quint32 KEY_CanCopyCount = 3;
inline constexpr quint32 KEY_CopyEndTime = 4;
inline constexpr quint32 KEY_EFL_CopyHereID = 5;
inline constexpr quint32 KEY_CopyHeroCardID = 6;
inline constexpr quint32 KEY_VIP_ReceiveState = 7;
inline constexpr quint32 KEY_COUNTER_MilitaryOrdersLimit = 8;
inline constexpr quint32 KEY_MAKE_RAMEN = 9;
inline constexpr quint32 KEY_PurpleNinja_lv30 = 10;
inline constexpr quint32 KEY_PurpleNinja_lv50 = 11;
inline constexpr quint32 KEY_GoldNinja = 12;
inline constexpr quint32 KEY_AdvanceGoldNinja = 13;
inline constexpr quint32 KEY_AdvancePurpleNinja = 14;
inline constexpr quint32 KEY_Equipment_Lv30 = 15;
inline constexpr quint32 KEY_Equipment_Lv50 = 16;
inline constexpr quint32 KEY_Talisman_Power = 17;
inline constexpr quint32 KEY_Talisman_Intellect = 18;
inline constexpr quint32 KEY_Talisman_Life = 19;
inline constexpr quint32 KEY_Talisman_Agility = 20;
inline constexpr quint32 KEY_Jade_Lv3 = 21;
inline constexpr quint32 KEY_Jade_Lv4 = 22;
inline constexpr quint32 KEY_Jade_Lv5 = 23;
inline constexpr quint32 KEY_Jade_Lv6 = 24;
inline constexpr quint32 KEY_Jade_Lv12_Lift = 25;
inline constexpr quint32 KEY_Jade_Lv12_Power = 26;
inline constexpr quint32 KEY_Jade_Lv12_Agile = 27;
inline constexpr quint32 KEY_Jade_Lv12_Intelligence = 28;
inline constexpr quint32 KEY_Recharge = 29;
inline constexpr quint32 KEY_AddConsume = 30;
inline constexpr quint32 KEY_FirstRecharge = 31;
inline constexpr quint32 KEY_OrgDailyDonate = 32;
inline constexpr quint32 KEY_GodEquipBuyStatus = 33;
inline constexpr quint32 KEY_FriendFightTimes = 34;

// Keys 1 to 6 in ascending order. The entries are the constants themselves, so renumbering one
// changes the list with it, but a new key joins the list only when it is written here.
inline constexpr FixedList KEYS_COUNTER_PRIORITY_COPYCLASSROOM{KEY_CopyNum,     KEY_BuyCopyNum,     KEY_CanCopyCount,
                                                               KEY_CopyEndTime, KEY_EFL_CopyHereID, KEY_CopyHeroCardID};
} // namespace CONST_COUNTER
