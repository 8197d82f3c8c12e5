/*
 * Sorts items on two levels: a broad category, and a second category that names the slot of a worn
 * item or the special use of another. The lists below group these numbers, so that code can ask
 * whether an item is worn or walk the slots of one kind in order. Further groups cover expiry,
 * upgrading and the profession an item asks for. All are plain quint32, so the compiler does not
 * notice when a number of one group is compared with another: 2 is both CATEGORY_Equipment and
 * CATEGORYSECOND_Headgear.
 */
#pragma once

#include "Resources/Constants/CONST_CHARACTER.h"

// How items are classified.
namespace CONST_INVENTORY {
// The category of an item; the lists of the backpack (INVENTORIESINDEX_*) are numbered otherwise.
inline constexpr quint32 CATEGORY_Normal = 1;
inline constexpr quint32 CATEGORY_Equipment = 2;
inline constexpr quint32 CATEGORY_Gem = 3;
inline constexpr quint32 CATEGORY_Treasure = 4;
inline constexpr quint32 CATEGORY_Material = 5;
inline constexpr quint32 CATEGORY_Accessories = 6;
inline constexpr quint32 CATEGORY_Medals = 7;
// This list and the next split the seven categories without overlap, 2, 4, 6, 7 here and 1, 3, 5
// there. A new category has to be added to one of them, or it belongs to neither kind.
inline constexpr FixedList CATEGORY_Equipments{CATEGORY_Equipment, CATEGORY_Treasure, CATEGORY_Accessories,
                                               CATEGORY_Medals};
inline constexpr FixedList CATEGORY_Appliances{CATEGORY_Normal, CATEGORY_Gem, CATEGORY_Material};

// The second category of what a hero wears, and the slots in their order.
inline constexpr quint32 CATEGORYSECOND_Weapon = 1;
inline constexpr quint32 CATEGORYSECOND_Headgear = 2;
inline constexpr quint32 CATEGORYSECOND_Clothing = 3;
inline constexpr quint32 CATEGORYSECOND_Cloak = 4;
inline constexpr quint32 CATEGORYSECOND_Shoe = 5;
inline constexpr quint32 CATEGORYSECOND_Sash = 6;
inline constexpr quint32 CATEGORYSECOND_TreasurePower = 7;
inline constexpr quint32 CATEGORYSECOND_TreasureIntelligence = 8;
inline constexpr quint32 CATEGORYSECOND_TreasureAgile = 9;
inline constexpr quint32 CATEGORYSECOND_TreasureLife = 10;
inline constexpr quint32 CATEGORYSECOND_Headwear = 11;
inline constexpr quint32 CATEGORYSECOND_Jade = 12;
inline constexpr quint32 CATEGORYSECOND_Bracelet = 13;
inline constexpr quint32 CATEGORYSECOND_Glove = 14;
inline constexpr quint32 CATEGORYSECOND_Necklace = 15;
inline constexpr quint32 CATEGORYSECOND_Amulet = 16;
inline constexpr quint32 CATEGORYSECOND_HandChain = 17;
inline constexpr quint32 CATEGORYSECOND_Ring = 18;
inline constexpr quint32 CATEGORYSECOND_FormerArmy = 19;
inline constexpr quint32 CATEGORYSECOND_MiddleArmy = 20;
inline constexpr quint32 CATEGORYSECOND_BackArmy = 21;
// The four slot lists together cover 1 to 21 once each: 6 slots here, then 4, 8 and 3. An index
// counts from 0 within its own list, so index 0 is slot 1 here but slot 7 in INDEXTREASUREMOUNTED.
inline constexpr FixedList INDEXEQUIPMENTMOUNTED{CATEGORYSECOND_Weapon,   CATEGORYSECOND_Headgear,
                                                 CATEGORYSECOND_Clothing, CATEGORYSECOND_Cloak,
                                                 CATEGORYSECOND_Shoe,     CATEGORYSECOND_Sash};
inline constexpr FixedList INDEXTREASUREMOUNTED{CATEGORYSECOND_TreasurePower, CATEGORYSECOND_TreasureIntelligence,
                                                CATEGORYSECOND_TreasureAgile, CATEGORYSECOND_TreasureLife};
inline constexpr FixedList INDEXACCESSORIES{CATEGORYSECOND_Headwear,  CATEGORYSECOND_Jade,     CATEGORYSECOND_Bracelet,
                                            CATEGORYSECOND_Glove,     CATEGORYSECOND_Necklace, CATEGORYSECOND_Amulet,
                                            CATEGORYSECOND_HandChain, CATEGORYSECOND_Ring};
inline constexpr FixedList INDEXMEDALS{CATEGORYSECOND_FormerArmy, CATEGORYSECOND_MiddleArmy, CATEGORYSECOND_BackArmy};
// Base and End are second categories, and End is the last slot itself, not the one after it. The
// number of slots is End - Base + 1, here 6 - 1 + 1 = 6 and for treasures 10 - 7 + 1 = 4; a loop
// that stops before End would miss the last slot.
inline constexpr quint32 CATEGORY_EQUIPMENT_Base = CATEGORYSECOND_Weapon;
inline constexpr quint32 CATEGORY_EQUIPMENT_End = CATEGORYSECOND_Sash;
inline constexpr quint32 CATEGORY_EQUIPMENT_TREASURE_Base = CATEGORYSECOND_TreasurePower;
inline constexpr quint32 CATEGORY_EQUIPMENT_TREASURE_End = CATEGORYSECOND_TreasureLife;

// The second category of items that do something special when used.
inline constexpr quint32 CATEGORYSECOND_ExperienceReel = 90;
inline constexpr quint32 CATEGORYSECOND_PsychicReel = 71;
inline constexpr quint32 CATEGORYSECOND_TreasureUpgrade = 73;
inline constexpr quint32 CATEGORYSECOND_TreasureTransform = 74;
inline constexpr quint32 CATEGORYSECOND_RefiningSoul = 75;
inline constexpr quint32 CATEGORYSECOND_BagExtend = 70;
inline constexpr quint32 CATEGORYSECOND_Treasure = 98;
inline constexpr quint32 CATEGORYSECOND_SpecialMaterial = 97;
inline constexpr quint32 CATEGORYSECOND_CommenMaterial = 96;
inline constexpr quint32 CATEGORYSECOND_GemTreasure = 95;
inline constexpr quint32 CATEGORYSECOND_SilverCard = 80;
inline constexpr quint32 CATEGORYSECOND_FiveGhostTreasure = 72;
inline constexpr quint32 CATEGORYSECOND_ExtendHoleStone = 76;
inline constexpr quint32 CATEGORYSECOND_EnchantMaterial = 78;
inline constexpr quint32 CATEGORYSECOND_EnchantStone = 79;
inline constexpr quint32 CATEGORYSECOND_Magic = 77;
// Far from CATEGORYSECOND_Magic, which is 77, so a test for one does not cover the other.
inline constexpr quint32 CATEGORYSECOND_MagicCopy = 1010;
inline constexpr quint32 CATEGORYSECOND_MainHeroExperienceReel = 91;
inline constexpr quint32 CATEGORYSECOND_BattleSkipCard = 230;
inline constexpr quint32 CATEGORYSECOND_AddActionCount = 220;
inline constexpr quint32 CATEGORYSECOND_TongLingFastStrone = 106;
inline constexpr quint32 CATEGORYSECOND_GiftReward = 9002;
inline constexpr quint32 CATEGORYSECOND_ChangeName = 851;
inline constexpr quint32 CATEGORYSECOND_ChangeFamily = 852;

// Items that expire.
inline constexpr quint32 TIMINGCATEGORY_Pick = 1;
inline constexpr quint32 TIMINGCATEGORY_Equip = 2;
inline constexpr quint32 TIMINGCATEGORY_Permant = 3;
inline constexpr quint32 TIMINGSTATE_Unstarted = 1;
inline constexpr quint32 TIMINGSTATE_Started = 2;
inline constexpr quint32 TIMINGSTATE_Expired = 3;
inline constexpr quint32 TIMINGSTATE_Permant = 4;

// None is 3 here, not 0, so a test against zero does not find items without an upgrade.
inline constexpr quint32 UPGRADINGCATEGORY_Enchant = 1;
inline constexpr quint32 UPGRADINGCATEGORY_Compound = 2;
inline constexpr quint32 UPGRADINGCATEGORY_None = 3;

// Taken from the professions and not written out as numbers, so that an item's requirement can be
// compared directly with a hero's profession and stays equal if those numbers change.
inline constexpr quint32 REQUIREMENTCAREER_None = CONST_CHARACTER::PROFESSION_None;
inline constexpr quint32 REQUIREMENTCAREER_Agility = CONST_CHARACTER::PROFESSION_Agility;
inline constexpr quint32 REQUIREMENTCAREER_Defending = CONST_CHARACTER::PROFESSION_Defending;
inline constexpr quint32 REQUIREMENTCAREER_Intellect = CONST_CHARACTER::PROFESSION_Intellect;
inline constexpr quint32 REQUIREMENTCAREER_Strength = CONST_CHARACTER::PROFESSION_Strength;
inline constexpr quint32 REQUIREMENTCAREER_Warlock = CONST_CHARACTER::PROFESSION_Warlock;
} // namespace CONST_INVENTORY
