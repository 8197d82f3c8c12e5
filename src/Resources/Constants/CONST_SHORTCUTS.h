/*
 * Gives the lobby's buttons their numbers and lays out the bars as compile-time lists, with
 * nothing that changes at run time. For a bar with looks, the list of types and the list of class
 * names run in parallel: a slot index read from one is valid in the other. In the lists of types a
 * button's type is also its slot, apart from the filler at slot 45 of the activity bar and the
 * reordered ACTIVELIST_MAPPING, so a new button goes at the end of both lists. TUnlockCommand
 * links slots of the always-on bar to buttons of other bars.
 */
#pragma once

#include "Resources/FixedList.h"

// The icon bars of the lobby: a button goes by its bar (POSITION_*) and its type in this bar (TYPE_*). The list of a
// bar gives the types of its slots in order. The server's event numbers are types of the event lists.
namespace CONST_SHORTCUTS {
inline constexpr quint32 RESOURCESID_Shortcut = 0x13000000; // modules with the bars' looks
inline constexpr quint32 RESOURCESID_Activity_Shortcut = 0x98000015;

// The position is also the front part of an event key in CONST_POST, followed by two digits for
// the type: position 1 with TYPE_Function_Strengthen, 6, gives 106. Renumbering a bar therefore
// breaks the keys written out there.
inline constexpr quint32 POSITION_Function = 1;            // function bar
// As the front part of a key it gives 201 for TYPE_Activity_Arena and 251 for
// TYPE_Activity_GlobalBattle.
inline constexpr quint32 POSITION_Activity = 2;            // activity bar
inline constexpr quint32 POSITION_Active_Special = 3;      // special-activity bar with the gift-code button
inline constexpr quint32 POSITION_ActiveList = 4;          // first event list
// Though shown as a second row, it is a bar of its own with types that start again at 0. Type 2 is
// TYPE_ActiveList_Recharge at position 4 and TYPE_ActiveListSecondary_GoldGiftBag at position 5,
// so a type means nothing without its position.
inline constexpr quint32 POSITION_ActiveListSecondary = 5; // its second row: gift bags
inline constexpr quint32 POSITION_Avatar = 6;              // avatar panel
inline constexpr quint32 POSITION_Constantly = 7;          // always-on bar
inline constexpr quint32 POSITION_Map = 8;                 // map bar
inline constexpr quint32 POSITION_Additional = 9;          // features without a button of their own
// With two digits of position its event keys have four digits: type 70 gives 1070. The type is
// still the last two digits, as in the three-digit keys of the other bars.
inline constexpr quint32 POSITION_NewActiveList = 10;      // second event list, with a main row and a secondary row
inline constexpr quint32 POSITION_ActiveListThird = 11;    // third event list: holidays and months
inline constexpr quint32 POSITION_Accessory = 12;
// Far outside the run from 1 to 12, so it doesn't collide with the number of a bar. The friend
// button of the map bar has its own address, POSITION_Map with TYPE_Map_Friend.
inline constexpr quint32 POSITION_Others = 777; // addresses the friend button in notifications

// The function bar.
inline constexpr quint32 TYPE_Function_Heros = 0;
// From here to TYPE_Function_Return the value is the index in FUNCTIONS_TYPE and in
// RESOURCE_ClassName_Function_Btns. Moving an entry in one of them without the other would give a
// button the look of its neighbour.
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
// The highest type that fits the two digits of an event key. It is far beyond the twelve entries
// of FUNCTIONS_TYPE and of the class names, so it must not be used as an index into them.
inline constexpr quint32 TYPE_Function_Homeland = 99; // in no slot

// The activity bar. No button has the type 45.
inline constexpr quint32 TYPE_Activity_More = 0;
// The types of this bar are also slots of ACTIVITYS_TYPE, which other constants rely on:
// ACTIVITYS_TYPE_Special is cut at a type and not at a counted slot.
inline constexpr quint32 TYPE_Activity_Arena = 1;
inline constexpr quint32 TYPE_Activity_KillHeros = 2;
inline constexpr quint32 TYPE_Activity_Sign = 3;
inline constexpr quint32 TYPE_Activity_CopyHero = 4;
inline constexpr quint32 TYPE_Activity_TreasureMap = 5;
inline constexpr quint32 TYPE_Activity_DizozHero = 6;
inline constexpr quint32 TYPE_Activity_Mall = 7;
inline constexpr quint32 TYPE_Activity_DailyQuest = 8;
inline constexpr quint32 TYPE_Activity_DailyActivity = 9;
// The first type of ACTIVITYS_TYPE_Special. The types below it, 0 to 9, make up the front part of
// the bar, which ends at TARGET_Index.
inline constexpr quint32 TYPE_Activity_KestorRoad = 10;
// The always-on bar has a button for this one too, TYPE_Constantly_Slave. There it is number 3,
// and Mentorship_UnlockCommand joins the two.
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
// Its look is named Shortcuts_Activity_Btn_ShiLian, so searching the class names for "Choose"
// finds nothing.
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
// The type before this is 44. The list holds a filler at slot 45 because without it this button
// would move to slot 45 and each later one would sit one below its type, next to the wrong class
// name.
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
// The last type, and with the filler the bar has 60 slots, 0 to 59. A further button would take 60
// and needs an entry at the end of both ACTIVITYS_TYPE and RESOURCE_ClassName_Activity_Btns.
inline constexpr quint32 TYPE_Activity_CrossSlave = 59;

// The special-activity bar.
inline constexpr quint32 TYPE_Active_Special_CDK = 0;
// ACTIVE_SPECIAL_TYPE and its class names have a single entry, for type 0, so this value is no
// valid index into either.
inline constexpr quint32 TYPE_Active_Special_Discord = 1; // in no slot

// The first event list, and its second row.
inline constexpr quint32 TYPE_ActiveList_RechageCashBack = 0;
// These types give the order in ACTIVELIST_TYPE and in the class names. ACTIVELIST_MAPPING holds
// the same types in another order, so an index into it is not a type.
inline constexpr quint32 TYPE_ActiveList_FirstRecharge = 1;
inline constexpr quint32 TYPE_ActiveList_Recharge = 2;
inline constexpr quint32 TYPE_ActiveList_Wonderful = 3;
inline constexpr quint32 TYPE_ActiveList_ReceivePacks = 4;

// Counts from 0 again, independently of the first row. The same number in both rows names two
// different buttons, so the bar's position has to travel with the type.
inline constexpr quint32 TYPE_ActiveListSecondary_FirstDayGiftBag = 0;
inline constexpr quint32 TYPE_ActiveListSecondary_OnLineGiftBag = 1;
inline constexpr quint32 TYPE_ActiveListSecondary_GoldGiftBag = 2;
inline constexpr quint32 TYPE_ActiveListSecondary_7DayGiftBag = 3;
inline constexpr quint32 TYPE_ActiveListSecondary_HFReward = 4;
inline constexpr quint32 TYPE_ActiveListSecondary_LevelGift = 5;
inline constexpr quint32 TYPE_ActiveListSecondary_CollectGame = 6;

// The avatar panel: only the head is a slot.
inline constexpr quint32 TYPE_Avatar_Hero = 0;
// This and the three types after it address parts of the panel and not slots: AVATARS_TYPE has one
// entry, so they can't be used to index it.
inline constexpr quint32 TYPE_Avatar_Military = 1;
inline constexpr quint32 TYPE_Avatar_VIP = 2;
inline constexpr quint32 TYPE_Avatar_Pet = 3;
inline constexpr quint32 TYPE_Avatar_Promote = 4;

// The icons below the avatar panel.
inline constexpr quint32 POSITION_AvatarIcons = 100;
// The icons are numbered apart from the avatar panel, at position 100 and not 6: type 2 is
// TYPE_Avatar_VIP there and TYPE_AvatarIcon_OstrelMeimei here. The values are indexes of
// AVATARICONS_TYPE and RESOURCE_ClassName_AvatarIcons alike.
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
// Numbers of this bar only. The same feature has another number in its home bar: TongLing is 4
// here and 8 in the function bar. TUnlockCommand carries both, so neither has to be derived from
// the other.
inline constexpr quint32 TYPE_Constantly_Arena = 1;
inline constexpr quint32 TYPE_Constantly_BigDipper = 2;
inline constexpr quint32 TYPE_Constantly_Slave = 3;
inline constexpr quint32 TYPE_Constantly_TongLing = 4;

// The map bar: its slots, then its buttons.
inline constexpr quint32 TYPE_Map = 0;
inline constexpr quint32 TYPE_ReturnHome = 1;
inline constexpr quint32 TYPE_AutoBattle = 2;
// The buttons count from 0 again although the slots above belong to the same bar. Number 1 is
// TYPE_ReturnHome as a slot and TYPE_Map_Mail as a button, so code has to know which of the two
// sets a value comes from.
inline constexpr quint32 TYPE_Map_EnterWorldMap = 0;
inline constexpr quint32 TYPE_Map_Mail = 1;
inline constexpr quint32 TYPE_Map_Quest = 2;
inline constexpr quint32 TYPE_Map_Friend = 3;
inline constexpr quint32 TYPE_Map_System = 4;
// The special-activity bar has a button of the same name, with type 0 at position 3. The two are
// separate addresses.
inline constexpr quint32 TYPE_Map_CDK = 5;

// Features without a button of their own.
inline constexpr quint32 TYPE_Additional_Tavern = 0;
inline constexpr quint32 TYPE_Additional_Jade = 1;
inline constexpr quint32 TYPE_Additional_MakeEquip = 2;
inline constexpr quint32 TYPE_Additional_MakeEquipAdvanced = 3;
// The guild's activities have other numbers in CONST_ORGANIZATION: the city's defence is 4 here
// and 2 there, the traitors' attack 7 here and 8 there. One can't be passed for the other without
// a conversion.
inline constexpr quint32 TYPE_Additional_BrindelGuard = 4;
inline constexpr quint32 TYPE_Additional_PetBattle = 5;
inline constexpr quint32 TYPE_Additional_BrindelBattle = 6;
inline constexpr quint32 TYPE_Additional_TraitorAttack = 7;
inline constexpr quint32 TYPE_Additional_Accessory = 8;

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
// The part of the bar from slot 10 to its end, 50 slots with the filler among them. Indexes start
// again at 0, so a slot here is ten less than in ACTIVITYS_TYPE: TYPE_Activity_Slave, slot 11
// there, is slot 1 here. The cut uses a type as a slot number, which holds because the two agree
// in that list. For the look of a button take its type, not its index here.
inline constexpr auto ACTIVITYS_TYPE_Special = ACTIVITYS_TYPE.From<TYPE_Activity_KestorRoad>();
inline constexpr FixedList ACTIVE_SPECIAL_TYPE{TYPE_Active_Special_CDK};
// In the order of the types, so that a slot, a type and an index into
// RESOURCE_ClassName_ActiveList_Btns are the same number. ACTIVELIST_MAPPING is the list to change
// for another order.
inline constexpr FixedList ACTIVELIST_TYPE{TYPE_ActiveList_RechageCashBack, TYPE_ActiveList_FirstRecharge,
                                           TYPE_ActiveList_Recharge, TYPE_ActiveList_Wonderful,
                                           TYPE_ActiveList_ReceivePacks};
// The five types of ACTIVELIST_TYPE with the last one moved to the front: indexes 0, 1, 2, 3, 4
// give the types 4, 0, 1, 2, 3. The class names follow ACTIVELIST_TYPE, so read the type here
// first and use that as the index: place 1 gives type 0 and the look of RechageCashBack. Each type
// has to appear exactly once, or a button would be doubled or lost.
inline constexpr FixedList ACTIVELIST_MAPPING{TYPE_ActiveList_ReceivePacks, TYPE_ActiveList_RechageCashBack,
                                              TYPE_ActiveList_FirstRecharge, TYPE_ActiveList_Recharge,
                                              TYPE_ActiveList_Wonderful};
// Seven slots in the order of their types, matched one to one by
// RESOURCE_ClassName_ActiveListSecondary_Btns.
inline constexpr FixedList ACTIVELIST_SECONDARY_TYPE{
    TYPE_ActiveListSecondary_FirstDayGiftBag, TYPE_ActiveListSecondary_OnLineGiftBag,
    TYPE_ActiveListSecondary_GoldGiftBag,     TYPE_ActiveListSecondary_7DayGiftBag,
    TYPE_ActiveListSecondary_HFReward,        TYPE_ActiveListSecondary_LevelGift,
    TYPE_ActiveListSecondary_CollectGame};
inline constexpr FixedList AVATARS_TYPE{TYPE_Avatar_Hero};
// CONSTANTLY_NUM repeats the length of this list, and the Slot of a TUnlockCommand is an index
// into it. A reordering here has to be carried over to both the commands and the class names.
inline constexpr FixedList CONSTANTLY_TYPE{TYPE_Constantly_Strengthen, TYPE_Constantly_Arena, TYPE_Constantly_BigDipper,
                                           TYPE_Constantly_Slave, TYPE_Constantly_TongLing};
// Holds the three slots only. The TYPE_Map_* buttons share the numbers 0 to 2 with them but are
// not entries of this list.
inline constexpr FixedList MAP_TYPE{TYPE_Map, TYPE_ReturnHome, TYPE_AutoBattle};

// One less than TYPE_Activity_KestorRoad, written as a number of its own: if
// ACTIVITYS_TYPE_Special is cut at another type, this has to be changed by hand.
inline constexpr qint32 TARGET_Index = 9; // the last slot of ACTIVITYS_TYPE before those of ACTIVITYS_TYPE_Special
// Has to stay equal to the number of entries in CONSTANTLY_TYPE and
// RESOURCE_ClassName_Constantly_Btns. UnlockCommand is shorter, with four, so this is no bound for
// a loop over it.
inline constexpr qint32 CONSTANTLY_NUM = 5;

// A button of the always-on bar that stands for one of another bar.
struct TUnlockCommand {
    // The bars are numbered from 1, so the default position 0 names none of them. A type of 0 is a
    // real button in several bars and can't serve as a sign that the command is empty.
    quint32 Position = 0, Type = 0; // there
    // The index in CONSTANTLY_TYPE, and so also in the class names of the always-on bar.
    qint32 Slot = 0;                // here
    // Compares all three members, the slot included. A command built from position and type alone
    // has slot 0: {1, 6} equals Strengthen_UnlockCommand, but {2, 1} differs from
    // Arena_UnlockCommand, whose slot is 1. To find a command by the button it stands for, compare
    // Position and Type separately.
    bool operator==(const TUnlockCommand&) const = default;
};
// The values are given in the order of the members: the other bar, the type there, the slot here.
// This one is {1, 6, 0}, and swapping two of the numbers would still compile.
inline constexpr TUnlockCommand Strengthen_UnlockCommand{POSITION_Function, TYPE_Function_Strengthen, 0};
inline constexpr TUnlockCommand Arena_UnlockCommand{POSITION_Activity, TYPE_Activity_Arena, 1};
// Stands for the button KillHeros of the activity bar, {2, 2, 2}, although the always-on button
// goes by another name. It is not among the entries of UnlockCommand.
inline constexpr TUnlockCommand BigDipper_UnlockCommand{POSITION_Activity, TYPE_Activity_KillHeros, 2};
// Works out as {2, 11, 3}. The always-on button it belongs to is TYPE_Constantly_Slave, so the
// names differ while the slot agrees.
inline constexpr TUnlockCommand Mentorship_UnlockCommand{POSITION_Activity, TYPE_Activity_Slave, 3};
inline constexpr TUnlockCommand TongLing_UnlockCommand{POSITION_Function, TYPE_Function_TongLing, 4};
// The index in this list is not the slot in the bar: index 2 holds Mentorship_UnlockCommand with
// slot 3, and index 3 holds TongLing_UnlockCommand with slot 4. Code that walks the list has to
// read Slot from the entry.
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
// One entry for each of the 60 slots of ACTIVITYS_TYPE, the filler included, since dropping an
// entry would shift all later looks. The names can't be composed from those of the constants: some
// lack the "Btn_" part, as Shortcuts_Activity_Wing, and some are written differently, as Kingwar
// and Wuxing.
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
// Follows ACTIVELIST_TYPE and not ACTIVELIST_MAPPING: index 0 is the look of type 0,
// RechageCashBack, whichever button stands first on the screen.
inline constexpr FixedList RESOURCE_ClassName_ActiveList_Btns{
    u"Shortcuts_ActiveList_Btn_RechageCashBack", u"Shortcuts_ActiveList_Btn_FirstRecharge",
    u"Shortcuts_ActiveList_Btn_Recharge", u"Shortcuts_ActiveList_Btn_Wonderful",
    u"Shortcuts_ActiveList_Btn_ReceivePacks"};
// The names say ActiveList as those of the first row do, without "Secondary", so only the list
// tells which row a look belongs to.
inline constexpr FixedList RESOURCE_ClassName_ActiveListSecondary_Btns{
    u"Shortcuts_ActiveList_Btn_FirstDayGiftBag", u"Shortcuts_ActiveList_Btn_OnLineGiftBag",
    u"Shortcuts_ActiveList_Btn_GoldGiftBag",     u"Shortcuts_ActiveList_Btn_7DayGiftBag",
    u"Shortcuts_ActiveList_Btn_HFReward",        u"Shortcuts_ActiveList_Btn_LevelGift",
    u"Shortcuts_ActiveList_Btn_CollectGame"};
// Eleven looks in the order of AVATARICONS_TYPE. Their names say Avatar, like the panel, though
// the icons have the position 100.
inline constexpr FixedList RESOURCE_ClassName_AvatarIcons{
    u"Shortcuts_Avatar_Btn_Welfare",      u"Shortcuts_Avatar_Btn_ObligatoryCourses",
    u"Shortcuts_Avatar_Btn_OstrelMeimei", u"Shortcuts_Avatar_Btn_QuandrisSevrin",
    u"Shortcuts_Avatar_Btn_OnLineGift",   u"Shortcuts_Avatar_Btn_Marlo",
    u"Shortcuts_Avatar_Btn_Kiroba",       u"Shortcuts_Avatar_Btn_AccountLock",
    u"Shortcuts_Avatar_Btn_Rank",         u"Shortcuts_Avatar_Btn_VipWelfare",
    u"Shortcuts_Avatar_Btn_Micrologin"};
// Four of the five looks are those of the buttons in the other bars: slot 0 repeats entry 6 of the
// function bar's names and slot 3 entry 11 of the activity bar's. BigDipper alone has a look of
// its own. A renamed look therefore has to be changed here as well.
inline constexpr FixedList RESOURCE_ClassName_Constantly_Btns{
    u"Shortcuts_Function_Btn_Strengthen", u"Shortcuts_Activity_Btn_Arena", u"Shortcuts_Constantly_Btn_BigDipper",
    u"Shortcuts_Activity_Btn_Slave", u"Shortcuts_Function_Btn_TongLing"};
} // namespace CONST_SHORTCUTS
