/*
 * Gives compile-time names to the numeric ids under which settings are looked up, so code can ask
 * for a setting by name while the tuned value stays in the table. Apart from the unlock list with
 * its count and one plain level, a constant here is an id and not the setting itself. The leading
 * digits group ids by feature and the trailing digits number them inside the group, but a group
 * can be split between sections, and its numbers may skip or run out of order. An id has to match
 * its row exactly, so renumbering one here needs the same change in the data.
 */
#pragma once

#include "Resources/FixedList.h"

// Keys of the ConfigValue table: the numbers by which the game is tuned.
namespace CONST_CONFIGVALUE {
// General
inline constexpr quint32 MAP_DEFAULT_MAX = 60100009;
// The constant is the lookup id 60100011 and not a level, so comparing a player's level with it
// directly would compare that level with about sixty million. The row has to be read first. The
// same holds for the other names below that speak of a level, a cost or a time.
inline constexpr quint32 VERSION_PALYER_LEVEL = 60100011;
// This id sits in the 60100 group, while the ids of the tavern section use 60104. Reading the
// tavern section alone therefore does not show every tavern setting.
inline constexpr quint32 TAVERN_OPEN_LEVEL = 60100032;
inline constexpr quint32 CHOOSE_FAMILY_AWARD = 60100038;
inline constexpr quint32 GUIDE_STATISTICS = 60100040;
inline constexpr quint32 PROTAGONIST_LevelupTip = 60100047;

// Stage ladder (single and block stages)
inline constexpr quint32 BLOCK_COOLTIME = 60101001;
// The eighteen ids of this section run from 60101001 to 60101018 without a gap, and both kinds of
// stage share that run: 60101002 has a block name, 60101003 a single one, and 60101014 a block
// name again. A range test on the number therefore cannot tell the two kinds apart.
inline constexpr quint32 BLOCK_POST_FIRST = 60101002;
inline constexpr quint32 SINGLE_ON_HOOK_INTERVAL = 60101003;
inline constexpr quint32 SINGLE_POST_PRECIOUS = 60101004;
inline constexpr quint32 SINGLE_COOLTIME = 60101005;
inline constexpr quint32 SINGLE_POST_FIRST = 60101006;
inline constexpr quint32 SINGLE_RESET_ITEM = 60101007;
inline constexpr quint32 SINGLE_CHEST_AMOUNT = 60101008;
inline constexpr quint32 SINGLE_REWARD_LOG_SIZE = 60101009;
inline constexpr quint32 SINGLE_POST_GETPRIZE = 60101010;
inline constexpr quint32 STATUS_SINGLE_SIZE = 60101011;
inline constexpr quint32 SINGLE_RESET_GOLD = 60101012;
inline constexpr quint32 SINGLE_RESET_Free = 60101013;
inline constexpr quint32 BLOCK_AUTO_TIME = 60101014;
inline constexpr quint32 SINGLE_AUTO_TIME = 60101015;
inline constexpr quint32 AUTO_TIME_GOLD = 60101016;
// In spite of its ending, this is a key like its neighbours. 60101017 must not be passed on as a
// quest id; it only names the row to read.
inline constexpr quint32 CONST_SHOWMAINCITY_QUEST_ID = 60101017;
inline constexpr quint32 SINGLE_CHEST_GOLD = 60101018;

// Hero trial and talismans
inline constexpr quint32 KILL_FIRST_POST = 60107001;
inline constexpr quint32 KILL_BEST_POST = 60107002;
inline constexpr quint32 KILL_REWARD_POST = 60107003;
inline constexpr quint32 KILL_HERO_COOLTIEM = 60107004;
inline constexpr quint32 KILL_RESET_TYPE = 60107005;
inline constexpr quint32 KILL_HERO_TRANSFORM_TYPE = 60107006;
inline constexpr quint32 KILL_HERO_UPGRADE_TYPE = 60107007;
inline constexpr quint32 KILL_UPGRADE_ITEM = 60107008;
inline constexpr quint32 KILL_TRANSFORM_ITEM = 60107009;
inline constexpr quint32 KILL_HERO_OPEN = 60107010;
inline constexpr quint32 KILL_TREASURE_UpgradeType = 60107011;
inline constexpr quint32 KILL_RAIDERS_FIRST_ID = 60107012;
inline constexpr quint32 KILL_RESET_GOLD = 60107013;
inline constexpr quint32 KILL_RESET_ACTION = 60107014;
// The numbering jumps from 60107014 to 60107016 here, so adding one to KILL_RESET_ACTION does not
// give this id. The talisman names share the 60107 group with the hero trial, so a new id for
// either feature must avoid the numbers of both.
inline constexpr quint32 TALISMAN_ResolveLevel = 60107016;
inline constexpr quint32 TALISMAN_CombinTalismanPaperCount = 60107017;

// Orders
inline constexpr quint32 ORDER_DRAW_VALUE = 60102001;
inline constexpr quint32 ORDER_INIT_VALUE = 60102002;
inline constexpr quint32 ORDER_RECOVER_VALUE = 60102003;
inline constexpr quint32 ORDER_RECOVER_LIMIT = 60102004;
inline constexpr quint32 ORDER_PER_BUY_VALUE = 60102005;
inline constexpr quint32 ORDER_BUY_TYPES = 60102006;
inline constexpr quint32 ORDER_BUY_GOLD = 60102007;
// The run 60102001 to 60102007 ends above and this id follows at 60102011. A loop that counts up
// from ORDER_DRAW_VALUE would ask for three ids that have no name here before it reached this one.
inline constexpr quint32 ORDER_BUY_MaxValue = 60102011;

// Seven stars
inline constexpr quint32 SERVENSTAR_OPEN_LEVEL = 60103001;
inline constexpr quint32 SERVENSTAR_FREE_COUNT = 60103002;
inline constexpr quint32 SERVENSTAR_SHAKE_COST = 60103003;
inline constexpr quint32 SERVENSTAR_SHAKE_COSTTYPE = 60103004;
// A cost and its type are two separate ids, with the type one higher: 60103003 and 60103004 for a
// shake, 60103005 and 60103006 for a batch. Code that changes from the one to the other has to
// change both ids, or it would combine the amount of one with the type of the other.
inline constexpr quint32 SERVENSTAR_BATCH_COST = 60103005;
inline constexpr quint32 SERVENSTAR_BATCH_COSTTYPE = 60103006;
inline constexpr quint32 SERVENSTAR_BATCH_SHAKECOUNT = 60103007;
// The constant is a single id even though its name speaks of an array. It cannot be indexed, and
// adding 1 to it gives SERVENSTAR_TWICE_RATE, not a second rate of the same row.
inline constexpr quint32 SERVENSTAR_RATE_ARRAY = 60103008;
inline constexpr quint32 SERVENSTAR_TWICE_RATE = 60103009;
inline constexpr quint32 SERVENSTAR_THIRD_RATE = 60103010;
inline constexpr quint32 SERVENSTAR_50TIMES_VIP = 60103011;
inline constexpr quint32 SERVENSTAR_MAX_STARMAP_NUM = 60103012;

// Backpack and bag
inline constexpr quint32 BACKPACK_ITEMEXPEND_NEED = 60108001;
inline constexpr quint32 BACKPACK_EXPEND_ITEM = 60108002;
inline constexpr quint32 BACKPACK_EXPEND_NUM = 60108003;
inline constexpr quint32 BACKPACK_Item_Gold = 60108004;
// The prefix changes from BACKPACK to Bag here, but the run goes on: 60108004 is the last id of
// the one and 60108005 the first of the other. A text search for either prefix finds just a part
// of the 60108 group.
inline constexpr quint32 Bag_Get_OnlineTime = 60108005;
inline constexpr quint32 Bag_Get_LevelUp = 60108006;
inline constexpr quint32 Bag_TiLi_Card = 60108007;

// Friends
inline constexpr quint32 FRIEND_NUM_LIMIT = 60111001;
inline constexpr quint32 FRIEND_BLACK_LIMIT = 60111002;
inline constexpr quint32 FRIEND_RECOMMEND_REFRESH = 60111003;
inline constexpr quint32 FRIEND_CHALLENGECD = 60111004;

// Sign-in and accessories
inline constexpr quint32 SIGN_Sign_mark = 60112001;
inline constexpr quint32 SIGN_Sign_coupon = 60112002;
inline constexpr quint32 SIGN_Sign_gold = 60112003;
// The ids jump from 60112003 to 60112009 because the five between them, 60112004 to 60112008, are
// used by the smithy section further down. A new sign-in id placed in that gap would read a smithy
// setting, and the compiler would accept it, since equal values under different names are legal.
inline constexpr quint32 SIGN_Sign_Limit = 60112009;
inline constexpr quint32 Accessories_Currency = 60112012;
inline constexpr quint32 Accessories_Base = 60112013;

// Defeat tips
inline constexpr quint32 SYSTEM_DEFFEAT_PVE = 60113004;
// The number just before this pair, 60113003, belongs to Plot_SkipTalkLevelLimit in the story
// section, so the 60113 group is not reserved for defeat tips.
inline constexpr quint32 SYSTEM_DEFFEAT_PVP = 60113005;

// Daily tasks and quests
inline constexpr quint32 Dailytask_TargetAndPoint = 60160002;
inline constexpr quint32 Dailytask_Fresh = 60160003;
inline constexpr quint32 Quest_Task = 60160005;

// Ramen shop
inline constexpr quint32 Ramen_NoVipCount = 60180001;
inline constexpr quint32 Ramen_BatchCount = 60180002;
inline constexpr quint32 Ramen_TrainsCount = 60180003;
inline constexpr quint32 Ramen_Trains_CD = 60180004;

// Feature unlocks
inline constexpr quint32 UNLOCK_TacticalDeployment = 60130001;
// The unlock ids run from 60130001 to 60130073 with 60130006 and 60130059 left out, which gives 73
// - 2 = 71 names. A new feature needs two edits, its own constant in this block and an entry in
// UNLOCKS below. The list is written by hand, so a constant without an entry still compiles but
// stays out of the list and its count.
inline constexpr quint32 UNLOCK_GeneralStar = 60130002;
inline constexpr quint32 UNLOCK_Smithy = 60130003;
inline constexpr quint32 UNLOCK_Talisman = 60130004;
inline constexpr quint32 UNLOCK_Pet = 60130005;
inline constexpr quint32 UNLOCK_Heros = 60130007;
inline constexpr quint32 UNLOCK_Backpack = 60130008;
inline constexpr quint32 UNLOCK_Mail = 60130009;
inline constexpr quint32 UNLOCK_SubmitBug = 60130010;
inline constexpr quint32 UNLOCK_Arena = 60130011;
inline constexpr quint32 UNLOCK_KillHeros = 60130012;
inline constexpr quint32 UNLOCK_Sign = 60130013;
inline constexpr quint32 UNLOCK_CopyHero = 60130014;
inline constexpr quint32 UNLOCK_TreasureMap = 60130015;
inline constexpr quint32 UNLOCK_DizozHero = 60130016;
inline constexpr quint32 UNLOCK_Mall = 60130017;
inline constexpr quint32 UNLOCK_DailyTask = 60130018;
inline constexpr quint32 UNLOCK_Ramen = 60130019;
inline constexpr quint32 UNLOCK_Return = 60130020;
inline constexpr quint32 UNLOCK_OrganiZation = 60130021;
inline constexpr quint32 UNLOCK_DailyActivity = 60130022;
inline constexpr quint32 UNLOCK_KestorRoad = 60130023;
inline constexpr quint32 UNLOCK_CDK = 60130024;
inline constexpr quint32 UNLOCK_Slave = 60130025;
inline constexpr quint32 UNLOCK_SevenKing = 60130026;
inline constexpr quint32 UNLOCK_NijiaStar = 60130027;
inline constexpr quint32 UNLOCK_CrossServerWar = 60130028;
inline constexpr quint32 UNLOCK_Magic = 60130029;
inline constexpr quint32 UNLOCK_Moutain = 60130030;
inline constexpr quint32 UNLOCK_Tower = 60130031;
inline constexpr quint32 UNLOCK_DailyWelfare = 60130032;
inline constexpr quint32 UNLOCK_Palace = 60130033;
inline constexpr quint32 UNLOCK_InheritPractice = 60130034;
inline constexpr quint32 UNLOCK_TongLing = 60130035;
inline constexpr quint32 UNLOCK_TopOrganization = 60130036;
inline constexpr quint32 UNLOCK_GroupBattle = 60130037;
inline constexpr quint32 UNLOCK_Laboratory = 60130038;
inline constexpr quint32 UNLOCK_SixFairy = 60130039;
inline constexpr quint32 UNLOCK_RebirthRealm = 60130040;
inline constexpr quint32 UNLOCK_NijiaMystic = 60130041;
inline constexpr quint32 UNLOCK_TomTeam = 60130042;
inline constexpr quint32 UNLOCK_KestorHelper = 60130043;
inline constexpr quint32 UNLOCK_Choose = 60130044;
inline constexpr quint32 UNLOCK_NinjaRelation = 60130045;
inline constexpr quint32 UNLOCK_NinjaHostel = 60130046;
inline constexpr quint32 UNLOCK_BloodFete = 60130047;
inline constexpr quint32 UNLOCK_EpicEquip = 60130048;
inline constexpr quint32 UNLOCK_Taboo = 60130049;
inline constexpr quint32 UNLOCK_Awaken = 60130050;
inline constexpr quint32 UNLOCK_TransmigrationAccessory = 60130051;
inline constexpr quint32 UNLOCK_Jorvane = 60130052;
inline constexpr quint32 UNLOCK_TheWorldTree = 60130053;
inline constexpr quint32 UNLOCK_Undertown = 60130054;
inline constexpr quint32 UNLOCK_LostShenQi = 60130055;
inline constexpr quint32 UNLOCK_Wing = 60130056;
inline constexpr quint32 UNLOCK_Challenge = 60130057;
inline constexpr quint32 UNLOCK_Illustrated = 60130058;
// The number 60130059 has no name, so this id follows 60130058 directly in the block and in the
// list. From here on the last two digits are three ahead of the zero-based list position: 60
// stands at position 57.
inline constexpr quint32 UNLOCK_ALINE = 60130060;
inline constexpr quint32 UNLOCK_Kingwar = 60130061;
inline constexpr quint32 UNLOCK_Medal = 60130062;
inline constexpr quint32 UNLOCK_InviteCode = 60130063;
inline constexpr quint32 UNLOCK_WuXing = 60130064;
inline constexpr quint32 UNLOCK_GlobalBattle = 60130065;
inline constexpr quint32 UNLOCK_Emblem = 60130066;
inline constexpr quint32 UNLOCK_WorldMatch = 60130067;
inline constexpr quint32 UNLOCK_SummonBattle = 60130068;
inline constexpr quint32 UNLOCK_NinjaTalent = 60130069;
inline constexpr quint32 UNLOCK_ChallengCamp = 60130070;
inline constexpr quint32 UNLOCK_GlobalBoss = 60130071;
inline constexpr quint32 UNLOCK_Recruit = 60130072;
inline constexpr quint32 UNLOCK_CrossSlave = 60130073;
// Gathers the unlock ids in the ascending order of the block above. The position is not the id
// minus a fixed base, because two numbers are skipped: 60130005 is at position 4, 60130007 at
// position 5, 60130060 at position 57 and 60130073 at position 70. To get from an id to a
// position, search the list and do not subtract. Inserting an entry in the middle shifts the
// positions after it, which matters to data stored by position.
inline constexpr FixedList UNLOCKS{UNLOCK_TacticalDeployment,
                                   UNLOCK_GeneralStar,
                                   UNLOCK_Smithy,
                                   UNLOCK_Talisman,
                                   UNLOCK_Pet,
                                   UNLOCK_Heros,
                                   UNLOCK_Backpack,
                                   UNLOCK_Mail,
                                   UNLOCK_SubmitBug,
                                   UNLOCK_Arena,
                                   UNLOCK_KillHeros,
                                   UNLOCK_Sign,
                                   UNLOCK_CopyHero,
                                   UNLOCK_TreasureMap,
                                   UNLOCK_DizozHero,
                                   UNLOCK_Mall,
                                   UNLOCK_DailyTask,
                                   UNLOCK_Ramen,
                                   UNLOCK_Return,
                                   UNLOCK_OrganiZation,
                                   UNLOCK_DailyActivity,
                                   UNLOCK_KestorRoad,
                                   UNLOCK_CDK,
                                   UNLOCK_Slave,
                                   UNLOCK_SevenKing,
                                   UNLOCK_NijiaStar,
                                   UNLOCK_CrossServerWar,
                                   UNLOCK_Magic,
                                   UNLOCK_Moutain,
                                   UNLOCK_Tower,
                                   UNLOCK_DailyWelfare,
                                   UNLOCK_Palace,
                                   UNLOCK_InheritPractice,
                                   UNLOCK_TongLing,
                                   UNLOCK_TopOrganization,
                                   UNLOCK_GroupBattle,
                                   UNLOCK_Laboratory,
                                   UNLOCK_SixFairy,
                                   UNLOCK_RebirthRealm,
                                   UNLOCK_NijiaMystic,
                                   UNLOCK_TomTeam,
                                   UNLOCK_KestorHelper,
                                   UNLOCK_Choose,
                                   UNLOCK_NinjaRelation,
                                   UNLOCK_NinjaHostel,
                                   UNLOCK_BloodFete,
                                   UNLOCK_EpicEquip,
                                   UNLOCK_Taboo,
                                   UNLOCK_Awaken,
                                   UNLOCK_TransmigrationAccessory,
                                   UNLOCK_Jorvane,
                                   UNLOCK_TheWorldTree,
                                   UNLOCK_Undertown,
                                   UNLOCK_LostShenQi,
                                   UNLOCK_Wing,
                                   UNLOCK_Challenge,
                                   UNLOCK_Illustrated,
                                   UNLOCK_ALINE,
                                   UNLOCK_Kingwar,
                                   UNLOCK_Medal,
                                   UNLOCK_InviteCode,
                                   UNLOCK_WuXing,
                                   UNLOCK_GlobalBattle,
                                   UNLOCK_Emblem,
                                   UNLOCK_WorldMatch,
                                   UNLOCK_SummonBattle,
                                   UNLOCK_NinjaTalent,
                                   UNLOCK_ChallengCamp,
                                   UNLOCK_GlobalBoss,
                                   UNLOCK_Recruit,
                                   UNLOCK_CrossSlave};
// Taken from the list at compile time, so it follows when an entry is added or removed; at present
// it is 71. It must stay below UNLOCKS, because it reads it. Storage sized by it has slots 0 to 70
// and has to be indexed by list position: an id such as 60130001 used as an index would lie far
// outside.
inline constexpr quint32 CAPACITY_UNLOCKS = UNLOCKS.Count();

// Tavern
inline constexpr quint32 TAVERN_Recruit_Post = 60104001;
inline constexpr quint32 TAVERN_Match_Times = 60104002;
// This count has its own row, 60104003, two above TAVERN_Recruit_Post, with TAVERN_Match_Times
// between them. The recruit and match ids alternate, so neither kind forms a run of its own.
inline constexpr quint32 TAVERN_Recruit_PostCount = 60104003;
inline constexpr quint32 TAVERN_Match_Cheat = 60104004;
inline constexpr quint32 TAVERN_Return_Percent = 60104005;
inline constexpr quint32 TAVERN_Hero_Source = 60104006;
inline constexpr quint32 TAVERN_Hero_SoulExchange = 60104007;

// Smithy
inline constexpr quint32 Smithy_DigHole_OpenLevel = 60112004;
inline constexpr quint32 Smithy_DigHole_StoneType = 60112005;
// Two smithy functions repeat the same pair, open level and then stone type: 60112004 and 60112005
// for DigHole, 60112006 and 60112007 for Enchant. The coefficient at 60112008 exists for Enchant
// alone, so the pattern must not be carried on past the pair.
inline constexpr quint32 Smithy_Enchant_OpenLevel = 60112006;
inline constexpr quint32 Smithy_Enchant_StoneType = 60112007;
inline constexpr quint32 Smithy_Enchant_Coefficient = 60112008;

// Mail
inline constexpr quint32 MAIL_SEND_LIMIT_LEVEL = 60120006;

// Story scenes
inline constexpr quint32 Plot_SkipTalkLevelLimit = 60113003;

// Treasure map
inline constexpr quint32 TreasureMap_Mast_FreeQuency = 60150014;
// The two Mast ids open the section although they have its highest numbers, and they stand in
// falling order, 60150014 before 60150013. Each is 12 above the plain id with the same ending:
// TreasureMap_Plunder is 60150001 and this one 60150013. Taking the first line of the section as
// the start of the range would be wrong.
inline constexpr quint32 TreasureMap_Mast_Plunder = 60150013;
inline constexpr quint32 TreasureMap_Plunder = 60150001;
inline constexpr quint32 TreasureMap_FreeQuency = 60150002;
inline constexpr quint32 TreasureMap_PlayerNumber = 60150003;
inline constexpr quint32 TreasureMap_ColdTime = 60150004;
inline constexpr quint32 TreasureMap_CD_Gold = 60150005;
inline constexpr quint32 TreasureMap_RefreshCost = 60150006;
inline constexpr quint32 TreasureMap_Proof_OldToNew = 60150007;
inline constexpr quint32 TreasureMap_Proof_NewToNew = 60150008;
// The Proof ids are not one run. OldToNew and NewToNew are 60150007 and 60150008, while this one
// and the next are 60150011 and 60150012, so a loop over the four has to name them.
inline constexpr quint32 TreasureMap_Proof_Order = 60150011;
inline constexpr quint32 TreasureMap_Proof_String = 60150012;

// Copy hero
inline constexpr quint32 CopyHero_ChangeHeroBuyGold = 60170001;
inline constexpr quint32 CopyHero_ChangeHero_FreeCount = 60170002;

// Arena
inline constexpr quint32 ARENA_BIG_FISH_NUM = 60140001;
// The arena ids fill 60140001 to 60140011 without a gap, so the next number for this feature is
// 60140012, provided the table does not already use it.
inline constexpr quint32 ARENA_CAN_FIGHT_USER_NUM = 60140002;
inline constexpr quint32 ARENA_EVERYDAY_DEFAULT_FIGHT_NUM = 60140003;
inline constexpr quint32 ARENA_EVERYDAY_EXPEND_FIGHT_NUM = 60140004;
inline constexpr quint32 ARENA_FIGHT_INTERVAL_TIME = 60140005;
inline constexpr quint32 ARENA_FIGHT_CD_CLEAR_COST = 60140006;
inline constexpr quint32 ARENA_NEW_FIGHT_INFO_NUM = 60140007;
inline constexpr quint32 ARENA_MAX_RANK_NUM = 60140008;
inline constexpr quint32 ARENA_MAX_EXPEND_FIGHT_NUM = 60140009;
inline constexpr quint32 ARENA_RANK_REWARD_BOX_GET_HOUR = 60140010;
inline constexpr quint32 ARENA_RANK_REWARD_BOX_GET_SECOND = 60140011;

// Pets
inline constexpr quint32 PET_QUICK_ITEM = 60109005;
// The 60109 group is split over the header: 60109005 and 60109015 are here, while
// BasePetOpenZhuan, 60109008, has a section of its own near the end. Look at both places before
// giving out a new number.
inline constexpr quint32 PET_ONEKEY_COUNT = 60109015;

// Organization
inline constexpr quint32 ORGANIZATION_TECHNOLOGY = 60200009;

// Fight pet
inline constexpr quint32 FIGHTPET_MORALENUMBER = 60210009;
inline constexpr quint32 FIGHTPET_MORALEUP_POINT = 60210010;
// The order here does not follow the numbers: the ids go 60210009, 60210010, 60210016, then back
// to 60210008 and 60210007, and on to 60210017. The first and last lines are therefore not the
// bounds of the group.
inline constexpr quint32 FIGHTPET_MORALEUP_PROPERTY = 60210016;
inline constexpr quint32 FIGHTPET_CLEARGOLD = 60210008;
inline constexpr quint32 FIGHTPET_DIECD = 60210007;
// This value has a second name, KillAnimalMapId, in the animal boss part, just as FIGHTPET_DIECD
// shares 60210007 with ManDieCd. A new value in either row reaches code that uses the other name
// as well. Renumbering only one of the two names would separate them and make them read different
// rows.
inline constexpr quint32 FIGHTPET_MAPID = 60210017;
inline constexpr quint32 FIGHTPET_REVIVECOST = 60210018;
inline constexpr quint32 FIGHTPET_AutoJoinCost = 60210019;

// City defence
inline constexpr quint32 CityDefend_Defend_Preparetime = 60230001;
inline constexpr quint32 CityDefend_Defend_Begintime = 60230002;
inline constexpr quint32 CityDefend_Defend_Overtime = 60230003;
inline constexpr quint32 CityDefend_Defend_Countdown = 60230004;
inline constexpr quint32 CityDefend_Defend_Cleargold = 60230006;
inline constexpr quint32 CityDefend_Defend_Deathtime = 60230010;
inline constexpr quint32 CityDefend_Defend_Defenderbuff = 60230014;
inline constexpr quint32 CityDefend_Defend_Allman = 60230015;
inline constexpr quint32 CityDefend_Defend_OutMonsterId = 60230016;
// The In and Out names alternate, with In one higher than Out: 60230016 and 60230017 for the
// monsters, 60230018 and 60230019 for the cities. Swapping two adjacent ids would still compile
// and still find a row, but that of the other side.
inline constexpr quint32 CityDefend_Defend_InMonsterId = 60230017;
inline constexpr quint32 CityDefend_Defend_Outcityid = 60230018;
inline constexpr quint32 CityDefend_Defend_Incityid = 60230019;

// Traitor attack
inline constexpr quint32 TraitorAttack_Deathtime = 60240007;
// The traitor and fight-pet groups look alike but cannot be converted by changing the prefix. The
// endings 007 and 008 do match, death delay and clear cost in both, yet 60240010 is the map id
// here while 60210010 is FIGHTPET_MORALEUP_POINT, and the fight-pet map id ends in 017.
inline constexpr quint32 TraitorAttack_Cleargold = 60240008;
inline constexpr quint32 TraitorAttack_Mapid = 60240010;
inline constexpr quint32 TraitorAttack_Attackbuff = 60240011;
inline constexpr quint32 TraitorAttack_Attackneed = 60240012;
inline constexpr quint32 TraitorAttack_Appearcd = 60240014;
inline constexpr quint32 TraitorAttack_Revivecost = 60240016;
inline constexpr quint32 TraitorAttack_AutoJoinCost = 60240017;

// Slave
inline constexpr quint32 Slave_RedeemCost = 60250001;
inline constexpr quint32 Slave_RedeemGet = 60250002;
inline constexpr quint32 Slave_ArrestCount = 60250003;
inline constexpr quint32 Slave_ResistCount = 60250004;
inline constexpr quint32 Slave_SOSCount = 60250005;
inline constexpr quint32 Slave_RescueCount = 60250006;
inline constexpr quint32 Slave_LevelLimited = 60250007;
// The number 60250008 is skipped between this id and the one above. Two further slave ids, for
// arrest and ransom costs, are in the 99500 group at the end of the header, so the 60250 prefix
// does not cover the whole feature.
inline constexpr quint32 Slave_InteractionCount = 60250009;
inline constexpr quint32 Slave_ProtectTime = 60250010;
inline constexpr quint32 Slave_GetExpCDTime = 60250011;
inline constexpr quint32 Slave_InteractionCDTime = 60250012;
inline constexpr quint32 Slave_OpenLevel = 60250013;

// Seven heroes
inline constexpr quint32 SERVEN_HERO_BATCH_WORSHIP_COUTN = 60260015;
inline constexpr quint32 SERVEN_HERO_EXCHANGE_RULE = 60260020;

// Cross-server PvP
inline constexpr quint32 GSPVP_DailyCloseBattleTime = 60270005;
inline constexpr quint32 GSPVP_DailyAvailBuyFightCount = 60270010;
inline constexpr quint32 GSPVP_DailyChallengeNum_Price = 60270011;
inline constexpr quint32 GSPVP_DailyHighEnemyGroup_Buy = 60270014;
inline constexpr quint32 GSPVP_DailySingUp = 60270019;

// Mew
inline constexpr quint32 Mew_Silver_number = 60280001;
inline constexpr quint32 Mew_Need_Gold = 60280005;
inline constexpr quint32 Mew_OpenLv = 60280006;
inline constexpr quint32 Mew_High_Gold = 60280007;
inline constexpr quint32 Mew_Cao_Gold = 60280011;

// Tower
inline constexpr quint32 Tower_Life_Need_Gold = 60290003;
inline constexpr quint32 Tower_Life_Buy_Gold = 60290004;
inline constexpr quint32 Tower_Fight_Time = 60290008;

// Daily welfare
inline constexpr quint32 Welfare_Daily_Active = 60300001;
inline constexpr quint32 Welfare_Free_Exp_Fst = 60300002;
// Names ending in Fst and Sec form pairs with adjacent ids, Sec being one higher: 60300002 and
// 60300003 here, and likewise from 60300005, 60300007, 60300012, 60300014 and 60300016. The ids
// between those pairs belong to single settings, so stepping by two through the group does not
// stay on Fst.
inline constexpr quint32 Welfare_Free_Exp_Sec = 60300003;
inline constexpr quint32 Welfare_OpenLevel = 60300004;
inline constexpr quint32 Welfare_Gold_Exp_Fst = 60300005;
inline constexpr quint32 Welfare_Gold_Exp_Sec = 60300006;
inline constexpr quint32 Welfare_Gold_Cost_Fst = 60300007;
inline constexpr quint32 Welfare_Gold_Cost_Sec = 60300008;
inline constexpr quint32 Welfare_Level_Coefficient = 60300009;
inline constexpr quint32 Welfare_Level_Coefficient_Max = 60300010;
inline constexpr quint32 Welfare_Level_Interval = 60300011;
inline constexpr quint32 Welfare_Fst_Vip = 60300012;
inline constexpr quint32 Welfare_Sec_Vip = 60300013;
inline constexpr quint32 Welfare_Gold_Silver_Fst = 60300014;
inline constexpr quint32 Welfare_Gold_Silver_Sec = 60300015;
inline constexpr quint32 Welfare_Vip_Silver_Fst = 60300016;
inline constexpr quint32 Welfare_Vip_Silver_Sec = 60300017;
// The unbroken run of this group ends at 60300017. The three GetBack ids are 60300019, 60300021
// and 60300022, so they cannot be reached by counting on from the Vip ids.
inline constexpr quint32 Welfare_GetBack_Price = 60300019;
inline constexpr quint32 Welfare_GetBack_Sort = 60300021;
inline constexpr quint32 Welfare_GetBack = 60300022;

// Ninja practice
inline constexpr quint32 NinjaUpgrade_OpenLv = 60320001;
// The settings for ninja practice are spread over two groups, 60320001 to 60320005 here and
// NinjaUpgrade_ExpInherit at 60105007 below. A check that accepts only the 60320 prefix would
// leave that one out.
inline constexpr quint32 NinjaUpgrade_ExchangePercent = 60320002;
inline constexpr quint32 NinjaUpgrade_MaxLevel = 60320003;
inline constexpr quint32 NinjaUpgrade_MaxLevelOne = 60320004;
inline constexpr quint32 NinjaUpgrade_MaxLevelTwo = 60320005;

// Ninja practice and guide hero
inline constexpr quint32 NinjaUpgrade_ExpInherit = 60105007;
inline constexpr quint32 GuideHero_Level_limit = 60105008;

// Dragon
inline constexpr quint32 Dragon_End_Time = 60310004;
inline constexpr quint32 Dragon_Buy_Fight_Count = 60310007;
// Count and cost are two rows, 60310007 and 60310008, and so are the interval and the cost of
// clearing it, 60310009 and 60310010. In both cases the cost follows the setting it belongs to.
inline constexpr quint32 Dragon_Buy_Fight_Cost = 60310008;
inline constexpr quint32 Dragon_Fight_Interval_time = 60310009;
inline constexpr quint32 Dragon_Fight_CDclear_Cost = 60310010;
inline constexpr quint32 Dragon_Watch_Player_CD = 60310015;

// Guild war
inline constexpr quint32 GVG_Fst_Signup_Start_Time = 60340001;
inline constexpr quint32 GVG_Fst_Enter_Time = 60340004;
inline constexpr quint32 GVG_Fst_Ending_Report_Send_Time = 60340005;
inline constexpr quint32 GVG_Fst_Ending_Report_Clear_Time = 60340007;
inline constexpr quint32 GVG_Fst_Signup_TeamLv_Min = 60340011;
inline constexpr quint32 GVG_Fst_Signup_PlayerLv_Min = 60340012;
inline constexpr quint32 GVG_Fst_Signup_PlayerNumber_Min = 60340013;
inline constexpr quint32 GVG_Fst_Signup_PlayerNumber_Max = 60340014;
inline constexpr quint32 GVG_Fst_Report_Start_Time = 60340016;
// The hundreds digit separates the rounds: Fst ids stay below 60340100, 2nd ids begin with 603402
// and the 3nd id is 60340301. The last two digits do not correspond between rounds. Enter_Time is
// 60340004 for Fst but 60340203 for 2nd, and Report_Start_Time is 60340016 against 60340211, so
// adding 200 to a Fst id gives the wrong row.
inline constexpr quint32 GVG_2nd_Enter_Time = 60340203;
inline constexpr quint32 GVG_2nd_Report_Start_Time = 60340211;
inline constexpr quint32 GVG_2nd_Report_End_Time = 60340219;
inline constexpr quint32 GVG_3nd_Time_node = 60340301;

// Summoning (TongLing)
inline constexpr quint32 TongLing_Open = 60330001;
inline constexpr quint32 TongLing_zhen = 60330002;
inline constexpr quint32 TongLing_Attr = 60330003;
inline constexpr quint32 TongLing_Buy = 60330004;
inline constexpr quint32 TongLing_Time = 60330005;
inline constexpr quint32 TongLing_PropId = 60330006;
inline constexpr quint32 TongLing_PeiYangOpen = 60330007;
inline constexpr quint32 TongLing_LucklCount = 60330008;
inline constexpr quint32 TongLing_MastCount = 60330009;
inline constexpr quint32 TongLing_jilv = 60330010;
// These four TuFei ids have the highest numbers of the group but stand in its middle, and they are
// not ascending: 60330038, 60330037, 60330040, 60330039. Note that arr1 is 60330040 and arr2 is
// 60330039, so adding 1 to arr1 does not lead to arr2.
inline constexpr quint32 TongLing_TuFeiId = 60330038;
inline constexpr quint32 TongLing_TuFeiBaseExp = 60330037;
inline constexpr quint32 TongLing_TuFeiarr1 = 60330040;
inline constexpr quint32 TongLing_TuFeiarr2 = 60330039;
inline constexpr quint32 TongLing_GoldCost_0 = 60330013;
// The suffix is an offset from 60330013, so GoldCost_n is 60330013 + n for n from 0 to 3. The
// range has to be checked before such a sum is used: n = 4 gives 60330017, which is
// TongLing_WashSave_0, and the lookup would use another setting without any sign of an error.
inline constexpr quint32 TongLing_GoldCost_1 = 60330014;
inline constexpr quint32 TongLing_GoldCost_2 = 60330015;
inline constexpr quint32 TongLing_GoldCost_3 = 60330016;
inline constexpr quint32 TongLing_WashSave_0 = 60330017;
// The same scheme with its own base: WashSave_n is 60330017 + n for n from 0 to 4. This series has
// five members where GoldCost has four, so one shared upper limit does not fit both.
inline constexpr quint32 TongLing_WashSave_1 = 60330018;
inline constexpr quint32 TongLing_WashSave_2 = 60330019;
inline constexpr quint32 TongLing_WashSave_3 = 60330020;
inline constexpr quint32 TongLing_WashSave_4 = 60330021;
inline constexpr quint32 TongLing_SilverCoinDevourCost = 60330023;
// From 60330023 to 60330028 the silver-coin id comes first and the gold id is one higher: 60330023
// and 60330024 for devouring, 60330025 and 60330026 for washing, 60330027 and 60330028 for
// experience. A choice of currency is thus a choice between two neighbouring ids.
inline constexpr quint32 TongLing_GoldDevourCost = 60330024;
inline constexpr quint32 TongLing_SilverCoinWashCost = 60330025;
inline constexpr quint32 TongLing_GoldWashCost = 60330026;
inline constexpr quint32 TongLing_SilverCoinExp = 60330027;
inline constexpr quint32 TongLing_GoldExp = 60330028;
inline constexpr quint32 TongLing_PracticeOpenLimit = 60330029;
inline constexpr quint32 TongLing_DevourOpenLimit = 60330030;
// Easily confused with TongLing_SilverCoinWashCost, which is 60330025. The two names differ only
// slightly but lead to different rows, so completing the name from memory can pick the wrong one.
inline constexpr quint32 TongLing_WashSilverCost = 60330031;

// Summoning texts: keys of the system-language table
inline constexpr quint32 TongLingzhne = 70240001;
// These ids begin with 7024 and belong to a different table from the rest of the header. Both
// kinds of id are plain quint32, so the compiler does not object when one of them is passed to a
// lookup in the wrong table.
inline constexpr quint32 TongLingAnimal = 70240002;
// The digit in the name is two behind the id: TongLing1 is 70240003 and TongLing6 is 70240008, so
// TongLingN is 70240002 + N for N from 1 to 6. N = 0 would give TongLingAnimal.
inline constexpr quint32 TongLing1 = 70240003;
inline constexpr quint32 TongLing2 = 70240004;
inline constexpr quint32 TongLing3 = 70240005;
inline constexpr quint32 TongLing4 = 70240006;
inline constexpr quint32 TongLing5 = 70240007;
inline constexpr quint32 TongLing6 = 70240008;

// Animal boss (seven digits)
inline constexpr quint32 KillAnimalBossTimeAm = 6035001;
// The ids of this group have one digit fewer than the usual eight, and that is their real value.
// Padding 6035002 to 60350002 to make it look like the others would name a different row. They are
// also smaller than every eight-digit id, so they come first in a numeric sort.
inline constexpr quint32 KillAnimalBossTimeConsum = 6035002;
inline constexpr quint32 KillAnimalBossTimecall = 6035003;
inline constexpr quint32 KillAnimalBossTimeJoin = 6035004;
inline constexpr quint32 KillAnimalBossTimegodle = 6035005;
inline constexpr quint32 KillAnimalBossTimeOrgnigodle = 6035006;
inline constexpr quint32 KillAnimalBossTimeBegin = 6035007;
inline constexpr quint32 KillAnimalBossTimeout = 6035008;
inline constexpr quint32 KillAnimalBossTimeCooling = 6035009;
inline constexpr quint32 KillAnimalBossTimeClearCooling = 6035010;
inline constexpr quint32 KillAnimalBossTimeInspirePrice = 6035011;
inline constexpr quint32 KillAnimalBossoneLife = 6035020;
inline constexpr quint32 KillAnimalBossTimeInStage = 6035026;
inline constexpr quint32 KillAnimalBossCallCount = 6035027;

// Animal boss: second names of two fight-pet keys
inline constexpr quint32 KillAnimalMapId = 60210017;
// An alias for the number of FIGHTPET_DIECD. A switch that lists both names as separate cases does
// not compile, because both labels are 60210007, and a comparison cannot tell which of the two
// names the caller used.
inline constexpr quint32 ManDieCd = 60210007;

// Animal boss: inspiration and seal level (seven digits)
inline constexpr quint32 InspireAttrite = 6035017;
// These ids fill gaps in the 6035 group above: 6035012, 6035017 and 6035018 lie between
// KillAnimalBossTimeInspirePrice at 6035011 and KillAnimalBossoneLife at 6035020, and 6035029
// follows 6035027. Both sections have to be read to see which numbers are taken.
inline constexpr quint32 InspireAttriteExplain = 6035018;
inline constexpr quint32 InspireAttriteAdd = 6035012;
inline constexpr quint32 CanAnimalSealLevel = 6035029;

// Accessory strength, league PvE, group battle, shadow (seven digits)
inline constexpr quint32 AccessoryIntensityLevel = 6036031;
inline constexpr quint32 LEAGUE_PVE_Countdown = 6036032;
// Four unrelated features share the 6036 prefix, and the numbers fall back from 6036032 to 6036025
// here. The prefix therefore says nothing about which feature an id belongs to.
inline constexpr quint32 GROUPBATTLE_OutTime = 6036025;
inline constexpr quint32 SHADOW_COOLDOWN = 6036028;

// God equipment
inline constexpr quint32 GODEQUIP_CREDITSUIT = 60106021;
inline constexpr quint32 GODEQUIP_PRICE = 60106022;
inline constexpr quint32 GODEQUIP_BUYLIMIT = 60106023;

// Drop item name
inline constexpr quint32 DROP_ITEM_NAME = 60380001;

// Blood soul
inline constexpr quint32 BloodSoulCount = 60370007;
// The ids of this section are not sorted. They start at 60370007, go down to 60370001 and end at
// 60370013, and the gold price, 60370005, is not next to the silver price, 60370011.
inline constexpr quint32 BLOODSOUL_GOLD_PRICE = 60370005;
inline constexpr quint32 BLOODSOUL_ITEM_ID = 60370010;
inline constexpr quint32 BLOODSOUL_SILVER_NUM = 60370001;
inline constexpr quint32 BLOODSOUL_SILVER_PRICE = 60370011;
inline constexpr quint32 BLOODSOUL_More_High = 60370006;
inline constexpr quint32 BLOODSOUL_Conversion = 60370013;

// Blood soul spirit
inline constexpr quint32 BLOODSOUL_SPIRIT_ATTACK_COUNT = 60400007;
inline constexpr quint32 BLOODSOUL_SPIRIT_ADVGOLD = 60400005;
inline constexpr quint32 BLOODSOUL_SPIRIT_GOLD_PRICE = 60400009;
// This name and the next lack the word SPIRIT but have ids in the 60400 group, not in the 60370
// group of the section above. Go by the number and not by the prefix when looking for their rows.
inline constexpr quint32 BLOODSOUL_GOLDBREAKTHROUGH_PRICE = 60400010;
inline constexpr quint32 BLOODSOUL_BreakthroughMaterial_PRICE = 60400013;

// Kami tree and buy price
inline constexpr quint32 KAMITREE_EXP = 60390024;
inline constexpr quint32 BUY_PRICE = 60390004;

// Team battle and mystic
inline constexpr quint32 TEAMBATTLE_RANKRATIO_SILVER = 60500001;
inline constexpr quint32 TEAMBATTLE_RANKRATIO_EXP = 60500002;
inline constexpr quint32 TEAMBATTLE_SILVERRATIO = 60500003;
inline constexpr quint32 TEAMBATTLE_EXPRATIO = 60500004;
inline constexpr quint32 TEAMBATTLE_OPENLEVEL = 60500013;
inline constexpr quint32 TEAMBATTLE_ACTIVITYTIMES = 60500014;
// The mystic ids start a new hundred, 60500101 to 60500104, inside the 60500 group that also holds
// team battle below 60500100 and reincarnation from 60500200. A test on the first five digits
// would treat the three features as one.
inline constexpr quint32 MYSTIC_ResetCost = 60500101;
inline constexpr quint32 MYSTIC_MakeCost = 60500102;
inline constexpr quint32 MYSTIC_AdvMakeCost = 60500103;
inline constexpr quint32 MYSTIC_MaxMakeCost = 60500104;

// Blood soul rebirth
inline constexpr quint32 BLOODSOUL_REBIRTH_LVUP = 60410001;
inline constexpr quint32 BLOODSOUL_REBIRTH_LVUP_ITEM_NEW = 60410005;
inline constexpr quint32 BLOODSOUL_REBIRTH_LVUP_ID = 60410007;

// Reincarnation
inline constexpr quint32 NinjaReincarnatonCount = 60500200;
inline constexpr quint32 NinjaReincarnaton_deft = 60500201;
inline constexpr quint32 NinjaReincarnaton_LevelNeedOne = 60500203;
inline constexpr quint32 NinjaReincarnaton_QianNengLevelNeedOne = 60500204;
inline constexpr quint32 NinjaReincarnaton_StuffNeedOne = 60500205;
// The requirements come in two sets of three, level, QianNeng level and stuff: 60500203 to
// 60500205 for One and 60500206 to 60500208 for Two. The id for Two is therefore the id for One
// plus 3, as in 60500203 + 3 = 60500206.
inline constexpr quint32 NinjaReincarnaton_LevelNeedTwo = 60500206;
inline constexpr quint32 NinjaReincarnaton_QianNengLevelNeedTwo = 60500207;
inline constexpr quint32 NinjaReincarnaton_StuffNeedTwo = 60500208;
inline constexpr quint32 NinjaReincarnaton_OpenOrClose = 60500212;
// The digit in the skill names is not an offset. Skill_4 is 60500213, Skill_1 is 60500214 and
// Skill_3 is 60500215, and no Skill_2 is defined, so an id must not be computed from a skill
// number.
inline constexpr quint32 NinjaReincarnaton_Skill_4 = 60500213;
inline constexpr quint32 NinjaReincarnaton_Skill_1 = 60500214;
inline constexpr quint32 NinjaReincarnaton_Skill_3 = 60500215;
inline constexpr quint32 NinjaReincarnaton_ExpRate = 60500216;
inline constexpr quint32 NinjaReincarnaton_SkillKey = 60500217;

// Fetters
inline constexpr quint32 Fetters_BlueSoul_Open = 90100002;
// The fifteen ids form five sets of three, in the order Open, Expend, GetExp, for blue, purple,
// gold, red and gold coin. With the set s from 0 to 4 and the field f from 0 to 2, the id is
// 90100002 + 3 * s + f. Red is s = 3 and Expend is f = 1, which gives 90100002 + 9 + 1 = 90100012.
// A new field inside a set would break this spacing.
inline constexpr quint32 Fetters_BlueSoul_Expend = 90100003;
inline constexpr quint32 Fetters_BlueSoul_GetExp = 90100004;
inline constexpr quint32 Fetters_PurpleSoul_Open = 90100005;
inline constexpr quint32 Fetters_PurpleSoul_Expend = 90100006;
inline constexpr quint32 Fetters_PurpleSoul_GetExp = 90100007;
inline constexpr quint32 Fetters_GoldSoul_Open = 90100008;
inline constexpr quint32 Fetters_GoldSoul_Expend = 90100009;
inline constexpr quint32 Fetters_GoldSoul_GetExp = 90100010;
inline constexpr quint32 Fetters_RedSoul_Open = 90100011;
inline constexpr quint32 Fetters_RedSoul_Expend = 90100012;
inline constexpr quint32 Fetters_RedSoul_GetExp = 90100013;
inline constexpr quint32 Fetters_GoldCoin_Open = 90100014;
inline constexpr quint32 Fetters_GoldCoin_Expend = 90100015;
inline constexpr quint32 Fetters_GoldCoin_GetExp = 90100016;

// Base pet
inline constexpr quint32 BasePetOpenZhuan = 60109008;

// Ninja hostel
inline constexpr quint32 NinjaHostel_OpenLevel = 90300001;
inline constexpr quint32 NinjaHostel_MaxCount = 90300002;
// The maximum comes before the minimum, 90300002 and then 90300003. Code that reads the two ids in
// rising order gets the upper bound first.
inline constexpr quint32 NinjaHostel_MinCount = 90300003;
inline constexpr quint32 NinjaHostel_LevelOpenCount = 90300006;
inline constexpr quint32 NinjaHostel_RecallCost = 90300007;

// Follow-blood bound
inline constexpr quint32 FollowBloodBound_OpenVIPlevel = 60600003;
inline constexpr quint32 FollowBloodBound_SummonExpend = 60600004;
// The five master ids are consecutive, from 60600008 for the first to 60600012 for the fifth, so
// master n has 60600007 + n. The formula ends at 5: n = 6 gives 60600013, which is
// FollowBloodBound_DefaultNum and not an expense.
inline constexpr quint32 FollowBloodBound_FirstMaster_Expend = 60600008;
inline constexpr quint32 FollowBloodBound_SecondMaster_Expend = 60600009;
inline constexpr quint32 FollowBloodBound_ThirdMaster_Expend = 60600010;
inline constexpr quint32 FollowBloodBound_FourthMaster_Expend = 60600011;
inline constexpr quint32 FollowBloodBound_FifthMaster_Expend = 60600012;
inline constexpr quint32 FollowBloodBound_DefaultNum = 60600013;
inline constexpr quint32 FollowBloodBound_RoleHole_Openlevel = 60600016;
inline constexpr quint32 FollowBloodBound_AutoSellout_OpenVIPlevel = 60600017;
inline constexpr quint32 FollowBloodBound_Compose_OpenVIPlevel = 60600018;
inline constexpr quint32 FollowBloodBound_Depot_OpenExpend = 60600015;
// The lowest id of the group, 60600001, stands last in the section, after 60600018 and 60600015.
// The section's first line is 60600003 and does not mark the start of the range.
inline constexpr quint32 FollowBloodBound_Function_OpenLevel = 60600001;

// Sevrin privilege
inline constexpr quint32 QuandrisSevrin_Openlevel = 90400001;
inline constexpr quint32 QuandrisSevrin_Buy_GiveExp = 90400002;
inline constexpr quint32 QuandrisSevrin_Expend = 90400003;
inline constexpr quint32 QuandrisSevrin_Duration = 90400004;
inline constexpr quint32 QuandrisSevrin_OriginalPrice = 90400005;
// A separate row from OriginalPrice, 90400006 against 90400005. The names differ only by the
// ending Arr, so a shortened name still compiles but looks up the other row.
inline constexpr quint32 QuandrisSevrin_OriginalPriceArr = 90400006;
inline constexpr quint32 QuandrisSevrin_NiJiBuyCounGold = 90400008;
inline constexpr quint32 QuandrisSevrin_STORE_DEC = 90400010;

// Taboo
inline constexpr quint32 TABOO_COSTGOLDE = 90500009;
inline constexpr quint32 TABOO_REST = 90500011;

// Awaken
inline constexpr quint32 AWAKEN_ChangeCount1 = 90600013;
// The suffix and the id do not keep step throughout. Numbers 1 to 3 are 90600012 + n and 7 to 10
// are 90600009 + n, but 4, 5 and 6 are 90600012, 90600006 and 90600009. Continuing the first
// series to 4 would give 90600016, which is AWAKEN_ChangeCount7, so choose these ids by name or
// from an explicit list.
inline constexpr quint32 AWAKEN_ChangeCount2 = 90600014;
inline constexpr quint32 AWAKEN_ChangeCount3 = 90600015;
inline constexpr quint32 AWAKEN_ChangeCount4 = 90600012;
inline constexpr quint32 AWAKEN_ChangeCount5 = 90600006;
inline constexpr quint32 AWAKEN_ChangeCount6 = 90600009;
inline constexpr quint32 AWAKEN_ChangeCount7 = 90600016;
inline constexpr quint32 AWAKEN_ChangeCount8 = 90600017;
inline constexpr quint32 AWAKEN_ChangeCount9 = 90600018;
inline constexpr quint32 AWAKEN_ChangeCount10 = 90600019;

// Undertown
inline constexpr quint32 Undertown_0 = 90900002;
// The suffixes 0 to 5 stand for 90900002, 90900004, 90900005, 90900011, 90900012 and 90900013.
// Adding the suffix to the first id fails already at 1, and at 3 it gives 90900005, the id of
// Undertown_2.
inline constexpr quint32 Undertown_1 = 90900004;
inline constexpr quint32 Undertown_2 = 90900005;
inline constexpr quint32 Undertown_3 = 90900011;
inline constexpr quint32 Undertown_4 = 90900012;
inline constexpr quint32 Undertown_5 = 90900013;

// Wings
inline constexpr quint32 WINGS_GENERAL_ITEMID = 91300006;
inline constexpr quint32 WING_RESET_VIP = 91300008;

// Not a key, a plain level
inline constexpr quint32 Qiudao_LevelLimit = 90;

// Coin
inline constexpr quint32 Cion_DayNum = 91600003;

// Exchange
inline constexpr quint32 Duihuan = 60380115;

// King battle
inline constexpr quint32 KingBattle = 91800008;
inline constexpr quint32 KingBattleMall = 91800009;

// Rune
inline constexpr quint32 Rune_RefinedMaterial = 91900003;
// The count has the lower id, 90900002 being replaced here by 91900002, while the material above
// it is 91900003. Reading the pair in numeric order therefore yields the count before the
// material.
inline constexpr quint32 Rune_RefinedMaterialCount = 91900002;

// Global battle
inline constexpr quint32 GlobalBattleMall = 95000002;

// Emblem
inline constexpr quint32 Emblem = 96000002;

// World match
inline constexpr quint32 WorldMatchMall = 97000005;
inline constexpr quint32 WorldMatch_AddCost = 97000003;

// Draw ninja
inline constexpr quint32 DrawNinja = 99400002;

// Slave costs
inline constexpr quint32 Slave_ArrestCost = 99500009;
// The arrest cost above, 99500009, is the largest number in this header. It is still below
// 2147483647, so these ids keep their value when they are converted to a signed 32-bit integer.
inline constexpr quint32 Slave_RansomCost = 99500002;

// Great dungeon shield
inline constexpr quint32 Dafuben_Shield = 60380139;
} // namespace CONST_CONFIGVALUE
