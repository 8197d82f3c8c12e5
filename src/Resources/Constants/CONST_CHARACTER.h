/*
 * Gathers the numbers for the player's character and the heroes: gender, profession, the
 * capacities of bags and mounted slots, and the kinds of a base-info update from the server. The
 * using declarations at the end bring in names from CONST_COMMON, so code can take these and the
 * shared indices from one namespace. They are the same constants and not copies: a change in
 * CONST_COMMON shows here at once, and a name that is not listed is not reachable through
 * CONST_CHARACTER. Several families number similar things in different ways, so an index must be
 * used only with the family it comes from.
 */
#pragma once

#include "Resources/Constants/CONST_COMMON.h"

// Numbers of the player's character and the heroes.
namespace CONST_CHARACTER {
// Zero is a real gender here and not a mark for unknown, so a field that was only zeroed reads as
// Female.
inline constexpr quint32 GENDER_Female = 0;
inline constexpr quint32 GENDER_Male = 1;
inline constexpr quint32 CHARACTER_BaseModeID = 11100000;
inline constexpr qint32 STATUS_Stand = 0;

// These small numbers, 0 to 5, are not the ids in PROFESSIONS, which start at 11100001. Comparing
// one with the other gives no match.
inline constexpr quint32 PROFESSION_None = 0;
inline constexpr quint32 PROFESSION_Agility = 1;
inline constexpr quint32 PROFESSION_Defending = 2;
inline constexpr quint32 PROFESSION_Intellect = 3;
inline constexpr quint32 PROFESSION_Strength = 4;
inline constexpr quint32 PROFESSION_Warlock = 5;
// Place i holds 11100001 + i, so the last place, 5, holds 11100006. The u suffix makes the entries
// unsigned, like the other ids; without it the element type would be deduced as int.
inline constexpr FixedList PROFESSIONS{11100001u, 11100002u, 11100003u, 11100004u, 11100005u, 11100006u};

// Some capacities are quint32 and some qint32. Against an unsigned one a negative count is
// converted first: -1 becomes 4294967295 and counts as more than 60, so check for negative values
// before comparing.
inline constexpr quint32 CAPACITY_Backpack = 60;
inline constexpr quint32 CAPACITY_BackpackTemporary = 1000;
// The mounted limits differ by kind: 6, 6, 4, 8 and 3. A loop over one kind can't borrow the limit
// of another, even though the first two are equal.
inline constexpr qint32 CAPACITY_BloodFeteMounted = 6;
inline constexpr qint32 CAPACITY_EquipmentsMounted = 6;
inline constexpr qint32 CAPACITY_TalismansMounted = 4;
inline constexpr qint32 CAPACITY_AccessoryMounted = 8;
inline constexpr quint32 CAPACITY_MedalsMounted = 3;
// The six capacities from here to Accessories are all 60 but are written out separately. Changing
// one moves neither the others nor CAPACITY_Backpack.
inline constexpr qint32 CAPACITY_Props = 60;
inline constexpr qint32 CAPACITY_Equipments = 60;
inline constexpr qint32 CAPACITY_Materials = 60;
inline constexpr qint32 CAPACITY_TalentStones = 60;
inline constexpr qint32 CAPACITY_Treasures = 60;
inline constexpr qint32 CAPACITY_Accessories = 60;
// Half of CAPACITY_BackpackTemporary (1000) and independent of it.
inline constexpr qint32 CAPACITY_TemporaryWarehouses = 500;
// Collection ids start at 1 and are a numbering of their own, apart from INVENTORIESINDEX_*.
// Mounted equipment and equipment in the bag are two collections, 1 and 2.
inline constexpr quint32 INVENTORYCOLLECTIONID_EquipmentsMouted = 1;
inline constexpr quint32 INVENTORYCOLLECTIONID_Equipments = 2;
inline constexpr quint32 INVENTORYCOLLECTIONID_Appliances = 3;
// Both values are nonzero, so the side must be compared with FRIEND or ENEMY; used as a condition,
// either one is true.
inline constexpr quint32 FRIEND = 1;
inline constexpr quint32 ENEMY = 2;
inline constexpr qint32 POTENTIALINCREMENT_reincarnation_before = 0;
inline constexpr qint32 POTENTIALINCREMENT_reincarnation_after = 125;

// Kinds of the server's base-info update. The character's slots (CREDITINDEX_*) are numbered otherwise.
inline constexpr quint32 BASEINFOINDEX_SilverCoin = 0;
// The server sends these numbers, so a change on this side alone would put a value into the wrong
// field.
inline constexpr quint32 BASEINFOINDEX_GiftCertificate = 1;
inline constexpr quint32 BASEINFOINDEX_MilitaryOrders = 2;
inline constexpr quint32 BASEINFOINDEX_Gold = 3;
inline constexpr quint32 BASEINFOINDEX_Soul = 4;
inline constexpr quint32 BASEINFOINDEX_Prestige = 5;
inline constexpr quint32 BASEINFOINDEX_StrengthenCD = 6;
// The four coloured souls take 7 to 10, apart from Soul (4). HEROSOULINDEX_* names the same four
// for the character's own slots; go from one to the other by name and not by subtracting 7.
inline constexpr quint32 BASEINFOINDEX_BlueSoul = 7;
inline constexpr quint32 BASEINFOINDEX_PurpleSoul = 8;
inline constexpr quint32 BASEINFOINDEX_GoldSoul = 9;
inline constexpr quint32 BASEINFOINDEX_OrangeSoul = 10;
inline constexpr quint32 BASEINFOINDEX_Experience = 11;
inline constexpr quint32 BASEINFOINDEX_ExperienceTarget = 12;
inline constexpr quint32 BASEINFOINDEX_Integral = 13;
inline constexpr quint32 BASEINFOINDEX_VipLevel = 14;
// This kind and the next are not in BASESINFOINDEX_Character, so place and kind agree in that list
// only up to 14. Place 15 holds VipExp (17) and place 18, the last, holds HeroAddTimes (20). Read
// the kind from the entry and don't take the place for it.
inline constexpr quint32 BASEINFOINDEX_CharacterLevel = 15;
inline constexpr quint32 BASEINFOINDEX_CharacterState = 16;
inline constexpr quint32 BASEINFOINDEX_VipExp = 17;
inline constexpr quint32 BASEINFOINDEX_FamilyID = 18;
inline constexpr quint32 BASEINFOINDEX_MilitaryOrdersBuff = 19;
// The highest kind. A new one would be 21; it would need its own entry in the list below and a
// 22nd place in a table by kind.
inline constexpr quint32 BASEINFOINDEX_HeroAddTimes = 20;
// Without CharacterLevel and CharacterState: a table by kind needs 21 places.
inline constexpr FixedList BASESINFOINDEX_Character{BASEINFOINDEX_SilverCoin,
                                                    BASEINFOINDEX_GiftCertificate,
                                                    BASEINFOINDEX_MilitaryOrders,
                                                    BASEINFOINDEX_Gold,
                                                    BASEINFOINDEX_Soul,
                                                    BASEINFOINDEX_Prestige,
                                                    BASEINFOINDEX_StrengthenCD,
                                                    BASEINFOINDEX_BlueSoul,
                                                    BASEINFOINDEX_PurpleSoul,
                                                    BASEINFOINDEX_GoldSoul,
                                                    BASEINFOINDEX_OrangeSoul,
                                                    BASEINFOINDEX_Experience,
                                                    BASEINFOINDEX_ExperienceTarget,
                                                    BASEINFOINDEX_Integral,
                                                    BASEINFOINDEX_VipLevel,
                                                    BASEINFOINDEX_VipExp,
                                                    BASEINFOINDEX_FamilyID,
                                                    BASEINFOINDEX_MilitaryOrdersBuff,
                                                    BASEINFOINDEX_HeroAddTimes};

using CONST_COMMON::BASEATTRIBUTEINDEX_Agile;
using CONST_COMMON::BASEATTRIBUTEINDEX_Crit;
using CONST_COMMON::BASEATTRIBUTEINDEX_Dodge;
using CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower;
using CONST_COMMON::BASEATTRIBUTEINDEX_GridFile;
using CONST_COMMON::BASEATTRIBUTEINDEX_Health;
using CONST_COMMON::BASEATTRIBUTEINDEX_Help;
using CONST_COMMON::BASEATTRIBUTEINDEX_Hit;
using CONST_COMMON::BASEATTRIBUTEINDEX_Intelligence;
using CONST_COMMON::BASEATTRIBUTEINDEX_MagicAttack;
using CONST_COMMON::BASEATTRIBUTEINDEX_MagicDefends;
using CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalAttack;
using CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalDefends;
using CONST_COMMON::BASEATTRIBUTEINDEX_Power;
using CONST_COMMON::BASEATTRIBUTEINDEX_Punch;
using CONST_COMMON::BASEATTRIBUTEINDEX_Speed;
using CONST_COMMON::BASEATTRIBUTEINDEX_Uprising;
using CONST_COMMON::BASEATTRIBUTEINDEX_Wreck;
using CONST_COMMON::CAPACITY_BaseAttributes;
using CONST_COMMON::CAPACITY_Credits;
using CONST_COMMON::CAPACITY_HeroSouls;
using CONST_COMMON::CAPACITY_INVENTORIES;
using CONST_COMMON::CREDITINDEX_GiftCertificate;
using CONST_COMMON::CREDITINDEX_Gold;
using CONST_COMMON::CREDITINDEX_Integral;
using CONST_COMMON::CREDITINDEX_MilitaryOrders;
using CONST_COMMON::CREDITINDEX_MilitaryOrdersBuff;
using CONST_COMMON::CREDITINDEX_SilverCoin;
using CONST_COMMON::HEROSOULINDEX_BlueSoul;
using CONST_COMMON::HEROSOULINDEX_GoldSoul;
using CONST_COMMON::HEROSOULINDEX_OrangeSoul;
using CONST_COMMON::HEROSOULINDEX_PurpleSoul;
using CONST_COMMON::INVENTORIESINDEX_Accessories;
using CONST_COMMON::INVENTORIESINDEX_Appliances;
using CONST_COMMON::INVENTORIESINDEX_Equipments;
using CONST_COMMON::INVENTORIESINDEX_Gems;
using CONST_COMMON::INVENTORIESINDEX_Materials;
using CONST_COMMON::INVENTORIESINDEX_Medals;
using CONST_COMMON::INVENTORIESINDEX_Temporary;
using CONST_COMMON::INVENTORIESINDEX_Treasures;
} // namespace CONST_CHARACTER
