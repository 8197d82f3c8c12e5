/*
 * Numbers the kinds of activities from 1 to 33 and gathers them in a list, from which their count
 * is derived. The numbers have to agree with the Type in the configured tables, so changing one
 * here alone would make rows count as another kind. A new kind needs both its constant and an
 * entry in the list.
 */
#pragma once

#include "Resources/FixedList.h"

// Kinds of the activities that tables configure: the Type of an ActiveList row.
namespace CONST_ACTIVITY_MODE {
inline constexpr quint32 Activity_OnLineGiftBag = 1;
inline constexpr quint32 Activity_GoldGiftBag = 2;
inline constexpr quint32 Activity_FirstDayGiftBag = 3;
// The 7 is part of the name; the value is 4.
inline constexpr quint32 Activity_7DayGiftBag = 4;
inline constexpr quint32 Activity_FirstRecharge = 5;
inline constexpr quint32 Activity_FlockRecharge = 6;
inline constexpr quint32 Activity_OnePay = 7;
inline constexpr quint32 Activity_VIPBox = 8;
inline constexpr quint32 Activity_EreryDayRecharge = 9;
inline constexpr quint32 Activity_LevelRanking = 10;
inline constexpr quint32 Activity_PowerRanking = 11;
inline constexpr quint32 Activity_AreanRanking = 12;
inline constexpr quint32 Activity_PurpleHeros = 13;
inline constexpr quint32 Activity_GoldHeros = 14;
inline constexpr quint32 Activity_CampPass = 15;
inline constexpr quint32 Activity_KillHeroPass = 16;
inline constexpr quint32 Activity_MilitaryLv = 17;
inline constexpr quint32 Activity_TalismanLv = 18;
inline constexpr quint32 Activity_JadeCombin = 19;
inline constexpr quint32 Activity_SHeroLv = 20;
inline constexpr quint32 Activity_Inventorie = 21;
inline constexpr quint32 Activity_RechageCashback = 22;
inline constexpr quint32 Activity_AddConsume = 23;
inline constexpr quint32 Activity_DailyConsume = 24;
// Separate from Activity_JadeCombin, which is 19; likewise Activity_HFPowerRanking is 28 and
// Activity_PowerRanking 11.
inline constexpr quint32 Activity_JadeCombinHF = 25;
inline constexpr quint32 Activity_PetRankHF = 26;
inline constexpr quint32 Activity_HFReward = 27;
inline constexpr quint32 Activity_HFPowerRanking = 28;
inline constexpr quint32 Activity_InvestmentFunds = 29;
inline constexpr quint32 ACTIVITY_LEVELGIFT = 30;
inline constexpr quint32 ACTIVITY_COLLECTGAME = 31;
inline constexpr quint32 Activity_RewardPsychicBeast = 32;
inline constexpr quint32 Activity_RechageRanking = 33;
// In ascending order without gaps, so the entry at index i is i + 1: index 0 holds 1 and index 32
// holds 33.
inline constexpr FixedList ACTIVITY_LIST{
    Activity_OnLineGiftBag,    Activity_GoldGiftBag,     Activity_FirstDayGiftBag, Activity_7DayGiftBag,
    Activity_FirstRecharge,    Activity_FlockRecharge,   Activity_OnePay,          Activity_VIPBox,
    Activity_EreryDayRecharge, Activity_LevelRanking,    Activity_PowerRanking,    Activity_AreanRanking,
    Activity_PurpleHeros,      Activity_GoldHeros,       Activity_CampPass,        Activity_KillHeroPass,
    Activity_MilitaryLv,       Activity_TalismanLv,      Activity_JadeCombin,      Activity_SHeroLv,
    Activity_Inventorie,       Activity_RechageCashback, Activity_AddConsume,      Activity_DailyConsume,
    Activity_JadeCombinHF,     Activity_PetRankHF,       Activity_HFReward,        Activity_HFPowerRanking,
    Activity_InvestmentFunds,  ACTIVITY_LEVELGIFT,       ACTIVITY_COLLECTGAME,     Activity_RewardPsychicBeast,
    Activity_RechageRanking};
// Follows the list and not the constants: a kind missing from the list is not counted.
inline constexpr quint32 ACTIVITY_COUNT = ACTIVITY_LIST.Count();

inline constexpr qint32 GetType_Manu = 1;
inline constexpr qint32 GetType_Auto = 2;
// These two are signed because of the -1, which as a quint32 would turn into 4294967295 and no
// longer be below 0.
inline constexpr qint32 Activity_CantReceive = 0;
inline constexpr qint32 Activity_AlreadyReceive = -1;
} // namespace CONST_ACTIVITY_MODE
