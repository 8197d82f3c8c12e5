/*
 * Gives the numbers and names that describe a battle: its type, the kinds of action in a report,
 * the status bits of a target, ids of effects and sounds, resource names, colours and the places
 * of the floating words. The status bits are spread over three words, TargetStatus, TargetStatus1
 * and TargetStatus2, which reuse the same bit values, so a bit has a meaning only together with
 * its word. The functions at the end work on these words, on buff skills, on the roles in the
 * field and on a fight report's number. Their callers must allow for results that mean nothing was
 * found: -1 and not-a-number.
 */
#pragma once

#include "Resources/FixedList.h"

#include <QList>

// A class of the program, not Qt's quint64. It appears below only as a const reference, so the
// declaration is enough; whoever calls the FightReport functions needs the full definition to make
// one.
class UInt64;
namespace Battle {
// Declared inside its own namespace, because a TRole declared elsewhere would be another class.
// The functions below only pass pointers to it, which spares the users of these constants the
// battle's own headers.
class TRole;
}

namespace CONST_BATTLE {
// What a battle is about: a feature says it when the battle begins, and the way back from it follows from it.
inline constexpr qint32 BattleType_Nodal = 1;
// The types run without a gap from 1 to 37. 0 is none of them, so a field that was only zeroed
// does not pass for a type. In a switch over these constants, two types with the same number would
// not compile.
inline constexpr qint32 BattleType_Camp = 2;
inline constexpr qint32 BattleType_KillHero = 3;
inline constexpr qint32 BattleType_Arena = 4;
inline constexpr qint32 BattleType_TreasureMap = 5;
inline constexpr qint32 BattleType_FightPet = 6;
inline constexpr qint32 BattleType_CityDefend = 7;
inline constexpr qint32 BattleType_OrganizationWar = 8;
inline constexpr qint32 BattleType_TraitorAttack = 9;
inline constexpr qint32 BattleType_Slave = 10;
inline constexpr qint32 BattleType_SevenKing = 11;
inline constexpr qint32 BattleType_CrossServerWar = 12;
inline constexpr qint32 BattleType_Magic = 13;
inline constexpr qint32 BattleType_Tower = 14;
inline constexpr qint32 BattleType_Palace = 15;
inline constexpr qint32 BattleType_OrganizationBoss = 16;
inline constexpr qint32 BattleType_Friend = 17;
inline constexpr qint32 BattleType_BloodSoul = 18;
inline constexpr qint32 BattleType_SixFairy = 19;
inline constexpr qint32 BattleType_RebirthRealm = 20;
inline constexpr qint32 BattleType_TransmigrationTrial = 21;
inline constexpr qint32 BattleType_Taboo = 22;
inline constexpr qint32 BattleType_TransmigrationAccessory = 23;
inline constexpr qint32 BattleType_UnderTown = 24;
inline constexpr qint32 BattleType_MiGong = 25;
inline constexpr qint32 BattleType_Alien = 26;
inline constexpr qint32 BattleType_Qiecuo = 27;
inline constexpr qint32 BattleType_GlobalBattle = 28;
inline constexpr qint32 BattleType_WorldMatch = 29;
inline constexpr qint32 BattleType_GroupBattle = 30;
inline constexpr qint32 BattleType_MasterRoad = 31;
inline constexpr qint32 BattleType_Challenge = 32;
inline constexpr qint32 BattleType_Wing = 33;
inline constexpr qint32 BattleType_SummonBattle = 34;
inline constexpr qint32 BattleType_ChallengeCamp = 35;
inline constexpr qint32 BattleType_GlobalBoss = 36;
inline constexpr qint32 BattleType_CrossSlave = 37;
// Stands apart from the run that ends at 37. A table with a place for each type up to CrossSlave
// has 38 places, 0 to 37, and does not reach 99, so a replay must be told apart before such a
// lookup.
inline constexpr qint32 BattleType_Replay = 99;

// What an action of the report is. The kinds 3, 4, 5 and 8 follow from the action before them.
inline constexpr qint32 Active_NormalAttack = 1;
inline constexpr qint32 Active_SkillAttack = 2;
// Three constants speak of a block and are not interchangeable: this kind of action (3), the
// status bit ActiveType_Block (0x08000000) and the word TEXT_FIGHT_STATUS_Block (2).
inline constexpr qint32 Active_Block = 3;
inline constexpr qint32 Active_PassiveSkill = 4;
inline constexpr qint32 Active_DiedSkill = 5;
// 6 has no name, so the kinds are not a dense run: a table by kind needs 9 places, 0 to 8, and one
// of them besides 0 stays empty.
inline constexpr qint32 Active_SoulFormationAttck = 7;
// This kind depends on the action before it although 7 does not. A range test such as kind >= 3
// would therefore take in 7 by mistake; the dependent kinds have to be tested one by one.
inline constexpr qint32 Active_FightStatus = 8;

// Bits of TargetStatus.
inline constexpr quint32 ActiveType_NoAttack = 0x00000001;
// Several bits can be set at once, so test with & and not with ==. For example 0x00000006 is Daze
// together with ImmCtrl, and it equals neither of them.
inline constexpr quint32 ActiveType_Daze = 0x00000002;
inline constexpr quint32 ActiveType_ImmCtrl = 0x00000004;
inline constexpr quint32 ActiveType_ImmCalm = 0x00000008;
inline constexpr quint32 ActiveType_NoAddAnger = 0x00000010;
inline constexpr quint32 ActiveType_NoSkill = 0x00000020;
inline constexpr quint32 ActiveType_NoAddHp = 0x00000040;
inline constexpr quint32 ActiveType_BeStone = 0x00000080;
inline constexpr quint32 ActiveType_Nothingness = 0x00000100;
inline constexpr quint32 ActiveType_AllMiss = 0x00000200;
inline constexpr quint32 ActiveType_Confusion = 0x00000400;
inline constexpr quint32 ActiveType_ImmNoAnger = 0x00000800;
inline constexpr quint32 ActiveType_ImmNoSkill = 0x00001000;
inline constexpr quint32 ActiveType_ImmNoHeal = 0x00002000;
inline constexpr quint32 ActiveType_ImmStone = 0x00004000;
inline constexpr quint32 ActiveType_ImmFake = 0x00008000;
inline constexpr quint32 ActiveType_ImmNoAttack = 0x00010000;
// In this word an Imm bit does not always sit next to the state it belongs to: Confusion is
// 0x00000400 and this is 0x00020000. Shifting a state's bit to get its immunity fails here, though
// it works in TargetStatus1.
inline constexpr quint32 ActiveType_ImmConfusion = 0x00020000;
inline constexpr quint32 ActiveType_ImmAllMiss = 0x00040000;
inline constexpr quint32 ActiveType_HitAcupoints = 0x00080000;
inline constexpr quint32 ActiveType_ImmHitAcupoints = 0x00100000;
inline constexpr quint32 ActiveType_Awe = 0x00200000;
inline constexpr quint32 ActiveType_ImmAwe = 0x00400000;
inline constexpr quint32 ActiveType_ImmDead = 0x00800000;
// 0x01000000, the bit between ImmDead and this one, has no name here. A hit that is also critical
// reads 0x02000000 | 0x04000000 = 0x06000000.
inline constexpr quint32 ActiveType_Hit = 0x02000000;
inline constexpr quint32 ActiveType_Crit = 0x04000000;
inline constexpr quint32 ActiveType_Block = 0x08000000;
inline constexpr quint32 ActiveType_Help = 0x10000000;
inline constexpr quint32 ActiveType_Punch = 0x20000000;
inline constexpr quint32 ActiveType_Died = 0x40000000;
// The top bit of the word. It fits quint32 but not qint32, where the same pattern is negative, so
// a test such as status > 0 on a signed copy would fail whenever this bit is set. Keep the word
// unsigned.
inline constexpr quint32 ActiveType_TargetEffect = 0x80000000;

// Bits of TargetStatus1.
inline constexpr quint32 ActiveType_Cripple = 0x00000001;
// In TargetStatus1 an immunity is the bit just above its state: Cripple 0x1 and ImmCripple 0x2,
// Ice 0x00020000 and ImmIce 0x00040000. Both values also occur in the other two words with other
// meanings, so 0x2 taken from TargetStatus would be Daze.
inline constexpr quint32 ActiveType_ImmCripple = 0x00000002;
inline constexpr quint32 ActiveType_Expel = 0x00000004;
inline constexpr quint32 ActiveType_ImmExpel = 0x00000008;
inline constexpr quint32 ActiveType_Paralysis = 0x00000010;
inline constexpr quint32 ActiveType_ImmParalysis = 0x00000020;
inline constexpr quint32 ActiveType_Blind = 0x00000040;
inline constexpr quint32 ActiveType_ImmBlind = 0x00000080;
inline constexpr quint32 ActiveType_Moon = 0x00000100;
inline constexpr quint32 ActiveType_ImmMoon = 0x00000200;
inline constexpr quint32 ActiveType_Seal = 0x00000400;
inline constexpr quint32 ActiveType_ImmSeal = 0x00000800;
inline constexpr quint32 ActiveType_Holding = 0x00001000;
inline constexpr quint32 ActiveType_ImmHolding = 0x00002000;
inline constexpr quint32 ActiveType_BengHuai = 0x00004000;
inline constexpr quint32 ActiveType_ImmBengHuai = 0x00008000;
// 0x00010000 is skipped before this bit, so the pairs from here on start at an odd bit number (17)
// where the earlier ones start at an even one.
inline constexpr quint32 ActiveType_Ice = 0x00020000;
inline constexpr quint32 ActiveType_ImmIce = 0x00040000;
inline constexpr quint32 ActiveType_FastMiss = 0x00080000;
inline constexpr quint32 ActiveType_ImmFastMiss = 0x00100000;
inline constexpr quint32 ActiveType_CritExtra = 0x00200000;
// FengDun, like CritExtra and Penetrate, has no immunity bit beside it, and 0x00800000 above it is
// unnamed.
inline constexpr quint32 ActiveType_FengDun = 0x00400000;
inline constexpr quint32 ActiveType_Penetrate = 0x01000000;
inline constexpr quint32 ActiveType_FengFu = 0x02000000;
inline constexpr quint32 ActiveType_ImmFengFu = 0x04000000;

// Bits of TargetStatus2.
inline constexpr quint32 ActiveType_Weak = 0x00000001;
inline constexpr quint32 ActiveType_ImmWeak = 0x00000002;
inline constexpr quint32 ActiveType_Charm = 0x00000004;
inline constexpr quint32 ActiveType_ImmCharm = 0x00000008;
inline constexpr quint32 ActiveType_Jiban = 0x00000010;
inline constexpr quint32 ActiveType_ImmJiban = 0x00000020;
// From here on only the upper bit of each pair is named. 0x00000040, just below this one, has no
// constant, and the same holds for the bit below each of the five that follow.
inline constexpr quint32 ActiveType_ImmDownWind = 0x00000080;
inline constexpr quint32 ActiveType_ImmUpWind = 0x00000200;
inline constexpr quint32 ActiveType_ImmDuFeng = 0x00000800;
inline constexpr quint32 ActiveType_ImmPoison = 0x00002000;
inline constexpr quint32 ActiveType_ImmBurn = 0x00008000;
inline constexpr quint32 ActiveType_ImmEndure = 0x00020000;

// Effects.
inline constexpr quint32 BattlePetEffectId = 13610069;
inline constexpr quint32 EFFECT_BIGBLACK_ID = 13610001;
// Not the same effect as EFFECT_BIGBLACK_ID, in spite of the similar name: the ids end in 033 and
// 001.
inline constexpr quint32 BATTLE_BIGBLACK_ID = 13610033;
inline constexpr quint32 Effect_CITYDEFEND_BOOM = 13620044;
inline constexpr quint32 Public_Effect_AngerRing = 13610006;
inline constexpr quint32 Public_Effect_Crit = 13610008;
inline constexpr quint32 Public_Effect_Stakes = 13610010;
inline constexpr quint32 Public_Effect_Smoke = 13610011;
inline constexpr quint32 Public_Effect_Daoguang = 13610012;
inline constexpr quint32 Public_Effect_Shadow = 13610013;
// This one and PetAttackEffect share the Public_ prefix but are not in COMMON_EffectVect. The
// prefix alone therefore does not mean that an effect is loaded with every battle.
inline constexpr quint32 Public_Effect_KniftEffect = 13610103;
inline constexpr quint32 Public_Effect_PetAttackEffect = 13620001;
// One effect for each side. Both are in COMMON_EffectVect, so either can be shown whichever side
// it falls to.
inline constexpr quint32 Public_Effect_DeadSkillEffect_Enemy = 13610123;
inline constexpr quint32 Public_Effect_DeadSkillEffect_Friend = 13610124;
inline constexpr quint32 Public_Effect_AddHp = 13600007;
inline constexpr quint32 Public_Effect_AddAngle = 13610019;
inline constexpr quint32 Public_Effect_DecAngle = 13610020;
// Every battle loads these.
inline constexpr FixedList COMMON_EffectVect{Public_Effect_AngerRing,
                                             Public_Effect_Crit,
                                             Public_Effect_Stakes,
                                             Public_Effect_Smoke,
                                             Public_Effect_Daoguang,
                                             Public_Effect_Shadow,
                                             Public_Effect_AddHp,
                                             Public_Effect_AddAngle,
                                             Public_Effect_DecAngle,
                                             Public_Effect_DeadSkillEffect_Enemy,
                                             Public_Effect_DeadSkillEffect_Friend};
// Its number lies among those of the effects, between Shadow (13610013) and AddAngle (13610019),
// so the range of an id does not tell a model from an effect.
inline constexpr quint32 CITY_DOOR = 13610018; // a model
inline constexpr quint32 BATTLE_ARENA_BackGround_ID = 1000000;
inline constexpr quint32 BattleSkipCard = 14107065; // an item

// Modules, their classes, and sounds.
inline constexpr quint32 RESOURCE_Battle = 0x81000000;
// Module ids from 0x80000000 up do not fit a signed 32-bit number. Held as qint32 this one would
// be negative and would no longer match when compared after widening to 64 bits.
inline constexpr quint32 RESOURCE_GroupBattle = 0x81000001;
inline constexpr Text RESOURCE_ClassName_Text = u"BattleText";
inline constexpr Text RESOURCE_ClassName_HP_Bar = u"HP_Bar";
inline constexpr Text RESOURCE_ClassName_Win = u"mc_win";
inline constexpr Text RESOURCE_ClassName_Lost = u"mc_lost";
inline constexpr Text RESOURCE_ClassName_BattleTip = u"battleTip";
inline constexpr Text RESOURCE_ClassName_BuffTip = u"buffTip";
inline constexpr Text RESOURCE_ClassName_GoneWordBg = u"GoneWordBg";
inline constexpr Text RESOURCE_ClassName_GoneWordYellowBg = u"GoneWordYellowBg";
inline constexpr Text RESOURCE_ClassName_Result = u"mc_result";
inline constexpr Text RESOURCE_ClassName_GroupBattle_Main = u"MC_GroupUI";
inline constexpr Text RESOURCE_ClassName_GroupBattle_Win = u"MC_GroupWin";
inline constexpr Text RESOURCE_ClassName_GroupBattle_Lost = u"MC_GroupLost";
inline constexpr Text RESOURCE_ClassName_GroupBattle_BattleLoad = u"MC_Battle_UILoad";
inline constexpr Text RESOURCE_ClassName_TopTeamBattle_Main = u"MC_TopTeamUI";
inline constexpr Text RESOURCE_ClassName_TopTeamBattle_Win = u"MC_TopTeamWin";
// The same string as RESOURCE_ClassName_GroupBattle_BattleLoad. The two constants are independent,
// so if the class is renamed for both kinds of battle, both have to change.
inline constexpr Text RESOURCE_ClassName_TopTeamBattle_BattleLoad = u"MC_Battle_UILoad";
inline constexpr quint32 SOUNDID_BATTLE_PassNodel = 0;
inline constexpr quint32 SOUNDID_BATTLE_Win = 900120;
inline constexpr quint32 SOUNDID_BATTLE_Lost = 900121;
inline constexpr qint32 TURN_OF_CHALLENGE = 20; // rounds of a battle, at most

// The words that float over the field. Colours are 0xAARRGGBB.
inline constexpr quint32 TEXT_Add_Color = 0xFF00FF00;
// Gains and losses share this filter colour; only the main colour tells them apart, green
// 0xFF00FF00 against 0xFFFFCC00.
inline constexpr quint32 TEXT_Add_FilterColor = 0xFF3C1A06;
inline constexpr quint32 TEXT_Dec_Color = 0xFFFFCC00;
inline constexpr quint32 TEXT_Dec_FilterColor = 0xFF3C1A06;
// Read by bytes: alpha FF, red FF, green 00, blue 00, an opaque red. Its filter colour is the
// value that losses use as their main colour.
inline constexpr quint32 TEXT_Crit_Color = 0xFFFF0000;
inline constexpr quint32 TEXT_Crit_FilterColor = 0xFFFFCC00;

// A word that says what happened: its place in STRING_BATTLE::TEXT_FIGHT_STATUS.
inline constexpr qint32 TEXT_FIGHT_STATUS_NONE = 0;
// These are places in a table of words, not bits: they can't be combined with |, and they don't
// follow the order of the ActiveType_ bits. A new word belongs after the last one, since inserting
// one in the middle of the table would shift the words behind it.
inline constexpr qint32 TEXT_FIGHT_STATUS_Miss = 1;
inline constexpr qint32 TEXT_FIGHT_STATUS_Block = 2;
inline constexpr qint32 TEXT_FIGHT_STATUS_Poison = 3;
inline constexpr qint32 TEXT_FIGHT_STATUS_Kill = 4;
inline constexpr qint32 TEXT_FIGHT_STATUS_LostHp = 5;
inline constexpr qint32 TEXT_FIGHT_STATUS_AbsorbHp = 6;
inline constexpr qint32 TEXT_FIGHT_STATUS_Counterattack = 7;
inline constexpr qint32 TEXT_FIGHT_STATUS_Crit = 8;
inline constexpr qint32 TEXT_FIGHT_STATUS_Punch = 9;
inline constexpr qint32 TEXT_FIGHT_STATUS_Help = 10;
inline constexpr qint32 TEXT_FIGHT_STATUS_Lost = 11;
inline constexpr qint32 TEXT_FIGHT_STATUS_OtherTurn = 12;
inline constexpr qint32 TEXT_FIGHT_STATUS_OtherTurnLost = 13;
inline constexpr qint32 TEXT_FIGHT_STATUS_NoAddAnger = 14;
inline constexpr qint32 TEXT_FIGHT_STATUS_NoSkill = 15;
inline constexpr qint32 TEXT_FIGHT_STATUS_NoAddHp = 16;
inline constexpr qint32 TEXT_FIGHT_STATUS_NoAttack = 17;
inline constexpr qint32 TEXT_FIGHT_STATUS_BeStone = 18;
inline constexpr qint32 TEXT_FIGHT_STATUS_Nothingness = 19;
inline constexpr qint32 TEXT_FIGHT_STATUS_AllMiss = 20;
inline constexpr qint32 TEXT_FIGHT_STATUS_Confusion = 21;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmNoAnger = 22;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmNoSkill = 23;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmNoHeal = 24;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmStone = 25;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmFake = 26;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmNoAttack = 27;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmConfusion = 28;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmAllMiss = 29;
inline constexpr qint32 TEXT_FIGHT_STATUS_DeadSkill = 30;
inline constexpr qint32 TEXT_FIGHT_STATUS_Fire = 31;
// 32, 33 and 34 have no constants, and neither have 49, 50, 51 and 53. The table must still keep a
// place for each of them, or every later word would be taken from the wrong place.
inline constexpr qint32 TEXT_FIGHT_STATUS_HitAcupoints = 35;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmHitAcupoints = 36;
inline constexpr qint32 TEXT_FIGHT_STATUS_Awe = 37;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmAwe = 38;
inline constexpr qint32 TEXT_FIGHT_STATUS_HurtSelf = 39;
inline constexpr qint32 TEXT_FIGHT_STATUS_Cripple = 40;
inline constexpr qint32 TEXT_FIGHT_STATUS_Immcripple = 41;
inline constexpr qint32 TEXT_FIGHT_STATUS_Separate = 42;
inline constexpr qint32 TEXT_FIGHT_STATUS_Dead = 43;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmDead = 44;
// Cripple1 and ImmCripple1 are other places than Cripple (40) and Immcripple (41), so each pair
// has its own words in the table.
inline constexpr qint32 TEXT_FIGHT_STATUS_Cripple1 = 45;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmCripple1 = 46;
inline constexpr qint32 TEXT_FIGHT_STATUS_Expel = 47;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmExpel = 48;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmParalysis = 52;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmBlind = 54;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmMoon = 55;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmSeal = 56;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmHolding = 57;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmBengHuai = 58;
inline constexpr qint32 TEXT_FIGHT_STATUS_FengMie = 59;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmIce = 60;
inline constexpr qint32 TEXT_FIGHT_STATUS_FastMiss = 61;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmFastMiss = 62;
inline constexpr qint32 TEXT_FIGHT_STATUS_CritExtra = 63;
inline constexpr qint32 TEXT_FIGHT_STATUS_FengDun = 64;
// This name and the next begin with TEXR_, so a search for TEXT_FIGHT_STATUS_ passes over 65 and
// 66.
inline constexpr qint32 TEXR_FIGHT_STATUS_Penetrate = 65;
inline constexpr qint32 TEXR_FIGHT_STATUS_BlocksPlus = 66;
inline constexpr qint32 TEXT_FIGHT_STATUS_Relive = 67;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmFengFu = 68;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmWeak = 69;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmCharm = 70;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmJiban = 71;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmDownWind = 72;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmUpWind = 73;
inline constexpr qint32 TEXT_FIGHT_STATUS_DuFeng = 74;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmDuFeng = 75;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmPoison = 76;
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmBurn = 77;
// The highest place in use: the table of words needs at least 79 entries, 0 to 78.
inline constexpr qint32 TEXT_FIGHT_STATUS_ImmEndure = 78;

// The parameter is unsigned while the TEXT_FIGHT_STATUS_ constants are signed. A -1 passed in
// arrives as 4294967295, far beyond the last word.
qint32 GetColorIndex(quint32 index); // of such a word; the first one's when there is none
qint32 GetFilterColorIndex(quint32 index);
// Test for -1 before using the result as an index or storing it unsigned, where it would become
// 4294967295.
qint32 GetBuffSkillIndex(quint32 skill); // -1: no buff has it

// The middle of those who are not of this camp: not-a-number when there are none.
double AverageX(const QList<Battle::TRole*>& roles, qint32 camp);
// Enemies at 100 and 300 give 200. Not-a-number is unequal even to itself and fails every < and >
// test, so comparisons don't filter it out, and converting it to an integer is undefined. Ask
// HasEnemy first, or test with std::isnan.
double AverageY(const QList<Battle::TRole*>& roles, qint32 camp);
// Takes the same list and camp as the two averages, so it can be asked with the same arguments
// before them.
bool HasEnemy(const QList<Battle::TRole*>& roles, qint32 camp);

// The halves of a fight report's number.
qint32 FightReport_Time(const UInt64& id);
// Each half of a 64-bit number has 32 bits, as many as the result. The type is signed, so
// 2147483647 is the largest positive value it can give.
qint32 FightReport_Sid(const UInt64& id); // the server
} // namespace CONST_BATTLE
