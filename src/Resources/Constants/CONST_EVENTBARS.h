/*
 * Describes three bars of event buttons as pairs of lists: one list gives the event type in each
 * slot, the other gives the class name of the button in the same slot. The way from an event to
 * its button is therefore to find the type in the list of its bar and use that index in the
 * matching list of names. The order of the entries is the link between the two, so an entry is
 * added, moved or removed in both lists at once. The constants are added to the namespace that the
 * included header opened, so their names must not clash with those there.
 */
#pragma once

#include "Resources/Constants/CONST_SHORTCUTS.h"

// The second event list with its second row, and the third one. A type is the number that the server has for the event.
namespace CONST_SHORTCUTS {
// Stands in none of the three type lists, so a search for 998 finds no slot. Its button has a
// class name of its own at the end of the namespace, whereas ShowMore has slot 0 of the first bar
// and takes its look from there.
inline constexpr quint32 TYPE_NewActiveList_HideMore = 998;
inline constexpr quint32 TYPE_NewActiveList_ShowMore = 999;
// This type and the six after it run from 1000 to 1006 and fill slots 1 to 7 of the first bar.
// Together with ShowMore they follow one rule, slot = type - 999: 999 gives slot 0, 1000 gives
// slot 1 and 1006 gives slot 7. The rule ends there, since the next slot holds type 14.
inline constexpr quint32 TYPE_NewActiveList_DragonBoat = 1000;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat2 = 1001;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat3 = 1002;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat4 = 1003;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat5 = 1004;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat6 = 1005;
inline constexpr quint32 TYPE_NewActiveList_DragonBoat7 = 1006;
// From here on the type says nothing about the slot: 14 stands in slot 8 and 15 in slot 9, but 18
// in slot 10. The place comes from the list alone, so the lines here can be sorted freely, while
// moving an entry in the list moves its button and calls for the same move in the list of names.
inline constexpr quint32 TYPE_NewActiveList_ConsumeRank = 14;
inline constexpr quint32 TYPE_NewActiveList_SeventhEvening = 15;
inline constexpr quint32 TYPE_NewActiveList_RechargeRank = 18;
inline constexpr quint32 TYPE_NewActiveList_MidAutumn = 21;
inline constexpr quint32 TYPE_NewActiveList_NationalDay = 24;
inline constexpr quint32 TYPE_NewActiveList_Hallowmas = 26;
inline constexpr quint32 TYPE_NewActiveList_InviteFriend = 27;
inline constexpr quint32 TYPE_NewActiveList_WishTree = 29;
// Slot 16 of the first bar. Its look is the class of Hallowmas, which slot 13 uses as well, so a
// class name doesn't tell which event a button stands for; the slot or the type does.
inline constexpr quint32 TYPE_NewActiveList_NewYear = 34;
inline constexpr quint32 TYPE_NewActiveList_BlackMarket = 37;
inline constexpr quint32 TYPE_NewActiveList_NinjaMeeting = 38;
inline constexpr quint32 TYPE_NewActiveList_SingleTopUp = 43;
// Slot 20, and Sorvex after it is slot 21. Both show the class of NinjaMeeting, whose own slot is
// 18, so a change to that artwork is seen on three buttons.
inline constexpr quint32 TYPE_NewActiveList_DizozEquip = 45;
inline constexpr quint32 TYPE_NewActiveList_Sorvex = 47;
// Slot 22. Its class name begins with Shortcuts_ActiveList_Btn_ and not with
// Shortcuts_NewActiveList_Btn_ as the others of this bar do. Names of classes therefore can't be
// built from the name of the type; they have to be read from the list.
inline constexpr quint32 TYPE_NewActiveList_FirstRecharge_new = 49;
inline constexpr quint32 TYPE_NewActiveList_ComeBack = 50;
inline constexpr quint32 TYPE_NewActiveList_DessertHouse = 51;
inline constexpr quint32 TYPE_NewActiveList_NewLottery = 52;
// Stands after 52 because the lines follow the order of the bar, not of the numbers: NewLottery
// has slot 25, this one 26 and DizozChristmas, with 56, slot 27.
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
// The types of the second row begin here. Zero is a real event, in slot 0 of that row, so a type
// of 0 must not be taken to mean that there is no event. The types are unsigned too, so a search
// that fails needs to be reported by other means, such as an index of -1.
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
// The numbers leave their rising order here: 46 is followed by 30, then 53, 20, 55 and 54. A
// binary search over the row would miss entries; it has to be searched from one end to the other.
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
// The same number as DragonBoat in the first bar. A type is unique only within its own bar, so
// 1000 means slot 1 in the first bar and slot 0 in the third. Code that handles types from several
// bars has to carry the bar along with the number, and a single map or switch over all the types
// can't hold both.
inline constexpr quint32 TYPE_ActiveListThird_NinjiaVillage = 1000;
inline constexpr quint32 TYPE_ActiveListThird_Christmas = 33;
// From here to HallowmasActive the types run from 2000 to 2020 without a gap and fill slots 2 to
// 22 of the third bar, so slot = type - 1998 holds for this stretch: 2005 stands in slot 7.
// WanSheng then takes slot 23, which shifts the later ones: 2021 stands in slot 24.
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
// The year in the name keeps this type apart from MayActive, 2005. They are two entries with two
// slots, 19 and 7, and two class names, so neither can stand in for the other.
inline constexpr quint32 TYPE_ActiveListThird_MayActive_2015 = 2017;
inline constexpr quint32 TYPE_ActiveListThird_MoonFestival = 2018;
inline constexpr quint32 TYPE_ActiveListThird_NationDay_2015 = 2019;
inline constexpr quint32 TYPE_ActiveListThird_HallowmasActive = 2020;
// The prefix doesn't tell the bar. This type and the four after it are named NewActiveList but
// stand in the list of the third bar, in slots 23 to 27, and so do Christmas2016 and WorldCup
// further down. To learn where a type belongs, look for it in the lists.
inline constexpr quint32 TYPE_NewActiveList_WanSheng = 73;
inline constexpr quint32 TYPE_NewActiveList_ThanksgivingDay = 2021;
inline constexpr quint32 TYPE_NewActiveList_Nov = 2022;
inline constexpr quint32 TYPE_NewActiveList_Christmas2015 = 2023;
inline constexpr quint32 TYPE_NewActiveList_JanActive2016 = 2024;
inline constexpr quint32 TYPE_ActiveListThird_Nov2016 = 2025;
// A small number among the large ones: it has slot 29, between 2025 in slot 28 and 2026 in slot
// 30. The third bar thus mixes both ranges, and the size of a number doesn't show which bar it is
// from.
inline constexpr quint32 TYPE_ActiveListThird_WitchProving = 80;
inline constexpr quint32 TYPE_NewActiveList_Christmas2016 = 2026;
inline constexpr quint32 TYPE_NewActiveList_WorldCup = 2027;
inline constexpr quint32 TYPE_ActiveListThird_NewSpring2018 = 83;
inline constexpr quint32 TYPE_ActiveListThird_Smelt = 86;
inline constexpr quint32 TYPE_ActiveListThird_ChristmasDay = 87;
// The last slot of the third bar, 35. Apart from 1000, no number is used in two bars, so a new
// type should be checked against all three lists and not just against its neighbours.
inline constexpr quint32 TYPE_ActiveListThird_LeadLevelGifts = 90;

// What stands in each bar, slot by slot.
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
// The second row has 35 slots, 0 to 34, counted on their own and not on from the 48 of the first
// row. Slot 8 here is GroupBuying, while slot 8 there is ConsumeRank, so an index is of use only
// together with its row. No type stands in both rows, so the type alone is enough to tell which of
// the two rows an event is in.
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
// The third bar has 36 slots, 0 to 35. Each type occurs once, so a search gives one slot at most.
// An entry put in the middle moves all later ones by one: a new type before WanSheng would push it
// from slot 23 to 24, and the list of class names must then get its new name at 23 as well, or
// every later button would show the look of its neighbour.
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
// Slots count from 0: slot 7 holds DragonBoat7 and slot 8 holds ConsumeRank, so events with a
// number begin at this value plus 1. It is a plain number that doesn't follow the list. If an
// entry is added to or taken from the first eight slots, it must be changed by hand, or the border
// falls in the wrong place.
inline constexpr qint32 TARGET_Index_New = 7; // the last slot of NEW_ACTIVELIST_TYPE that holds no event number

// The looks of the buttons, slot by slot.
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
// One class name for each of the 35 types of the second row, in the same order: slot 0 is Lottery
// in both lists and slot 34 is DayRechargeGift. The names are strings that the compiler can't
// check against the artwork, so a wrong letter shows only at run time. Slot 19 is an example of
// why they are copied exactly: the type is EverydaySale, but its class ends in EverySale.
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
// One class name for each of the 36 slots of the third bar. Though the bar is called
// ActiveListThird, its names begin with Shortcuts_NewActiveList_Btn_, except slot 32,
// NewSpring2018, which begins with Shortcuts_ActiveList_Btn_. Slot 5, BrazilCarnival, uses the
// class of ValentineDay from slot 3. Such repeats have to stay in the list, because leaving one
// out would shift all the names after it.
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
// Kept as a single name because HideMore has no slot from which its look could be found. ShowMore,
// its counterpart, has its class name in slot 0 of the first bar, so the two are reached in
// different ways.
inline constexpr Text RESOURCE_ClassName_NewActiveList_Btn_HideMore = u"Shortcuts_NewActiveList_Btn_HideMore";
} // namespace CONST_SHORTCUTS
