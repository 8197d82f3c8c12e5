#pragma once

#include "Resources/FixedList.h"

// The icon bars of the lobby: a button goes by its bar (POSITION_*) and its type in this bar (TYPE_*). The list of a
// bar gives the types of its slots in order. The server's event numbers are types of the event lists.
namespace CONST_SHORTCUTS {
inline constexpr quint32 RESOURCESID_Shortcut = 0x13000000; // modules with the bars' looks
inline constexpr quint32 RESOURCESID_Activity_Shortcut = 0x98000015;

inline constexpr quint32 POSITION_Function = 1;            // function bar
inline constexpr quint32 POSITION_Activity = 2;            // activity bar
inline constexpr quint32 POSITION_Active_Special = 3;      // special-activity bar with the gift-code button
inline constexpr quint32 POSITION_ActiveList = 4;          // first event list
inline constexpr quint32 POSITION_ActiveListSecondary = 5; // its second row: gift bags
inline constexpr quint32 POSITION_Avatar = 6;              // avatar panel
inline constexpr quint32 POSITION_Constantly = 7;          // always-on bar
inline constexpr quint32 POSITION_Map = 8;                 // map bar
inline constexpr quint32 POSITION_Additional = 9;          // features without a button of their own
inline constexpr quint32 POSITION_NewActiveList = 10;      // second event list, with a main row and a secondary row
inline constexpr quint32 POSITION_ActiveListThird = 11;    // third event list: holidays and months
inline constexpr quint32 POSITION_Accessory = 12;
inline constexpr quint32 POSITION_Others = 777; // addresses the friend button in notifications

// The function bar.
inline constexpr quint32 TYPE_Function_Heros = 0;
inline constexpr quint32 TYPE_Function_Star = 1;
inline constexpr quint32 TYPE_Function_TacticalDeployment = 2;
inline constexpr quint32 TYPE_Function_Backpack = 3;
inline constexpr quint32 TYPE_Function_Treasure = 4;
inline constexpr quint32 TYPE_Function_SummonPet = 5;
inline constexpr quint32 TYPE_Function_Strengthen = 6;
inline constexpr quint32 TYPE_Function_Mail = 7;
inline constexpr quint32 TYPE_Function_TongLing = 8;
inline constexpr quint32 TYPE_Function_OrganiZation = 9;
inline constexpr quint32 TYPE_Function_InheritPractice = 10;
inline constexpr quint32 TYPE_Function_Return = 11;
inline constexpr quint32 TYPE_Function_Homeland = 99; // in no slot

// The activity bar. No button has the type 45.
inline constexpr quint32 TYPE_Activity_More = 0;
inline constexpr quint32 TYPE_Activity_Arena = 1;
inline constexpr quint32 TYPE_Activity_KillHeros = 2;
inline constexpr quint32 TYPE_Activity_Sign = 3;
inline constexpr quint32 TYPE_Activity_CopyHero = 4;
inline constexpr quint32 TYPE_Activity_TreasureMap = 5;
inline constexpr quint32 TYPE_Activity_DizozHero = 6;
inline constexpr quint32 TYPE_Activity_Mall = 7;
inline constexpr quint32 TYPE_Activity_DailyQuest = 8;
inline constexpr quint32 TYPE_Activity_DailyActivity = 9;
inline constexpr quint32 TYPE_Activity_KestorRoad = 10;
inline constexpr quint32 TYPE_Activity_Slave = 11;
inline constexpr quint32 TYPE_Activity_SevenKing = 12;
inline constexpr quint32 TYPE_Activity_CrossServerWar = 13;
inline constexpr quint32 TYPE_Activity_SubmitBug = 14;
inline constexpr quint32 TYPE_Activity_Magic = 15;
inline constexpr quint32 TYPE_Activity_Moutain = 16;
inline constexpr quint32 TYPE_Activity_Tower = 17;
inline constexpr quint32 TYPE_Activity_DailyWelfare = 18;
inline constexpr quint32 TYPE_Activity_Palace = 19;
inline constexpr quint32 TYPE_Activity_NijiaStar = 20;
inline constexpr quint32 TYPE_Activity_Ramen = 21;
inline constexpr quint32 TYPE_Activity_TopOrganization = 22;
inline constexpr quint32 TYPE_Activity_GroupBattle = 23;
inline constexpr quint32 TYPE_Activity_Laboratory = 24;
inline constexpr quint32 TYPE_Activity_SixFairy = 25;
inline constexpr quint32 TYPE_Activity_RebirthRealm = 26;
inline constexpr quint32 TYPE_Activity_NijiaMystic = 27;
inline constexpr quint32 TYPE_Activity_TopTeam = 28;
inline constexpr quint32 TYPE_Activity_KestorHelper = 29;
inline constexpr quint32 TYPE_Activity_Choose = 30;
inline constexpr quint32 TYPE_Activity_NinjaRelation = 31;
inline constexpr quint32 TYPE_Activity_NinjaHostel = 32;
inline constexpr quint32 TYPE_Activity_BloodFete = 33;
inline constexpr quint32 TYPE_Activity_EpicEquip = 34;
inline constexpr quint32 TYPE_Activity_Taboo = 35;
inline constexpr quint32 TYPE_Activity_Awaken = 36;
inline constexpr quint32 TYPE_Activity_TransmigrationAccessory = 37;
inline constexpr quint32 TYPE_Activity_Jorvane = 38;
inline constexpr quint32 TYPE_Activity_TheWorldTree = 39;
inline constexpr quint32 TYPE_Activity_Undertown = 40;
inline constexpr quint32 TYPE_Activity_LostShenQi = 41;
inline constexpr quint32 TYPE_Activity_Wing = 42;
inline constexpr quint32 TYPE_Activity_Challenge = 43;
inline constexpr quint32 TYPE_Activity_Illustrated = 44;
inline constexpr quint32 TYPE_Activity_Aline = 46;
inline constexpr quint32 TYPE_Activity_KingWar = 47;
inline constexpr quint32 TYPE_Activity_Medal = 48;
inline constexpr quint32 TYPE_Activity_InviteCode = 49;
inline constexpr quint32 TYPE_Activity_WuXing = 50;
inline constexpr quint32 TYPE_Activity_GlobalBattle = 51;
inline constexpr quint32 TYPE_Activity_Emblem = 52;
inline constexpr quint32 TYPE_Activity_WorldMatch = 53;
inline constexpr quint32 TYPE_Activity_SummonBattle = 54;
inline constexpr quint32 TYPE_Activity_NinjaTalent = 55;
inline constexpr quint32 TYPE_Activity_ChallengCamp = 56;
inline constexpr quint32 TYPE_Activity_GlobalBoss = 57;
inline constexpr quint32 TYPE_Activity_Recruit = 58;
inline constexpr quint32 TYPE_Activity_CrossSlave = 59;

// The special-activity bar.
inline constexpr quint32 TYPE_Active_Special_CDK = 0;
inline constexpr quint32 TYPE_Active_Special_Discord = 1; // in no slot

// The first event list, and its second row.
inline constexpr quint32 TYPE_ActiveList_RechageCashBack = 0;
inline constexpr quint32 TYPE_ActiveList_FirstRecharge = 1;
inline constexpr quint32 TYPE_ActiveList_Recharge = 2;
inline constexpr quint32 TYPE_ActiveList_Wonderful = 3;
inline constexpr quint32 TYPE_ActiveList_ReceivePacks = 4;

inline constexpr quint32 TYPE_ActiveListSecondary_FirstDayGiftBag = 0;
inline constexpr quint32 TYPE_ActiveListSecondary_OnLineGiftBag = 1;
inline constexpr quint32 TYPE_ActiveListSecondary_GoldGiftBag = 2;
inline constexpr quint32 TYPE_ActiveListSecondary_7DayGiftBag = 3;
inline constexpr quint32 TYPE_ActiveListSecondary_HFReward = 4;
inline constexpr quint32 TYPE_ActiveListSecondary_LevelGift = 5;
inline constexpr quint32 TYPE_ActiveListSecondary_CollectGame = 6;

// The avatar panel: only the head is a slot.
inline constexpr quint32 TYPE_Avatar_Hero = 0;
inline constexpr quint32 TYPE_Avatar_Military = 1;
inline constexpr quint32 TYPE_Avatar_VIP = 2;
inline constexpr quint32 TYPE_Avatar_Pet = 3;
inline constexpr quint32 TYPE_Avatar_Promote = 4;

// The icons below the avatar panel.
inline constexpr quint32 POSITION_AvatarIcons = 100;
inline constexpr quint32 TYPE_AvatarIcon_Welfare = 0;
inline constexpr quint32 TYPE_AvatarIcon_ObligatoryCourses = 1;
inline constexpr quint32 TYPE_AvatarIcon_OstrelMeimei = 2;
inline constexpr quint32 TYPE_AvatarIcon_QuandrisSevrin = 3;
inline constexpr quint32 TYPE_AvatarIcon_OnLineGift = 4;
inline constexpr quint32 TYPE_AvatarIcon_Marlo = 5;
inline constexpr quint32 TYPE_AvatarIcon_Kiroba = 6;
inline constexpr quint32 TYPE_AvatarIcon_AccountLock = 7;
inline constexpr quint32 TYPE_AvatarIcon_Rank = 8;
inline constexpr quint32 TYPE_AvatarIcon_VipWelfare = 9;
inline constexpr quint32 TYPE_AvatarIcon_Micrologin = 10;
inline constexpr FixedList AVATARICONS_TYPE{
    TYPE_AvatarIcon_Welfare,        TYPE_AvatarIcon_ObligatoryCourses, TYPE_AvatarIcon_OstrelMeimei,
    TYPE_AvatarIcon_QuandrisSevrin, TYPE_AvatarIcon_OnLineGift,        TYPE_AvatarIcon_Marlo,
    TYPE_AvatarIcon_Kiroba,         TYPE_AvatarIcon_AccountLock,       TYPE_AvatarIcon_Rank,
    TYPE_AvatarIcon_VipWelfare,     TYPE_AvatarIcon_Micrologin};

// The always-on bar.
inline constexpr quint32 TYPE_Constantly_Strengthen = 0;
inline constexpr quint32 TYPE_Constantly_Arena = 1;
inline constexpr quint32 TYPE_Constantly_BigDipper = 2;
inline constexpr quint32 TYPE_Constantly_Slave = 3;
inline constexpr quint32 TYPE_Constantly_TongLing = 4;

// The map bar: its slots, then its buttons.
inline constexpr quint32 TYPE_Map = 0;
inline constexpr quint32 TYPE_ReturnHome = 1;
inline constexpr quint32 TYPE_AutoBattle = 2;
inline constexpr quint32 TYPE_Map_EnterWorldMap = 0;
inline constexpr quint32 TYPE_Map_Mail = 1;
inline constexpr quint32 TYPE_Map_Quest = 2;
inline constexpr quint32 TYPE_Map_Friend = 3;
inline constexpr quint32 TYPE_Map_System = 4;
inline constexpr quint32 TYPE_Map_CDK = 5;

// Features without a button of their own.
inline constexpr quint32 TYPE_Additional_Tavern = 0;
inline constexpr quint32 TYPE_Additional_Jade = 1;
inline constexpr quint32 TYPE_Additional_MakeEquip = 2;
inline constexpr quint32 TYPE_Additional_MakeEquipAdvanced = 3;
inline constexpr quint32 TYPE_Additional_BrindelGuard = 4;
inline constexpr quint32 TYPE_Additional_PetBattle = 5;
inline constexpr quint32 TYPE_Additional_BrindelBattle = 6;
inline constexpr quint32 TYPE_Additional_TraitorAttack = 7;
inline constexpr quint32 TYPE_Additional_Accessory = 8;

// The second event list with its second row, and the third one. They share the server's event numbers.
inline constexpr quint32 TYPE_NewActiveList_HideMore = 998;
inline constexpr quint32 TYPE_NewActiveList_ShowMore = 999;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat = 1000;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat2 = 1001;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat3 = 1002;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat4 = 1003;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat5 = 1004;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat6 = 1005;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat7 = 1006;
inline constexpr quint32 TYPE_NewActiveList_ConsumeRank = 14;
inline constexpr quint32 TYPE_NewActiveList_SeventhEvening = 15;
inline constexpr quint32 TYPE_NewActiveList_RechargeRank = 18;
inline constexpr quint32 TYPE_NewActiveList_MidAutumn = 21;
inline constexpr quint32 TYPE_NewActiveList_NationalDay = 24;
inline constexpr quint32 TYPE_NewActiveList_Hallowmas = 26;
inline constexpr quint32 TYPE_NewActiveList_InviteFriend = 27;
inline constexpr quint32 TYPE_NewActiveList_WishTree = 29;
inline constexpr quint32 TYPE_NewActiveList_NewYear = 34;
inline constexpr quint32 TYPE_NewActiveList_BlackMarket = 37;
inline constexpr quint32 TYPE_NewActiveList_NinjaMeeting = 38;
inline constexpr quint32 TYPE_NewActiveList_SingleTopUp = 43;
inline constexpr quint32 TYPE_NewActiveList_DizozEquip = 45;
inline constexpr quint32 TYPE_NewActiveList_Sorvex = 47;
inline constexpr quint32 TYPE_NewActiveList_FirstRecharge_new = 49;
inline constexpr quint32 TYPE_NewActiveList_ComeBack = 50;
inline constexpr quint32 TYPE_NewActiveList_DessertHouse = 51;
inline constexpr quint32 TYPE_NewActiveList_NewLottery = 52;
inline constexpr quint32 TYPE_NewActiveList_FortuneCat = 39;
inline constexpr quint32 TYPE_NewActiveList_DizozChristmas = 56;
inline constexpr quint32 TYPE_NewActiveList_MarchConsume = 57;
inline constexpr quint32 TYPE_NewActiveList_GoldDigger = 58;
inline constexpr quint32 TYPE_NewActiveList_PersiaTrader = 60;
inline constexpr quint32 TYPE_NewActiveList_Cornucopia = 62;
inline constexpr quint32 TYPE_NewActiveList_AlchemyStudio = 64;
inline constexpr quint32 TYPE_NewActiveList_GodWelfare = 65;
inline constexpr quint32 TYPE_NewActiveList_IdolumFight = 66;
inline constexpr quint32 TYPE_NewActiveList_Trassel = 67;
inline constexpr quint32 TYPE_NewActiveList_Exorcism = 68;
inline constexpr quint32 TYPE_NewActiveList_NinjaCrystal = 69;
inline constexpr quint32 TYPE_NewActiveList_BossTreasure = 70;
inline constexpr quint32 TYPE_NewActiveList_DailyFirstRecharge = 72;
inline constexpr quint32 TYPE_NewActiveList_AccountLock = 74;
inline constexpr quint32 TYPE_NewActiveList_SignGift = 75;
inline constexpr quint32 TYPE_NewActiveList_WanSheng2 = 77;
inline constexpr quint32 TYPE_NewActiveList_NinjaFund = 78;
inline constexpr quint32 TYPE_NewActiveList_CatWomen = 79;
inline constexpr quint32 TYPE_NewActiveList_LotteryMachine = 81;
inline constexpr quint32 TYPE_NewActiveList_Double11Mall = 85;
inline constexpr quint32 TYPE_NewActiveList_LevelGifts = 88;
inline constexpr quint32 TYPE_NewActiveList_Lottery = 0;
inline constexpr quint32 TYPE_NewActiveList_SystemActivity = 1;
inline constexpr quint32 TYPE_NewActiveList_FrogWallet = 2;
inline constexpr quint32 TYPE_NewActiveList_VipShop = 3;
inline constexpr quint32 TYPE_NewActiveList_Dice = 4;
inline constexpr quint32 TYPE_NewActiveList_Morvath = 5;
inline constexpr quint32 TYPE_NewActiveList_VIPFreeBuy = 13;
inline constexpr quint32 TYPE_NewActiveList_HappyTreasure = 16;
inline constexpr quint32 TYPE_NewActiveList_GroupBuying = 17;
inline constexpr quint32 TYPE_NewActiveList_RechargeExchange = 19;
inline constexpr quint32 TYPE_NewActiveList_Discount = 22;
inline constexpr quint32 TYPE_NewActiveList_RechargeGive = 23;
inline constexpr quint32 TYPE_NewActiveList_TreasureBox = 25;
inline constexpr quint32 TYPE_NewActiveList_GuaGuaLe = 28;
inline constexpr quint32 TYPE_NewActiveList_CrossServerSale = 32;
inline constexpr quint32 TYPE_NewActiveList_ActivityA = 35;
inline constexpr quint32 TYPE_NewActiveList_ActivityB = 36;
inline constexpr quint32 TYPE_NewActiveList_BrindelJuJiuWu = 44;
inline constexpr quint32 TYPE_NewActiveList_OneWorthThousand = 46;
inline constexpr quint32 TYPE_NewActiveList_EverydaySale = 30;
inline constexpr quint32 TYPE_NewActiveList_DailyRecharge = 53;
inline constexpr quint32 TYPE_NewActiveList_OrangeEquipment = 20;
inline constexpr quint32 TYPE_NewActiveList_FerrisWheel = 55;
inline constexpr quint32 TYPE_NewActiveList_CloudBuy = 54;
inline constexpr quint32 TYPE_NewActiveList_TowerLottery = 41;
inline constexpr quint32 TYPE_NewActiveList_NinjaBank = 48;
inline constexpr quint32 TYPE_NewActiveList_GoldTree = 63;
inline constexpr quint32 TYPE_NewActiveList_CreationAncestor = 82;
inline constexpr quint32 TYPE_NewActiveList_AncientTreasure = 61;
inline constexpr quint32 TYPE_NewActiveList_FateRoulette = 76;
inline constexpr quint32 TYPE_NewActiveList_VipTreasure = 31;
inline constexpr quint32 TYPE_NewActiveList_CapsuleToys = 59;
inline constexpr quint32 TYPE_NewActiveList_LoginGift = 71;
inline constexpr quint32 TYPE_NewActiveList_BindEmail = 84;
inline constexpr quint32 TYPE_NewActiveList_DayRechargeGift = 89;
inline constexpr quint32 TYPE_ActiveListThird_NinjiaVillage = 1000;
inline constexpr quint32 TYPE_ActiveListThird_Christmas = 33;
inline constexpr quint32 TYPE_ActiveListThird_SpringFestival = 2000;
inline constexpr quint32 TYPE_ActiveListThird_ValentineDay = 2001;
inline constexpr quint32 TYPE_ActiveListThird_FightBoss = 2002;
inline constexpr quint32 TYPE_ActiveListThird_BrazilCarnival = 2003;
inline constexpr quint32 TYPE_ActiveListThird_NinjaTreasure = 2004;
inline constexpr quint32 TYPE_ActiveListThird_MayActive = 2005;
inline constexpr quint32 TYPE_ActiveListThird_JuneActive = 2006;
inline constexpr quint32 TYPE_ActiveListThird_JulyActive = 2007;
inline constexpr quint32 TYPE_ActiveListThird_AugustActive = 2008;
inline constexpr quint32 TYPE_ActiveListThird_SeptemberActive = 2009;
inline constexpr quint32 TYPE_ActiveListThird_OctActive = 2010;
inline constexpr quint32 TYPE_ActiveListThird_NovActive = 2011;
inline constexpr quint32 TYPE_ActiveListThird_DecActive = 2012;
inline constexpr quint32 TYPE_ActiveListThird_JanActive = 2013;
inline constexpr quint32 TYPE_ActiveListThird_FebActive = 2014;
inline constexpr quint32 TYPE_ActiveListThird_MarchActive = 2015;
inline constexpr quint32 TYPE_ActiveListThird_AprilActive = 2016;
inline constexpr quint32 TYPE_ActiveListThird_MayActive_2015 = 2017;
inline constexpr quint32 TYPE_ActiveListThird_MoonFestival = 2018;
inline constexpr quint32 TYPE_ActiveListThird_NationDay_2015 = 2019;
inline constexpr quint32 TYPE_ActiveListThird_HallowmasActive = 2020;
inline constexpr quint32 TYPE_NewActiveList_WanSheng = 73;
inline constexpr quint32 TYPE_NewActiveList_ThanksgivingDay = 2021;
inline constexpr quint32 TYPE_NewActiveList_Nov = 2022;
inline constexpr quint32 TYPE_NewActiveList_Christmas2015 = 2023;
inline constexpr quint32 TYPE_NewActiveList_JanActive2016 = 2024;
inline constexpr quint32 TYPE_ActiveListThird_Nov2016 = 2025;
inline constexpr quint32 TYPE_ActiveListThird_WitchProving = 80;
inline constexpr quint32 TYPE_NewActiveList_Christmas2016 = 2026;
inline constexpr quint32 TYPE_NewActiveList_WorldCup = 2027;
inline constexpr quint32 TYPE_ActiveListThird_NewSpring2018 = 83;
inline constexpr quint32 TYPE_ActiveListThird_Smelt = 86;
inline constexpr quint32 TYPE_ActiveListThird_ChristmasDay = 87;
inline constexpr quint32 TYPE_ActiveListThird_LeadLevelGifts = 90;

// What stands in each bar, slot by slot.
inline constexpr FixedList FUNCTIONS_TYPE{
    TYPE_Function_Heros,    TYPE_Function_Star,         TYPE_Function_TacticalDeployment, TYPE_Function_Backpack,
    TYPE_Function_Treasure, TYPE_Function_SummonPet,    TYPE_Function_Strengthen,         TYPE_Function_Mail,
    TYPE_Function_TongLing, TYPE_Function_OrganiZation, TYPE_Function_InheritPractice,    TYPE_Function_Return};
// The slot 45 belongs to no button.
inline constexpr FixedList ACTIVITYS_TYPE{TYPE_Activity_More,
                                          TYPE_Activity_Arena,
                                          TYPE_Activity_KillHeros,
                                          TYPE_Activity_Sign,
                                          TYPE_Activity_CopyHero,
                                          TYPE_Activity_TreasureMap,
                                          TYPE_Activity_DizozHero,
                                          TYPE_Activity_Mall,
                                          TYPE_Activity_DailyQuest,
                                          TYPE_Activity_DailyActivity,
                                          TYPE_Activity_KestorRoad,
                                          TYPE_Activity_Slave,
                                          TYPE_Activity_SevenKing,
                                          TYPE_Activity_CrossServerWar,
                                          TYPE_Activity_SubmitBug,
                                          TYPE_Activity_Magic,
                                          TYPE_Activity_Moutain,
                                          TYPE_Activity_Tower,
                                          TYPE_Activity_DailyWelfare,
                                          TYPE_Activity_Palace,
                                          TYPE_Activity_NijiaStar,
                                          TYPE_Activity_Ramen,
                                          TYPE_Activity_TopOrganization,
                                          TYPE_Activity_GroupBattle,
                                          TYPE_Activity_Laboratory,
                                          TYPE_Activity_SixFairy,
                                          TYPE_Activity_RebirthRealm,
                                          TYPE_Activity_NijiaMystic,
                                          TYPE_Activity_TopTeam,
                                          TYPE_Activity_KestorHelper,
                                          TYPE_Activity_Choose,
                                          TYPE_Activity_NinjaRelation,
                                          TYPE_Activity_NinjaHostel,
                                          TYPE_Activity_BloodFete,
                                          TYPE_Activity_EpicEquip,
                                          TYPE_Activity_Taboo,
                                          TYPE_Activity_Awaken,
                                          TYPE_Activity_TransmigrationAccessory,
                                          TYPE_Activity_Jorvane,
                                          TYPE_Activity_TheWorldTree,
                                          TYPE_Activity_Undertown,
                                          TYPE_Activity_LostShenQi,
                                          TYPE_Activity_Wing,
                                          TYPE_Activity_Challenge,
                                          TYPE_Activity_Illustrated,
                                          TYPE_Activity_More,
                                          TYPE_Activity_Aline,
                                          TYPE_Activity_KingWar,
                                          TYPE_Activity_Medal,
                                          TYPE_Activity_InviteCode,
                                          TYPE_Activity_WuXing,
                                          TYPE_Activity_GlobalBattle,
                                          TYPE_Activity_Emblem,
                                          TYPE_Activity_WorldMatch,
                                          TYPE_Activity_SummonBattle,
                                          TYPE_Activity_NinjaTalent,
                                          TYPE_Activity_ChallengCamp,
                                          TYPE_Activity_GlobalBoss,
                                          TYPE_Activity_Recruit,
                                          TYPE_Activity_CrossSlave};
inline constexpr auto ACTIVITYS_TYPE_Special = ACTIVITYS_TYPE.From<TYPE_Activity_KestorRoad>();
inline constexpr FixedList ACTIVE_SPECIAL_TYPE{TYPE_Active_Special_CDK};
inline constexpr FixedList ACTIVELIST_TYPE{TYPE_ActiveList_RechageCashBack, TYPE_ActiveList_FirstRecharge,
                                           TYPE_ActiveList_Recharge, TYPE_ActiveList_Wonderful,
                                           TYPE_ActiveList_ReceivePacks};
inline constexpr FixedList ACTIVELIST_MAPPING{TYPE_ActiveList_ReceivePacks, TYPE_ActiveList_RechageCashBack,
                                              TYPE_ActiveList_FirstRecharge, TYPE_ActiveList_Recharge,
                                              TYPE_ActiveList_Wonderful};
inline constexpr FixedList ACTIVELIST_SECONDARY_TYPE{
    TYPE_ActiveListSecondary_FirstDayGiftBag, TYPE_ActiveListSecondary_OnLineGiftBag,
    TYPE_ActiveListSecondary_GoldGiftBag,     TYPE_ActiveListSecondary_7DayGiftBag,
    TYPE_ActiveListSecondary_HFReward,        TYPE_ActiveListSecondary_LevelGift,
    TYPE_ActiveListSecondary_CollectGame};
inline constexpr FixedList AVATARS_TYPE{TYPE_Avatar_Hero};
inline constexpr FixedList CONSTANTLY_TYPE{TYPE_Constantly_Strengthen, TYPE_Constantly_Arena, TYPE_Constantly_BigDipper,
                                           TYPE_Constantly_Slave, TYPE_Constantly_TongLing};
inline constexpr FixedList MAP_TYPE{TYPE_Map, TYPE_ReturnHome, TYPE_AutoBattle};
inline constexpr FixedList NEW_ACTIVELIST_TYPE{
    TYPE_NewActiveList_ShowMore,          TYPE_NewActiveList_DragonBoat,
    TYPE_NewActiveList_DragonBoat2,       TYPE_NewActiveList_DragonBoat3,
    TYPE_NewActiveList_DragonBoat4,       TYPE_NewActiveList_DragonBoat5,
    TYPE_NewActiveList_DragonBoat6,       TYPE_NewActiveList_DragonBoat7,
    TYPE_NewActiveList_ConsumeRank,       TYPE_NewActiveList_SeventhEvening,
    TYPE_NewActiveList_RechargeRank,      TYPE_NewActiveList_MidAutumn,
    TYPE_NewActiveList_NationalDay,       TYPE_NewActiveList_Hallowmas,
    TYPE_NewActiveList_InviteFriend,      TYPE_NewActiveList_WishTree,
    TYPE_NewActiveList_NewYear,           TYPE_NewActiveList_BlackMarket,
    TYPE_NewActiveList_NinjaMeeting,      TYPE_NewActiveList_SingleTopUp,
    TYPE_NewActiveList_DizozEquip,        TYPE_NewActiveList_Sorvex,
    TYPE_NewActiveList_FirstRecharge_new, TYPE_NewActiveList_ComeBack,
    TYPE_NewActiveList_DessertHouse,      TYPE_NewActiveList_NewLottery,
    TYPE_NewActiveList_FortuneCat,        TYPE_NewActiveList_DizozChristmas,
    TYPE_NewActiveList_MarchConsume,      TYPE_NewActiveList_GoldDigger,
    TYPE_NewActiveList_PersiaTrader,      TYPE_NewActiveList_Cornucopia,
    TYPE_NewActiveList_AlchemyStudio,     TYPE_NewActiveList_GodWelfare,
    TYPE_NewActiveList_IdolumFight,       TYPE_NewActiveList_Trassel,
    TYPE_NewActiveList_Exorcism,          TYPE_NewActiveList_NinjaCrystal,
    TYPE_NewActiveList_BossTreasure,      TYPE_NewActiveList_DailyFirstRecharge,
    TYPE_NewActiveList_AccountLock,       TYPE_NewActiveList_SignGift,
    TYPE_NewActiveList_WanSheng2,         TYPE_NewActiveList_NinjaFund,
    TYPE_NewActiveList_CatWomen,          TYPE_NewActiveList_LotteryMachine,
    TYPE_NewActiveList_Double11Mall,      TYPE_NewActiveList_LevelGifts};
inline constexpr FixedList NEW_ACTIVELIST_SECONDARY_TYPE{TYPE_NewActiveList_Lottery,
                                                         TYPE_NewActiveList_SystemActivity,
                                                         TYPE_NewActiveList_FrogWallet,
                                                         TYPE_NewActiveList_VipShop,
                                                         TYPE_NewActiveList_Dice,
                                                         TYPE_NewActiveList_Morvath,
                                                         TYPE_NewActiveList_VIPFreeBuy,
                                                         TYPE_NewActiveList_HappyTreasure,
                                                         TYPE_NewActiveList_GroupBuying,
                                                         TYPE_NewActiveList_RechargeExchange,
                                                         TYPE_NewActiveList_Discount,
                                                         TYPE_NewActiveList_RechargeGive,
                                                         TYPE_NewActiveList_TreasureBox,
                                                         TYPE_NewActiveList_GuaGuaLe,
                                                         TYPE_NewActiveList_CrossServerSale,
                                                         TYPE_NewActiveList_ActivityA,
                                                         TYPE_NewActiveList_ActivityB,
                                                         TYPE_NewActiveList_BrindelJuJiuWu,
                                                         TYPE_NewActiveList_OneWorthThousand,
                                                         TYPE_NewActiveList_EverydaySale,
                                                         TYPE_NewActiveList_DailyRecharge,
                                                         TYPE_NewActiveList_OrangeEquipment,
                                                         TYPE_NewActiveList_FerrisWheel,
                                                         TYPE_NewActiveList_CloudBuy,
                                                         TYPE_NewActiveList_TowerLottery,
                                                         TYPE_NewActiveList_NinjaBank,
                                                         TYPE_NewActiveList_GoldTree,
                                                         TYPE_NewActiveList_CreationAncestor,
                                                         TYPE_NewActiveList_AncientTreasure,
                                                         TYPE_NewActiveList_FateRoulette,
                                                         TYPE_NewActiveList_VipTreasure,
                                                         TYPE_NewActiveList_CapsuleToys,
                                                         TYPE_NewActiveList_LoginGift,
                                                         TYPE_NewActiveList_BindEmail,
                                                         TYPE_NewActiveList_DayRechargeGift};
inline constexpr FixedList ACTIVELIST_THIRD_TYPE{
    TYPE_ActiveListThird_NinjiaVillage,   TYPE_ActiveListThird_Christmas,
    TYPE_ActiveListThird_SpringFestival,  TYPE_ActiveListThird_ValentineDay,
    TYPE_ActiveListThird_FightBoss,       TYPE_ActiveListThird_BrazilCarnival,
    TYPE_ActiveListThird_NinjaTreasure,   TYPE_ActiveListThird_MayActive,
    TYPE_ActiveListThird_JuneActive,      TYPE_ActiveListThird_JulyActive,
    TYPE_ActiveListThird_AugustActive,    TYPE_ActiveListThird_SeptemberActive,
    TYPE_ActiveListThird_OctActive,       TYPE_ActiveListThird_NovActive,
    TYPE_ActiveListThird_DecActive,       TYPE_ActiveListThird_JanActive,
    TYPE_ActiveListThird_FebActive,       TYPE_ActiveListThird_MarchActive,
    TYPE_ActiveListThird_AprilActive,     TYPE_ActiveListThird_MayActive_2015,
    TYPE_ActiveListThird_MoonFestival,    TYPE_ActiveListThird_NationDay_2015,
    TYPE_ActiveListThird_HallowmasActive, TYPE_NewActiveList_WanSheng,
    TYPE_NewActiveList_ThanksgivingDay,   TYPE_NewActiveList_Nov,
    TYPE_NewActiveList_Christmas2015,     TYPE_NewActiveList_JanActive2016,
    TYPE_ActiveListThird_Nov2016,         TYPE_ActiveListThird_WitchProving,
    TYPE_NewActiveList_Christmas2016,     TYPE_NewActiveList_WorldCup,
    TYPE_ActiveListThird_NewSpring2018,   TYPE_ActiveListThird_Smelt,
    TYPE_ActiveListThird_ChristmasDay,    TYPE_ActiveListThird_LeadLevelGifts};

inline constexpr qint32 TARGET_Index = 9;     // the last slot of ACTIVITYS_TYPE before those of ACTIVITYS_TYPE_Special
inline constexpr qint32 TARGET_Index_New = 7; // the last slot of NEW_ACTIVELIST_TYPE that holds no event number
inline constexpr qint32 CONSTANTLY_NUM = 5;

// A button of the always-on bar that stands for one of another bar.
struct TUnlockCommand {
    quint32 Position = 0, Type = 0; // there
    qint32 Slot = 0;                // here
    bool operator==(const TUnlockCommand&) const = default;
};
inline constexpr TUnlockCommand Strengthen_UnlockCommand{POSITION_Function, TYPE_Function_Strengthen, 0};
inline constexpr TUnlockCommand Arena_UnlockCommand{POSITION_Activity, TYPE_Activity_Arena, 1};
inline constexpr TUnlockCommand BigDipper_UnlockCommand{POSITION_Activity, TYPE_Activity_KillHeros, 2};
inline constexpr TUnlockCommand Mentorship_UnlockCommand{POSITION_Activity, TYPE_Activity_Slave, 3};
inline constexpr TUnlockCommand TongLing_UnlockCommand{POSITION_Function, TYPE_Function_TongLing, 4};
inline constexpr FixedList UnlockCommand{Strengthen_UnlockCommand, Arena_UnlockCommand, Mentorship_UnlockCommand,
                                         TongLing_UnlockCommand};
// The looks of the buttons, slot by slot.
inline constexpr FixedList RESOURCE_ClassName_Function_Btns{u"Shortcuts_Function_Btn_Heros",
                                                            u"Shortcuts_Function_Btn_Star",
                                                            u"Shortcuts_Function_Btn_TacticalDeployment",
                                                            u"Shortcuts_Function_Btn_Backpack",
                                                            u"Shortcuts_Function_Btn_Treasure",
                                                            u"Shortcuts_Function_Btn_SummonPet",
                                                            u"Shortcuts_Function_Btn_Strengthen",
                                                            u"Shortcuts_Function_Btn_Mail",
                                                            u"Shortcuts_Function_Btn_TongLing",
                                                            u"Shortcuts_Function_Btn_Organization",
                                                            u"Shortcuts_Function_Btn_Practice",
                                                            u"Shortcuts_Function_Btn_Return"};
inline constexpr FixedList RESOURCE_ClassName_Activity_Btns{u"Shortcuts_Activity_Btn_More",
                                                            u"Shortcuts_Activity_Btn_Arena",
                                                            u"Shortcuts_Activity_Btn_KillHeros",
                                                            u"Shortcuts_Activity_Btn_Sign",
                                                            u"Shortcuts_Activity_Btn_CopyHero",
                                                            u"Shortcuts_Activity_Btn_TreasureMap",
                                                            u"Shortcuts_Activity_Btn_DizozHero",
                                                            u"Shortcuts_Activity_Btn_Mall",
                                                            u"Shortcuts_Activity_Btn_DailyQuest",
                                                            u"Shortcuts_Activity_Btn_DailyActivity",
                                                            u"Shortcuts_Activity_Btn_KestorRoad",
                                                            u"Shortcuts_Activity_Btn_Slave",
                                                            u"Shortcuts_Activity_Btn_SevenKing",
                                                            u"Shortcuts_Activity_Btn_CrossServerWar",
                                                            u"Shortcuts_Activity_SubmitBug",
                                                            u"Shortcuts_Activity_Btn_Magic",
                                                            u"Shortcuts_Activity_Btn_Moutain",
                                                            u"Shortcuts_Activity_Btn_Tower",
                                                            u"Shortcuts_Activity_Btn_DailyWelfare",
                                                            u"Shortcuts_Activity_Btn_Palace",
                                                            u"Shortcuts_Activity_Btn_NijiaStar",
                                                            u"Shortcuts_Activity_Btn_Ramen",
                                                            u"Shortcuts_Activity_Btn_TopOrganization",
                                                            u"Shortcuts_Activity_Btn_GroupBattle",
                                                            u"Shortcuts_Activity_Btn_Laboratory",
                                                            u"Shortcuts_Activity_Btn_SixFairy",
                                                            u"Shortcuts_Activity_Btn_RebirthRealm",
                                                            u"Shortcuts_Activity_Btn_NijiaMystic",
                                                            u"Shortcuts_Activity_Btn_TopTeam",
                                                            u"Shortcuts_Activity_Btn_KestorHelper",
                                                            u"Shortcuts_Activity_Btn_ShiLian",
                                                            u"Shortcuts_Activity_Btn_NinjaRelation",
                                                            u"Shortcuts_Activity_Btn_NinjaHostel",
                                                            u"Shortcuts_Activity_Btn_BloodFete",
                                                            u"Shortcuts_Activity_Btn_EpicEquip",
                                                            u"Shortcuts_Activity_Btn_Taboo",
                                                            u"Shortcuts_Activity_Btn_Awaken",
                                                            u"Shortcuts_Activity_Btn_TransmigrationAccessory",
                                                            u"Shortcuts_Activity_Btn_Jorvane",
                                                            u"Shortcuts_Activity_Btn_TheWorldTree",
                                                            u"Shortcuts_Activity_Btn_Undertown",
                                                            u"Shortcuts_Activity_Btn_LostShenQi",
                                                            u"Shortcuts_Activity_Wing",
                                                            u"Shortcuts_Activity_Challenge",
                                                            u"Shortcuts_Activity_Illustrated",
                                                            u"",
                                                            u"Shortcuts_Activity_Aline",
                                                            u"Shortcuts_Activity_Kingwar",
                                                            u"Shortcuts_Activity_Medal",
                                                            u"Shortcuts_Activity_InviteCode",
                                                            u"Shortcuts_Activity_Wuxing",
                                                            u"Shortcuts_Activity_GlobalBattle",
                                                            u"Shortcuts_Activity_Emblem",
                                                            u"Shortcuts_Activity_WorldMatch",
                                                            u"Shortcuts_Activity_SummonBattle",
                                                            u"Shortcuts_Activity_NinjaTalent",
                                                            u"Shortcuts_Activity_ChallengCamp",
                                                            u"Shortcuts_Activity_GlobalBoss",
                                                            u"Shortcuts_Activity_Recruit",
                                                            u"Shortcuts_Activity_Btn_CrossSlave"};
inline constexpr FixedList RESOURCE_ClassName_Active_Special_Btns{u"Shortcuts_Active_Special_Btn_CDK"};
inline constexpr FixedList RESOURCE_ClassName_ActiveList_Btns{
    u"Shortcuts_ActiveList_Btn_RechageCashBack", u"Shortcuts_ActiveList_Btn_FirstRecharge",
    u"Shortcuts_ActiveList_Btn_Recharge", u"Shortcuts_ActiveList_Btn_Wonderful",
    u"Shortcuts_ActiveList_Btn_ReceivePacks"};
inline constexpr FixedList RESOURCE_ClassName_ActiveListSecondary_Btns{
    u"Shortcuts_ActiveList_Btn_FirstDayGiftBag", u"Shortcuts_ActiveList_Btn_OnLineGiftBag",
    u"Shortcuts_ActiveList_Btn_GoldGiftBag",     u"Shortcuts_ActiveList_Btn_7DayGiftBag",
    u"Shortcuts_ActiveList_Btn_HFReward",        u"Shortcuts_ActiveList_Btn_LevelGift",
    u"Shortcuts_ActiveList_Btn_CollectGame"};
inline constexpr FixedList RESOURCE_ClassName_NewActiveList_Btns{
    u"Shortcuts_NewActiveList_Btn_ShowMore",      u"Shortcuts_NewActiveList_Btn_DragonBoat",
    u"Shortcuts_NewActiveList_Btn_DragonBoat2",   u"Shortcuts_NewActiveList_Btn_DragonBoat3",
    u"Shortcuts_NewActiveList_Btn_DragonBoat4",   u"Shortcuts_NewActiveList_Btn_DragonBoat5",
    u"Shortcuts_NewActiveList_Btn_DragonBoat6",   u"Shortcuts_NewActiveList_Btn_DragonBoat7",
    u"Shortcuts_NewActiveList_Btn_ConsumeRank",   u"Shortcuts_NewActiveList_Btn_SeventhEvening",
    u"Shortcuts_NewActiveList_Btn_RechargeRank",  u"Shortcuts_NewActiveList_Btn_MidAutumn",
    u"Shortcuts_NewActiveList_Btn_NationalDay",   u"Shortcuts_NewActiveList_Btn_Hallowmas",
    u"Shortcuts_NewActiveList_Btn_InviteFriend",  u"Shortcuts_NewActiveList_Btn_WishTree",
    u"Shortcuts_NewActiveList_Btn_Hallowmas",     u"Shortcuts_NewActiveList_Btn_BlackMarket",
    u"Shortcuts_NewActiveList_Btn_NinjaMeeting",  u"Shortcuts_NewActiveList_Btn_SingleTopUp",
    u"Shortcuts_NewActiveList_Btn_NinjaMeeting",  u"Shortcuts_NewActiveList_Btn_NinjaMeeting",
    u"Shortcuts_ActiveList_Btn_FirstRecharge",    u"Shortcuts_NewActiveList_Btn_ComeBack",
    u"Shortcuts_NewActiveList_Btn_DessertHouse",  u"Shortcuts_NewActiveList_Btn_NewLottery",
    u"Shortcuts_NewActiveList_Btn_FortuneCat",    u"Shortcuts_NewActiveList_Btn_DizozChristmas",
    u"Shortcuts_NewActiveList_Btn_MarchConsume",  u"Shortcuts_NewActiveList_Btn_GoldDigger",
    u"Shortcuts_NewActiveList_Btn_PersiaTrader",  u"Shortcuts_NewActiveList_Btn_Cornucopia",
    u"Shortcuts_NewActiveList_Btn_AlchemyStudio", u"Shortcuts_NewActiveList_Btn_GodWelfare",
    u"Shortcuts_NewActiveList_Btn_IdolumFight",   u"Shortcuts_NewActiveList_Btn_Trassel",
    u"Shortcuts_NewActiveList_Btn_Exorcism",      u"Shortcuts_NewActiveList_Btn_NinjaCrystal",
    u"Shortcuts_NewActiveList_Btn_BossTreasure",  u"Shortcuts_NewActiveList_Btn_DailyFirstRecharge",
    u"Shortcuts_NewActiveList_Btn_AccountLock",   u"Shortcuts_NewActiveList_Btn_SignGift",
    u"Shortcuts_NewActiveList_Btn_WanSheng2",     u"Shortcuts_NewActiveList_Btn_NinjaFund",
    u"Shortcuts_NewActiveList_Btn_CatWomen",      u"Shortcuts_NewActiveList_Btn_LotteryMachine",
    u"Shortcuts_NewActiveList_Btn_Double11Mall",  u"Shortcuts_NewActiveList_Btn_LevelGifts"};
inline constexpr FixedList RESOURCE_ClassName_NewActiveList_Secondary_Btns{
    u"Shortcuts_NewActiveList_Btn_Lottery",
    u"Shortcuts_NewActiveList_Btn_SystemActivity",
    u"Shortcuts_NewActiveList_Btn_FrogWallet",
    u"Shortcuts_NewActiveList_Btn_VipShop",
    u"Shortcuts_NewActiveList_Btn_Dice",
    u"Shortcuts_NewActiveList_Btn_Morvath",
    u"Shortcuts_NewActiveList_Btn_VIPFreeBuy",
    u"Shortcuts_NewActiveList_Btn_HappyTreasure",
    u"Shortcuts_NewActiveList_Btn_GroupBuying",
    u"Shortcuts_NewActiveList_Btn_RechargeExchange",
    u"Shortcuts_NewActiveList_Btn_Discount",
    u"Shortcuts_NewActiveList_Btn_RechargeGive",
    u"Shortcuts_NewActiveList_Btn_TreasureBox",
    u"Shortcuts_NewActiveList_Btn_GuaGuaLe",
    u"Shortcuts_NewActiveList_Btn_CrossServerSale",
    u"Shortcuts_NewActiveList_Btn_ActivityA",
    u"Shortcuts_NewActiveList_Btn_ActivityB",
    u"Shortcuts_NewActiveList_Btn_BrindelJuJiuWu",
    u"Shortcuts_NewActiveList_Btn_OneWorthThousand",
    u"Shortcuts_NewActiveList_Btn_EverySale",
    u"Shortcuts_NewActiveList_Btn_DailyRecharge",
    u"Shortcuts_NewActiveList_Btn_OrangeEquipment",
    u"Shortcuts_NewActiveList_Btn_FerrisWheel",
    u"Shortcuts_NewActiveList_Btn_CloudBuy",
    u"Shortcuts_NewActiveList_Btn_TowerLottery",
    u"Shortcuts_NewActiveList_Btn_NinjaBank",
    u"Shortcuts_NewActiveList_Btn_GoldTree",
    u"Shortcuts_NewActiveList_Btn_CreationAncestor",
    u"Shortcuts_NewActiveList_Btn_AncientTreasure",
    u"Shortcuts_NewActiveList_Btn_FateRoulette",
    u"Shortcuts_NewActiveList_Btn_VipTreasure",
    u"Shortcuts_NewActiveList_Btn_CapsuleToys",
    u"Shortcuts_NewActiveList_Btn_LoginGift",
    u"Shortcuts_NewActiveList_Btn_BindEmail",
    u"Shortcuts_NewActiveList_Btn_DayRechargeGift"};
inline constexpr FixedList RESOURCE_ClassName_ActiveListThird_Btns{
    u"Shortcuts_NewActiveList_Btn_NinjiaVillage",   u"Shortcuts_NewActiveList_Btn_Christmas",
    u"Shortcuts_NewActiveList_Btn_SpringFestival",  u"Shortcuts_NewActiveList_Btn_ValentineDay",
    u"Shortcuts_NewActiveList_Btn_FightBoss",       u"Shortcuts_NewActiveList_Btn_ValentineDay",
    u"Shortcuts_NewActiveList_Btn_NinjaTreasure",   u"Shortcuts_NewActiveList_Btn_MayActive",
    u"Shortcuts_NewActiveList_Btn_JuneActive",      u"Shortcuts_NewActiveList_Btn_JulyActive",
    u"Shortcuts_NewActiveList_Btn_AugustActive",    u"Shortcuts_NewActiveList_Btn_SeptemberActive",
    u"Shortcuts_NewActiveList_Btn_OctActive",       u"Shortcuts_NewActiveList_Btn_NovActive",
    u"Shortcuts_NewActiveList_Btn_DecActive",       u"Shortcuts_NewActiveList_Btn_JanActive",
    u"Shortcuts_NewActiveList_Btn_FebActive",       u"Shortcuts_NewActiveList_Btn_MarchActive",
    u"Shortcuts_NewActiveList_Btn_AprilActive",     u"Shortcuts_NewActiveList_Btn_MayActive_2015",
    u"Shortcuts_NewActiveList_Btn_MoonFestival",    u"Shortcuts_NewActiveList_Btn_NationDay_2015",
    u"Shortcuts_NewActiveList_Btn_HallowmasActive", u"Shortcuts_NewActiveList_Btn_WanSheng",
    u"Shortcuts_NewActiveList_Btn_ThanksgivingDay", u"Shortcuts_NewActiveList_Btn_Nov",
    u"Shortcuts_NewActiveList_Btn_Christmas2015",   u"Shortcuts_NewActiveList_Btn_JanActive2016",
    u"Shortcuts_NewActiveList_Btn_Nov2016",         u"Shortcuts_NewActiveList_Btn_WitchProving",
    u"Shortcuts_NewActiveList_Btn_Christmas2016",   u"Shortcuts_NewActiveList_Btn_WorldCup",
    u"Shortcuts_ActiveList_Btn_NewSpring2018",      u"Shortcuts_NewActiveList_Btn_Smelt",
    u"Shortcuts_NewActiveList_Btn_ChristmasDay",    u"Shortcuts_NewActiveList_Btn_LeadLevelGifts"};
inline constexpr FixedList RESOURCE_ClassName_AvatarIcons{
    u"Shortcuts_Avatar_Btn_Welfare",      u"Shortcuts_Avatar_Btn_ObligatoryCourses",
    u"Shortcuts_Avatar_Btn_OstrelMeimei", u"Shortcuts_Avatar_Btn_QuandrisSevrin",
    u"Shortcuts_Avatar_Btn_OnLineGift",   u"Shortcuts_Avatar_Btn_Marlo",
    u"Shortcuts_Avatar_Btn_Kiroba",       u"Shortcuts_Avatar_Btn_AccountLock",
    u"Shortcuts_Avatar_Btn_Rank",         u"Shortcuts_Avatar_Btn_VipWelfare",
    u"Shortcuts_Avatar_Btn_Micrologin"};
inline constexpr FixedList RESOURCE_ClassName_Constantly_Btns{
    u"Shortcuts_Function_Btn_Strengthen", u"Shortcuts_Activity_Btn_Arena", u"Shortcuts_Constantly_Btn_BigDipper",
    u"Shortcuts_Activity_Btn_Slave", u"Shortcuts_Function_Btn_TongLing"};
inline constexpr Text RESOURCE_ClassName_NewActiveList_Btn_HideMore = u"Shortcuts_NewActiveList_Btn_HideMore";
} // namespace CONST_SHORTCUTS
