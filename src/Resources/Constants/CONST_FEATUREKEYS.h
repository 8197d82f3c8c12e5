#pragma once

#include <QtGlobal>

// Keys of the tables ConfigValue and SystemLanguage that belong to single features. They stand apart from the others in
// CONST_CONFIGVALUE.h and CONST_SYSTEMLANGUAGE.h, so that a new one is no business of the whole client.

namespace CONST_CONFIGVALUE {
// Seven stars
inline constexpr quint32 SERVENSTAR_Prices = 60103013;

// Shortcuts
inline constexpr quint32 SHORTCUTS_EventsLevel = 60130090; // by bar: shows its gifts and events

// Friends
inline constexpr quint32 FRIEND_GiveLimit = 60111005;
inline constexpr quint32 FRIEND_GiftVitality = 60111006;
inline constexpr quint32 FRIEND_TakeLimit = 60111007;
inline constexpr quint32 FRIEND_ShowGifts = 91000006;

// Pets
inline constexpr quint32 PET_TrainPrices = 60109016; // of one training: silver, gold
inline constexpr quint32 PET_SoulPrice = 60109017;   // of one training of its soul: souls
inline constexpr quint32 PET_SoulVisibleLevel = 91000019;
inline constexpr quint32 PET_SoulOpenLevel = 91000020;

// Seven heroes
inline constexpr quint32 SERVEN_HERO_EXCHANGE_SHOWS = 91000018;

// Summoning (TongLing)
inline constexpr quint32 TongLing_HasPractice = 91000008;

// Blood soul rebirth
inline constexpr quint32 RebirthRealm_AutoTime = 60410003;
inline constexpr quint32 RebirthRealm_AutoPrivilege = 60410004;

// Awaken
inline constexpr quint32 AWAKEN_Tickets = 90600021; // of the low tier; the others follow

// King battle
inline constexpr quint32 KINGWAR_BetCost = 91800010; // silver

// Characters
inline constexpr quint32 Character_ArrInformation = 91100003;
inline constexpr quint32 Character_AllExp = 91100004; // the need of the highest levels
inline constexpr quint32 Character_ArrInformationName = 91100005;
inline constexpr quint32 Character_Npc = 91100006;

// Homeland
inline constexpr quint32 Homeland_RoseTime = 91100015;
inline constexpr quint32 Homeland_LandPrices = 91100016;

// Maze of the lost artifacts
inline constexpr quint32 LostShenQi_OpenLevel = 91200001;
inline constexpr quint32 LostShenQi_Runs = 91200003; // without a reset
inline constexpr quint32 LostShenQi_ResetPrice = 91200004;
inline constexpr quint32 LostShenQi_FreeSkips = 91200008;
inline constexpr quint32 LostShenQi_FreeChanges = 91200009;
inline constexpr quint32 LostShenQi_SkipPrices = 91200010;
inline constexpr quint32 LostShenQi_ChangePrices = 91200011;
inline constexpr quint32 LostShenQi_ActionPrices = 91200012;
inline constexpr quint32 LostShenQi_Start = 91200013;
inline constexpr quint32 LostShenQi_Exit = 91200014;
inline constexpr quint32 LostShenQi_Jade = 91200016;
inline constexpr quint32 LostShenQi_Charm = 91200017;
inline constexpr quint32 LostShenQi_ActionsBought = 91200018; // at a time
inline constexpr quint32 DizozJade_ShowLevel = 91000015;
inline constexpr quint32 DizozJade_OpenLevel = 91000016;

// World tree. Rates are in hundredths of a percent
inline constexpr quint32 WorldTree_WateringCosts = 90800002;
inline constexpr quint32 WorldTree_RainCosts = 90800003;
inline constexpr quint32 WorldTree_RiskCounts = 90800004;
inline constexpr quint32 WorldTree_RiskCosts = 90800005;
inline constexpr quint32 WorldTree_OnlineRate = 90800006;
inline constexpr quint32 WorldTree_SevrinRates = 90800007;
inline constexpr quint32 WorldTree_VipRates = 90800008;
inline constexpr quint32 WorldTree_GoldRate = 90800009;
inline constexpr quint32 WorldTree_DropRate = 90800010;
inline constexpr quint32 WorldTree_ExpHourCost = 90800011;
inline constexpr quint32 WorldTree_DropHourCost = 90800012;
inline constexpr quint32 WorldTree_ToyCounts = 90800013;
inline constexpr quint32 WorldTree_WateringExp = 90800015;
inline constexpr quint32 WorldTree_RainExp = 90800016;
inline constexpr quint32 WorldTree_Length = 90800017;       // of a meditation, seconds
inline constexpr quint32 WorldTree_FirstRewards = 90800018; // of the games with the toys, by difficulty
inline constexpr quint32 WorldTree_TicketName = 90800034;

// Announcements of features that open
inline constexpr quint32 FunctionOpened_First = 70130000;
inline constexpr quint32 FunctionOpened_Last = 70130009;

// Malls, recharge and services
inline constexpr quint32 NewMall_FreeRefreshes = 60380133;
inline constexpr quint32 NewMall_RefreshPrices = 60380134;
inline constexpr quint32 CONFIGVALUE_ID_FIRST_RECHARGE = 60380002;
inline constexpr quint32 CONFIGVALUE_ID_GM_VISIBLE = 60380003;
inline constexpr quint32 CONFIGVALUE_ID_TyphonCost = 90200101;
inline constexpr quint32 MarloSiMiDa_Address = 60380011;
inline constexpr quint32 AccountSafe_Reward = 60380112;
inline constexpr quint32 AccountTransfer_Reward1 = 60380107;
inline constexpr quint32 AccountTransfer_Reward2 = 60380108;
inline constexpr quint32 BindEmail_Reward = 60380110;
inline constexpr quint32 InviteCode_Reward = 92000006;

// Palace. The titles of the best are `[[1,1,101],[2,3,102]]`: from the first rank to the second it is the third
inline constexpr quint32 PALACE_ChallengeCost = 60480001; // one more
inline constexpr quint32 PALACE_ClearCost = 60480002;     // not to wait for the next
inline constexpr quint32 PALACE_Wait = 60480003;          // seconds between two
inline constexpr quint32 PALACE_Titles = 60480004;

// Elite war
inline constexpr quint32 ELITE_FightCost = 60480011; // one more

// Ranking
inline constexpr quint32 RANK_SparringCosts = 91700003; // of each fight of a day

// Ninja talents: what raises the level; item and number for drawing a talent, and for drawing a better one
inline constexpr quint32 NinjaTalent_LevelItem = 99100002;
inline constexpr quint32 NinjaTalent_Prices = 99100005;

// Summon battle. Points a minute on each page, and what allies on the page add to them, in percent, are steps,
// `[[1,3],[4,6]]`: from 1 on it is 3, from 4 on 6
inline constexpr quint32 SummonBattle_AgentGroups = 99000002; // that are allies
inline constexpr quint32 SummonBattle_BaseUnit = 99000005;
inline constexpr quint32 SummonBattle_AddRate = 99000006;
} // namespace CONST_CONFIGVALUE

namespace CONST_SYSTEMLANGUAGE {
inline constexpr quint32 HELPTIPS_AddSoul = 70170094;
inline constexpr quint32 HELPTIPS_Wuxing = 70170117;
inline constexpr quint32 HELPTIPS_Emblem = 70170120;
inline constexpr quint32 HELPTIPS_EmblemEditor = 70170121;
inline constexpr quint32 HELPTIPS_Palace = 70170201;

inline constexpr quint32 SYSTEMLANGUAGE_FIRST_RECHARGE_NINJA_TIP = 70100016;
inline constexpr quint32 Login_Error = 70100076; // plus the error code
inline constexpr quint32 MarloSiMiDa_Tip1 = 70100097;
inline constexpr quint32 MarloSiMiDa_Tip2 = 70100098;
inline constexpr quint32 PETSOUL_Types = 70101022; // plus the type, from 1
inline constexpr quint32 Jade_ConfirmDevour = 70107008;
inline constexpr quint32 Jade_ConfirmForge = 70107009;

inline constexpr quint32 SYSTEMLANUAGE_ID_TyphonCost = 70270060;
inline constexpr quint32 WorldTree_WateringQuestion = 70270070;
inline constexpr quint32 WorldTree_RainQuestion = 70270071;
inline constexpr quint32 WorldTree_RiskQuestion = 70270072;
inline constexpr quint32 WorldTree_TimeQuestion = 70270073;
inline constexpr quint32 Undertown_Reset = 70270076;
inline constexpr quint32 Undertown_Buy = 70270077;
inline constexpr quint32 WorldTree_Level = 70300003;
inline constexpr quint32 Undertown_Stop = 70310001;

inline constexpr quint32 LostShenQi_Right = 70430003;
inline constexpr quint32 LostShenQi_Wrong = 70430004;
inline constexpr quint32 LostShenQi_BuyAndSkip = 70430007;
inline constexpr quint32 LostShenQi_BuyAndChange = 70430008;
inline constexpr quint32 LostShenQi_BuyActions = 70430013;
inline constexpr quint32 LostShenQi_BuySkip = 70430014;
inline constexpr quint32 LostShenQi_BuyChange = 70430015;
inline constexpr quint32 LostShenQi_Reset = 70430016;
inline constexpr quint32 LostShenQi_Skip = 70430017;
inline constexpr quint32 LostShenQi_Change = 70430018;
inline constexpr quint32 LostShenQi_RunsLeft = 70430020;

inline constexpr quint32 Illustrated_Chapter = 70470001;
inline constexpr quint32 Illustrated_Activate = 70470002;
inline constexpr quint32 Illustrated_Tabs = 70470007; // of the first three
inline constexpr quint32 Illustrated_Level = 70470010;
inline constexpr quint32 Illustrated_Exp = 70470011;
inline constexpr quint32 MarryRank_Charm = 70480032;
inline constexpr quint32 HELPTIPS_MasterRoad = 70600011; // one for each panel

inline constexpr quint32 DailyWelfare_Offline = 80002310;
inline constexpr quint32 RANK_Sparring = 80002312;
inline constexpr quint32 STRING_Bought = 80002329;
inline constexpr quint32 STRING_NoLimit = 80002362;
inline constexpr quint32 STRING_LimitToday = 80002363;
inline constexpr quint32 STRING_LimitTotal = 80002364;
inline constexpr quint32 NinjaTalent_Locked = 80002372;
inline constexpr quint32 STRING_BattleSkip = 80002381;
inline constexpr quint32 NewMall_Refresh = 80002387;
} // namespace CONST_SYSTEMLANGUAGE
