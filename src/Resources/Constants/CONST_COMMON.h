/*
 * Gives the client its common sizes, slot numbers, scene and attribute codes, dialog part names,
 * colours and reward tables, with a few functions that calculate on them. The constants are inline
 * constexpr, so the source files that include them share one definition. Several groups number
 * similar things differently, so an index from one group must not be used in another without
 * mapping. Lists that belong together are matched by position and have to grow in step. Rewards
 * pass through GetItemIDByType, which asks the item table for type 4 and leaves the other types to
 * fixed rules.
 */
#pragma once

#include "Platform/Session.h"
#include "Resources/FixedList.h"

// Numbers that the whole client shares.
namespace CONST_COMMON {
// The stage. Sizes are signed: they are subtracted from.
inline constexpr Text ReleaseVersion = u"20120920.1.0";
// The starting, smallest and largest stage are all 1250 by 650, so a size clamped between the
// limits comes out as 1250 by 650 whatever was asked for. To let the stage vary, the limits have
// to be moved apart; changing the starting size alone would put it outside them.
inline constexpr qint32 STAGE_Width = 1250;
inline constexpr qint32 STAGE_Height = 650;
inline constexpr qint32 STAGE_Max_Width = 1250;
inline constexpr qint32 STAGE_Max_Height = 650;
inline constexpr qint32 STAGE_Min_Width = 1250;
inline constexpr qint32 STAGE_Min_Height = 650;
// Separate literals, not derived from the stage: a new STAGE_Width or STAGE_Height does not carry
// over to these two and has to be repeated here if they are to stay equal.
inline constexpr qint32 GAME_Width = 1250;
inline constexpr qint32 GAME_Height = 650;
// At 30 frames a second one frame lasts about 33 ms. The value also seeds TFrameRates, so changing
// it changes the rates reported before the first measurement.
inline constexpr quint32 STAGE_FrameRate = 30;
// Written as ARGB: the leading FF is full opacity, and 4D in each channel gives a dark grey. The
// TEXT_ colours further down have no alpha byte, so the two forms are not interchangeable.
inline constexpr quint32 STAGE_Background = 0xFF4D4D4D;
inline constexpr Text FONT_DefaultName = u"Tahoma";
inline constexpr qint32 FONT_DefaultSize = 12;
inline constexpr bool USABLE_WORKER = true;
inline constexpr quint32 MAX_LOADING_SYNC = 2;
// Counted in units of 1024 * 1000 bytes by GAME_MemCriticalUpperLimit, so 700 stands for
// 716,800,000 bytes. It must not be compared directly with a byte count.
inline constexpr quint32 GAME_MemCriticalValue = 700;
// The city's range is in double, unlike the integer stage sizes. Its upper ends follow the stage,
// so height runs from 370 to 650 and width from 0 to 1250; with a STAGE_Height under 370 the
// height range would be empty.
inline constexpr double CITY_HeightMin = 370;
inline constexpr double CITY_HeighTMax = STAGE_Height;
inline constexpr double CITY_WidthMin = 0;
inline constexpr double CITY_WidthMax = STAGE_Width;
// 24 * 60 * 60. As a qint32 product, a number of days times this stays in range up to 24855 days;
// longer spans need a 64-bit factor.
inline constexpr qint32 SecondPerDay = 86400;

// The frame rate, as the performance display last measured it.
struct TFrameRates {
    // Both rates start at the nominal 30 rather than 0, so a reader that comes before the first
    // measurement, or divides by a rate, gets a usable number.
    quint32 GAME_CurrentFps = STAGE_FrameRate;
    quint32 GAME_AverageFps = STAGE_FrameRate;
};
inline constexpr Single<TFrameRates> SFrameRates;

// Slots of the character's currencies. The server's updates (BASEINFOINDEX_*) and rewards number them otherwise.
inline constexpr qint32 CAPACITY_Credits = 6;
// The slots run from 0 to CAPACITY_Credits - 1, so a seventh currency needs the capacity raised as
// well. A number taken from a reward or a server update has to be mapped first. Item 14100023, for
// example, belongs to code 1 of reward type 0 but stands at position 3 of REWARDID_DATA_MAIL,
// while position 1 there holds 14100024.
inline constexpr qint32 CREDITINDEX_Gold = 0;
inline constexpr qint32 CREDITINDEX_SilverCoin = 1;
inline constexpr qint32 CREDITINDEX_GiftCertificate = 2;
inline constexpr qint32 CREDITINDEX_MilitaryOrders = 3;
inline constexpr qint32 CREDITINDEX_Integral = 4;
inline constexpr qint32 CREDITINDEX_MilitaryOrdersBuff = 5;

// Four slots, 0 to 3, numbered apart from the currencies. Both groups are plain qint32, so the
// compiler does not notice when an index of one is used for the other.
inline constexpr qint32 CAPACITY_HeroSouls = 4;
inline constexpr qint32 HEROSOULINDEX_BlueSoul = 0;
inline constexpr qint32 HEROSOULINDEX_PurpleSoul = 1;
inline constexpr qint32 HEROSOULINDEX_GoldSoul = 2;
inline constexpr qint32 HEROSOULINDEX_OrangeSoul = 3;

// The named KINGSOULINDEX_ values, 0 to 7, fill this capacity exactly. CAPACITY_RespectSouls is a
// separate length of 11, so an index valid for it, such as 9, lies beyond an array sized by
// CAPACITY_KingSouls.
inline constexpr qint32 CAPACITY_KingSouls = 8;
inline constexpr qint32 CAPACITY_RespectSouls = 11;
inline constexpr qint32 KINGSOULINDEX_Common = 0;
inline constexpr qint32 KINGSOULINDEX_Wind = 1;
inline constexpr qint32 KINGSOULINDEX_Water = 2;
inline constexpr qint32 KINGSOULINDEX_Dust = 3;
inline constexpr qint32 KINGSOULINDEX_Thunder = 4;
inline constexpr qint32 KINGSOULINDEX_Fire = 5;
inline constexpr qint32 KINGSOULINDEX_Forth = 6;
inline constexpr qint32 KINGSOULINDEX_First = 7;

// Countdowns of the character.
inline constexpr qint32 TIME_COOLDOWN_Strengthen = 240;
// The numbers are identifiers, not durations, and this block takes 240 to 255 without a gap. Each
// has to differ from the others, including those of the block that follows, or two countdowns
// would be mistaken for each other.
inline constexpr qint32 TIME_COOLDOWN_Arean = 241;
inline constexpr qint32 TIME_COOLDOWN_TreasureMap = 242;
inline constexpr qint32 TIME_COOLDOWN_CopyHero = 243;
inline constexpr qint32 TIME_COOLDOWN_Activity_PurpleNinja = 244;
inline constexpr qint32 TIME_COOLDOWN_Activity_CAMP = 245;
inline constexpr qint32 TIME_COOLDOWN_Activity_Recharge = 246;
inline constexpr qint32 TIME_COOLDOWN_Activity_GoldNinja = 247;
inline constexpr qint32 TIME_COOLDOWN_Activity_DizozNinja = 248;
inline constexpr qint32 TIME_COOLDOWN_Activity_Equipment = 249;
inline constexpr qint32 TIME_COOLDOWN_Activity_Talisman = 250;
inline constexpr qint32 TIME_COOLDOWN_Activity_Jade = 251;
inline constexpr qint32 TIME_COOLDOWN_Activity_OnlineGiftBag = 252;
inline constexpr qint32 TIME_COOLDOWN_OrganizationalWar_DieColdTime = 253;
inline constexpr qint32 TIME_COOLDOWN_OrganizationalWar_SystemColdTime = 254;
inline constexpr qint32 TIME_COOLDOWN_OrganizationalWar_ActiveColdTime = 255;
// A second block, 224 to 229, whose lines are not in numerical order: DieCD is 224 and EnterCD
// 225. Between the two blocks, 230 to 239 are not used by these constants.
inline constexpr qint32 TIME_COOLDOWN_FightPet_EnterCD = 225;
inline constexpr qint32 TIME_COOLDOWN_FightPet_DieCD = 224;
inline constexpr qint32 TIME_COOLDOWN_FightPet_INIT = 226;
inline constexpr qint32 TIME_COOLDOWN_FightPet_BACKTOWN = 227;
inline constexpr qint32 TIME_COOLDOWN_Animal_DieCd = 228;
inline constexpr qint32 TIME_COOLDOWN_Animal_FIRE = 229;

// Lists of the backpack and the warehouse; not the item categories of CONST_INVENTORY.
inline constexpr quint32 CAPACITY_INVENTORIES = 8;
// Indices 0 to 7 fill CAPACITY_INVENTORIES. They are unsigned, so there is no negative value for
// "no list", and a loop counting down with a test for >= 0 would never end.
inline constexpr quint32 INVENTORIESINDEX_Appliances = 0;
inline constexpr quint32 INVENTORIESINDEX_Equipments = 1;
inline constexpr quint32 INVENTORIESINDEX_Materials = 2;
inline constexpr quint32 INVENTORIESINDEX_Gems = 3;
inline constexpr quint32 INVENTORIESINDEX_Treasures = 4;
inline constexpr quint32 INVENTORIESINDEX_Accessories = 5;
inline constexpr quint32 INVENTORIESINDEX_Medals = 6;
inline constexpr quint32 INVENTORIESINDEX_Temporary = 7;
// A hero's lists have their own numbering. Equipments and Appliances are the other way round than
// above: 0 is a hero's equipment but the backpack's appliances, and accessories are 2 instead of
// 5. Taking an index from the wrong group still gives a valid number, only for the wrong list,
// with no error to show it.
inline constexpr quint32 INVENTORIESINDEX_Heros_Equipments = 0;
inline constexpr quint32 INVENTORIESINDEX_Heros_Appliances = 1;
inline constexpr quint32 INVENTORIESINDEX_Heros_Accessories = 2;

// The scene that the player stands in; -1 is none.
inline constexpr qint32 SCENEPOSITION_MAINCITY = 0;
// Signed, so that -1 can stand for none. A test for "in some scene" therefore has to be >= 0
// rather than non-zero, as 0 is the main city. The values run on to 18 without a gap.
inline constexpr qint32 SCENEPOSITION_WORLDMAP = 1;
inline constexpr qint32 SCENEPOSITION_BATTLESENCE = 2;
// The _AUTO scene has a number of its own, so a comparison with SCENEPOSITION_BATTLESENCE alone
// does not cover it.
inline constexpr qint32 SCENEPOSITION_BATTLESENCE_AUTO = 3;
inline constexpr qint32 SCENEPOSITION_ARENA = 4;
inline constexpr qint32 SCENEPOSITION_Tavern = 5;
inline constexpr qint32 SCENEPOSITION_TreasureMap = 6;
inline constexpr qint32 SCENEPOSITION_DizozHero = 7;
inline constexpr qint32 SCENEPOSITION_CityDefend = 8;
inline constexpr qint32 SCENEPOSITION_FightPet = 9;
inline constexpr qint32 SCENEPOSITION_OrganizationWar = 10;
inline constexpr qint32 SCENEPOSITION_TraitorAttack = 11;
inline constexpr qint32 SCENEPOSITION_SevenKing = 12;
inline constexpr qint32 SCENEPOSITION_CrossServerWar = 13;
inline constexpr qint32 SCENEPOSITION_Palace = 14;
inline constexpr qint32 SCENEPOSITION_FightAnimal = 15;
inline constexpr qint32 SCENEPOSITION_GroupBattle = 16;
inline constexpr qint32 SCENEPOSITION_TopTeam = 17;
inline constexpr qint32 SCENEPOSITION_Celebrate = 18;

// The module of common skins: its exported classes, and the parts of the standard dialogs.
inline constexpr quint32 RESOURCESID_Swf_Common = 0;
inline constexpr quint32 SEQUENCEID_Default = 0;
// These strings have to match the exported class names letter for letter. The compiler cannot
// catch a slip, so a class renamed in the skin module must be renamed here too.
inline constexpr Text RESOURCE_ClassName_MC_DefaultRoleTexture = u"MC_DefaultRoleTexture";
inline constexpr Text RESOURCE_ClassName_MC_HitTexture = u"MC_HitTexture";
inline constexpr Text RESOURCE_ClassName_Btn_ClosePost = u"Btn_ClosePost";
inline constexpr Text RESOURCE_ClassName_MC_DividingLine = u"MC_DividingLine";
inline constexpr Text RESOURCE_ClassName_MC_Information = u"MC_Information";
inline constexpr Text RESOURCE_ClassName_MC_Confirmation = u"MC_Confirmation";
inline constexpr Text RESOURCE_ClassName_MC_GotoRecharge = u"MC_GotoRecharge";
inline constexpr Text RESOURCE_ClassName_MC_InputString = u"MC_InputString";
inline constexpr Text RESOURCE_ClassName_MC_ItemIconLoaderStyle = u"MC_ItemIconLoaderStyle";
inline constexpr Text RESOURCE_ClassName_MC_PopTip = u"MC_PopTip";
inline constexpr Text RESOURCE_ClassName_MC_GrowRoadTip = u"MC_GrowRoadTip";
// The value starts with a small g and lacks the MC_ prefix of its neighbours, so it cannot be
// composed from the constant's name; use the constant itself.
inline constexpr Text RESOURCE_ClassName_GroupMonstonTip = u"groupMonstonTip";
inline constexpr Text RESOURCE_ClassName_MC_InputPassword = u"MC_InputPassword";
inline constexpr Text RESOURCE_ClassName_MC_SeekRoom = u"MC_SeekRoom";
inline constexpr Text RESOURCE_ClassName_MC_ActivityNotify = u"MC_ActivityNotify";
inline constexpr Text RESOURCE_ClassName_MC_Editor = u"MC_Editor";
inline constexpr Text RESOURCE_ClassName_MC_EditorString = u"MC_EditorString";
inline constexpr Text RESOURCE_ClassName_MC_MaterialCost = u"MC_MaterialCost";
inline constexpr Text RESOURCE_ClassName_MC_GoodsPurchase = u"MC_GoodsPurchase";
inline constexpr Text RESOURCE_ClassName_MC_PromptFrame = u"MC_PromptFrame";
// From here on the strings name parts within a dialog, where the RESOURCE_ClassName_ ones name the
// class that a dialog is made from. Both are of type Text, so passing one where the other belongs
// compiles and only goes wrong at run time.
inline constexpr Text RESOURCE_Link_TF_Text = u"TF_Text";
inline constexpr Text RESOURCE_Link_Btn_Ok = u"Btn_Ok";
inline constexpr Text RESOURCE_Link_Btn_Cancel = u"Btn_Cancel";
inline constexpr Text RESOURCE_Link_TF_BtnOkCaption = u"TF_BtnOkCaption";
inline constexpr Text RESOURCE_Link_TF_BtnCancelCaption = u"TF_BtnCancelCaption";
inline constexpr Text RESOURCE_Link_TF_BtnMaxCaption = u"TF_BtnMaxCaption";
inline constexpr Text RESOURCE_Link_Btn_Close = u"Btn_Close";
inline constexpr Text RESOURCE_Link_TF_Caption = u"TF_Caption";
inline constexpr Text RESOURCE_Link_TF_Label = u"TF_Label";
inline constexpr Text RESOURCE_Link_TF_Quantity = u"TF_Quantity";
inline constexpr Text RESOURCE_Link_TF_GoldQuantity = u"TF_GoldQuantity";
inline constexpr Text RESOURCE_Link_TF_Value = u"TF_Value";
inline constexpr Text RESOURCE_Link_Btn_Max = u"Btn_Max";
inline constexpr Text RESOURCE_Link_MC_Slot = u"MC_Slot";
// MC_CheckBox, Btn_CheckBox and TF_CheckBox are three different parts whose names differ only in
// the prefix.
inline constexpr Text RESOURCE_Link_MC_CheckBox = u"MC_CheckBox";
inline constexpr Text RESOURCE_Link_Btn_CheckBox = u"Btn_CheckBox";
inline constexpr Text RESOURCE_Link_MC_Selected = u"MC_Selected";
inline constexpr Text RESOURCE_Link_MC_UnSelect = u"MC_UnSelect";
inline constexpr Text RESOURCE_Link_TF_CheckBox = u"TF_CheckBox";
inline constexpr Text RESOURCE_Link_TF_InputPassword = u"TF_InputPassword";
inline constexpr Text RESOURCE_Link_TF_InputRoomID = u"TF_InputRoomID";
inline constexpr Text RESOURCE_Link_TF_EnterTime = u"TF_EnterTime";

// %0, %1 and so on mark the places for values, counted from zero. The thin pattern uses ASCII
// brackets, while STRING_ThinSquareLeft and STRING_ThinSquareRight are full-width characters, so a
// text built from the halves does not equal one built from the pattern. The thick pattern and its
// halves use the same characters.
inline constexpr Text STRING_ThinSquare = u"[%0]";
inline constexpr Text STRING_ThickSquare = u"【%0】";
inline constexpr Text STRING_ThinSquareLeft = u"［";
inline constexpr Text STRING_ThinSquareRight = u"］";
inline constexpr Text STRING_ThickSquareLeft = u"【";
inline constexpr Text STRING_ThickSquareRight = u"】";
inline constexpr Text STRING_ParenthesesLeft = u"(";
inline constexpr Text STRING_ParenthesesRight = u")";
inline constexpr Text STRING_Capacity = u"%0/%1";
// The second percent sign has no digit after it and belongs to the text: 30 gives 30%. In the next
// pattern the values 3, 10 and 30 give (3/10) (30%), so the percentage has to be passed in
// ready-made; it is not worked out from the first two.
inline constexpr Text STRING_Percentage = u"%0%";
inline constexpr Text STRING_CapacityAndPercentage = u"(%0/%1) (%2%)";

// Colours by quality: ARGB, and for marked-up text.
inline constexpr FixedList QUALITYCOLOR_INDEX{0xFFFFFFFF, 0xFFFFFFFF, 0xFF68FF02, 0xFF0096FF, 0xFF9900CF,
                                              0xFFFFFF00, 0xFFFE0000, 0xFFFF0080, 0xFFFF6699};
// The same colours in the same positions as QUALITYCOLOR_INDEX, without alpha: quality 4 is
// 0xFF9900CF there and #9900CF here. Both begin with white twice, so 0 and 1 look alike.
// QUALITYCOLOR_INDEX_2 has white only once and ends after #FE0000, so its entries sit one position
// earlier: #9900CF is at 3. Its valid indices are 0 to 5, against 0 to 8 here.
inline constexpr FixedList QUALITYCOLOR_INDEX_1{u"#FFFFFF", u"#FFFFFF", u"#68FF02", u"#0096FF", u"#9900CF",
                                                u"#FFFF00", u"#FE0000", u"#FF0080", u"#FF6699"};
// Without white.
inline constexpr FixedList QUALITYCOLOR_INDEX_2{u"#FFFFFF", u"#68FF02", u"#0096FF", u"#9900CF", u"#FFFF00", u"#FE0000"};
// An opaque light grey that is in none of the quality lists, so no quality number leads to it.
inline constexpr quint32 QUALITYCOLOR_HUI = 0xFFCCCCCC;
// Pure red, green and blue as opaque ARGB. An index must be 0 to 2, so a number counted from 1
// needs 1 taken off first.
inline constexpr FixedList COUNTRYCOLOR_INDEX{0xFFFF0000, 0xFF00FF00, 0xFF0000FF};
// RGB without alpha. Read as ARGB these would have alpha 0 and be fully transparent, so a use that
// expects ARGB needs 0xFF000000 combined with them: red then becomes 0xFFFF0000.
inline constexpr quint32 TEXT_Red_Color = 0xFF0000;
inline constexpr quint32 TEXT_Green_Color = 0x6CFF00;
inline constexpr quint32 TEXT_White_Color = 0xFFFFFF;

// A reincarnated hero's level is the footstone of its tier and the level within it.
inline constexpr qint32 Ninja_One_Reincarnation_Footstone = 1000;
// The footstones lie 1000 apart, so the thousands of a level tell its tier as long as the level
// within the tier stays under 1000: 2010 is level 10 of tier two.
inline constexpr qint32 Ninja_Two_Reincarnation_Footstone = 2000;
inline constexpr qint32 Ninja_Three_Reincarnation_Footstone = 3000;
// On the common scale of GetMainHeroLogicLevel the first reincarnated tier starts at 120, and each
// higher one starts 50 further on, by the next constant: 120, 170 and 220. Changing either number
// shifts how tiers compare, while the levels themselves keep their form.
inline constexpr qint32 Ninja_Reincarnation_Logic_ = 120;
inline constexpr qint32 Ninja_Reincarnation_Logic_Footstone = 50;
inline constexpr qint32 Ninja_One_QianNeng = 100;
inline constexpr qint32 Ninja_Two_QianNeng = 150;
inline constexpr qint32 Ninja_Three_QianNeng = 200;
inline constexpr qint32 Ninja_Max_QianNeng = 250;
inline constexpr qint32 Ninja_BeforeReincarnation_MaxLevel = 150;
// Written in the footstone form: 1050 is level 50 of tier one. Those 50 equal
// Ninja_Reincarnation_Logic_Footstone, so this level and 2000, where tier two begins, both come to
// 170 in GetMainHeroLogicLevel. If one of the two numbers changes alone, the tiers no longer meet
// there.
inline constexpr qint32 Ninja_BeforeReincarnationOne_MaxLevel = 1050;
inline constexpr quint32 Nija_Reincarnation_Effect_NotMain = 90000001;

// One scale on which the levels of all tiers compare.
constexpr quint32 GetMainHeroLogicLevel(qint32 level) {
    // Adds up the start of the first tier, a step for each reincarnated tier below, and the level
    // within its own tier. For 2010 that is 120 + 1 * 50 + 2010 - 2000 = 180. The sum is signed
    // and becomes quint32 only at the end; the branches below call this only when level >=
    // footstone, so it cannot be negative.
    const auto tier = [&](qint32 footstone, qint32 tiersBelow) {
        return quint32(Ninja_Reincarnation_Logic_ + tiersBelow * Ninja_Reincarnation_Logic_Footstone + level -
                       footstone);
    };
    // The highest tier is tested first, since 3010 also passes the tests for 2000 and 1000. Here
    // it gives 120 + 2 * 50 + 10 = 230; taken for tier one it would come out as 120 + 3010 - 1000
    // = 2130.
    if (level >= Ninja_Three_Reincarnation_Footstone) return tier(Ninja_Three_Reincarnation_Footstone, 2);
    if (level >= Ninja_Two_Reincarnation_Footstone) return tier(Ninja_Two_Reincarnation_Footstone, 1);
    // Tier one overlaps the plain levels instead of starting above them: 1000 gives 120, and 1030
    // gives 150, the same as a plain level 150.
    if (level >= Ninja_One_Reincarnation_Footstone) return tier(Ninja_One_Reincarnation_Footstone, 0);
    // Plain levels pass unchanged. The level must not be negative: the conversion would wrap it to
    // a huge number that compares above the reincarnated tiers.
    return quint32(level);
}

// Whether so much memory is in use that textures must go.
constexpr bool GAME_MemCriticalUpperLimit(quint64 bytesInUse) {
    // The limit itself already counts: 716,800,000 bytes give true, one byte less gives false.
    // Widening to quint64 before multiplying keeps the product from wrapping in 32 bits, which
    // would happen once GAME_MemCriticalValue passed 4194.
    return bytesInUse >= quint64(GAME_MemCriticalValue) * 1024 * 1000;
}
// Chosen by a call without arguments. It is not constexpr, so only the overload above can be used
// in a constant expression.
bool GAME_MemCriticalUpperLimit();

// Slots of a hero's attributes.
inline constexpr quint32 BASEATTRIBUTEINDEX_Power = 0;
// These are array positions, not the codes that tables and the server use. Intelligence is slot 1
// but code 3 as BASEATTRIBUTENAME_Intellect, and Speed is slot 4 but code 11. Agile happens to be
// 2 in both, so trying that attribute alone would not reveal a mix-up.
inline constexpr quint32 BASEATTRIBUTEINDEX_Intelligence = 1;
inline constexpr quint32 BASEATTRIBUTEINDEX_Agile = 2;
inline constexpr quint32 BASEATTRIBUTEINDEX_Life = 3;
inline constexpr quint32 BASEATTRIBUTEINDEX_Speed = 4;
inline constexpr quint32 BASEATTRIBUTEINDEX_Health = 5;
inline constexpr quint32 BASEATTRIBUTEINDEX_PhysicalAttack = 6;
inline constexpr quint32 BASEATTRIBUTEINDEX_MagicAttack = 7;
inline constexpr quint32 BASEATTRIBUTEINDEX_PhysicalDefends = 8;
inline constexpr quint32 BASEATTRIBUTEINDEX_MagicDefends = 9;
inline constexpr quint32 BASEATTRIBUTEINDEX_BeginAnger = 10;
inline constexpr quint32 BASEATTRIBUTEINDEX_AvoidInjury = 11;
inline constexpr quint32 BASEATTRIBUTEINDEX_Hit = 12;
inline constexpr quint32 BASEATTRIBUTEINDEX_Dodge = 13;
inline constexpr quint32 BASEATTRIBUTEINDEX_Crit = 14;
inline constexpr quint32 BASEATTRIBUTEINDEX_GridFile = 15;
inline constexpr quint32 BASEATTRIBUTEINDEX_Punch = 16;
inline constexpr quint32 BASEATTRIBUTEINDEX_Help = 17;
inline constexpr quint32 BASEATTRIBUTEINDEX_Wreck = 18;
inline constexpr quint32 BASEATTRIBUTEINDEX_Uprising = 19;
inline constexpr quint32 BASEATTRIBUTEINDEX_Hurt = 20;
inline constexpr quint32 BASEATTRIBUTEINDEX_FightingPower = 21;
// Derived from the last slot: 21 + 1 = 22. A new attribute goes either before FightingPower, which
// then moves up, or after it, in which case this line has to name the new last slot; otherwise
// arrays of this size end one short.
inline constexpr quint32 CAPACITY_BaseAttributes = BASEATTRIBUTEINDEX_FightingPower + 1;

// A shorter numbering for the first attributes. Power, Intelligence and Agile have the same
// numbers as their BASEATTRIBUTEINDEX_ slots, but Health is 3 here and 5 there, where 3 is Life.
// An index can therefore not simply be carried over from one group to the other.
inline constexpr quint32 FIRSTATTRIBUTERATEINDEX_Power = 0;
inline constexpr quint32 FIRSTATTRIBUTERATEINDEX_Intelligence = 1;
inline constexpr quint32 FIRSTATTRIBUTERATEINDEX_Agile = 2;
inline constexpr quint32 FIRSTATTRIBUTERATEINDEX_Health = 3;
inline constexpr quint32 CAPACITY_FirstAttributesRate = 4;
// A literal of its own beside CAPACITY_FirstAttributesRate: a fifth attribute means changing both.
inline constexpr quint32 CAPACITY_FirstAttributes = 4;

// The codes by which tables and the server name an attribute.
inline constexpr quint32 BASEATTRIBUTENAME_Power = 1;
// The codes have gaps, the first from 5 to 10, so they serve neither as array indices nor as loop
// bounds; walk BASEATTRIBUTENAMES instead. Agility comes before Intellect here, 2 and 3, while
// among the slots Intelligence comes before Agile, 1 and 2.
inline constexpr quint32 BASEATTRIBUTENAME_Agility = 2;
inline constexpr quint32 BASEATTRIBUTENAME_Intellect = 3;
inline constexpr quint32 BASEATTRIBUTENAME_Life = 4;
inline constexpr quint32 BASEATTRIBUTENAME_Speed = 11;
inline constexpr quint32 BASEATTRIBUTENAME_PowerGrow = 12;
inline constexpr quint32 BASEATTRIBUTENAME_AgilityGrow = 13;
inline constexpr quint32 BASEATTRIBUTENAME_IntellectGrow = 14;
inline constexpr quint32 BASEATTRIBUTENAME_LifeGrow = 15;
inline constexpr quint32 BASEATTRIBUTENAME_NearAttack = 16;
inline constexpr quint32 BASEATTRIBUTENAME_NearDefense = 17;
inline constexpr quint32 BASEATTRIBUTENAME_FarAttack = 18;
inline constexpr quint32 BASEATTRIBUTENAME_FarDefense = 19;
inline constexpr quint32 BASEATTRIBUTENAME_StrategyAttack = 20;
inline constexpr quint32 BASEATTRIBUTENAME_StrategyDefense = 21;
inline constexpr quint32 BASEATTRIBUTENAME_HitRate = 22;
inline constexpr quint32 BASEATTRIBUTENAME_DodgeRate = 23;
inline constexpr quint32 BASEATTRIBUTENAME_CritRate = 24;
inline constexpr quint32 BASEATTRIBUTENAME_BlockRate = 25;
inline constexpr quint32 BASEATTRIBUTENAME_PunchRate = 26;
inline constexpr quint32 BASEATTRIBUTENAME_HelpRate = 27;
inline constexpr quint32 BASEATTRIBUTENAME_HurtRate = 28;
inline constexpr quint32 BASEATTRIBUTENAME_AvoidhurtRate = 29;
inline constexpr quint32 BASEATTRIBUTENAME_WreckRate = 30;
inline constexpr quint32 BASEATTRIBUTENAME_AntiknockRate = 31;
inline constexpr quint32 BASEATTRIBUTENAME_AttachRate = 32;
inline constexpr quint32 BASEATTRIBUTENAME_DefenceRate = 33;
inline constexpr quint32 BASEATTRIBUTENAME_RecoverRate = 34;
// The lines follow the order of BASEATTRIBUTENAMES, not that of the numbers, so 101 and 102 stand
// between 34 and 39. In that list MAXHP is at position 28 and HP at 29. Check the whole group by
// value before giving a new attribute a number.
inline constexpr quint32 BASEATTRIBUTENAME_MAXHP = 101;
inline constexpr quint32 BASEATTRIBUTENAME_HP = 102;
inline constexpr quint32 BASEATTRIBUTENAME_ProbabilityAdd = 39;
inline constexpr quint32 BASEATTRIBUTENAME_ResistanceAdd = 40;
inline constexpr quint32 BASEATTRIBUTENAME_MinusEffectAdd = 41;
inline constexpr quint32 BASEATTRIBUTENAME_MinusResistanceAdd = 42;
// By name, the counterparts of WeakenAttack and WeakenDefence are at 57 and 58, not at the next
// code. The two codes after these, 37 and 38, are again a neighbouring pair.
inline constexpr quint32 BASEATTRIBUTENAME_WeakenAttack = 35;
inline constexpr quint32 BASEATTRIBUTENAME_WeakenDefence = 36;
inline constexpr quint32 BASEATTRIBUTENAME_CtrlSilencerate = 37;
inline constexpr quint32 BASEATTRIBUTENAME_ImmctrlSilencerate = 38;
inline constexpr quint32 BASEATTRIBUTENAME_CritAttack = 43;
// From here to Seal the counterpart of an effect is its code plus one: 45 and 46, 47 and 48, up to
// 95 and 96. The exceptions are 57 and 58, which go with 35 and 36, and the line with 44, which
// goes with CritAttack at 43.
inline constexpr quint32 BASEATTRIBUTENAME_NoAttack_Rate = 45;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_NoAttack_Rate = 46;
inline constexpr quint32 BASEATTRIBUTENAME_NoSkill_Rate = 47;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_NoSkill_Rate = 48;
inline constexpr quint32 BASEATTRIBUTENAME_Confusion_Rate = 49;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Confusion_Rate = 50;
inline constexpr quint32 BASEATTRIBUTENAME_Poison_Rate = 51;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Poison_Rate = 52;
inline constexpr quint32 BASEATTRIBUTENAME_Bleed_Rate = 53;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Bleed_Rate = 54;
inline constexpr quint32 BASEATTRIBUTENAME_Burn_Rate = 55;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Burn_Rate = 56;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Weakenattack_Rate = 57;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Weakendefence_Rate = 58;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Critaddtion_Damage_Rate = 44;
inline constexpr quint32 BASEATTRIBUTENAME_ST_LOSS_Rate = 59;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_ST_LOSS_Rate = 60;
inline constexpr quint32 BASEATTRIBUTENAME_HIG_TOXIC_Rate = 61;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_HIG_TOXIC_Rate = 62;
inline constexpr quint32 BASEATTRIBUTENAME_HURT_PULSE_Rate = 63;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_HURT_PULSE_Rate = 64;
inline constexpr quint32 BASEATTRIBUTENAME_BLEED2_Rate = 65;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_BLEED2_Rate = 66;
inline constexpr quint32 BASEATTRIBUTENAME_DIANXUE_Rate = 67;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_DIANXUE_Rate = 68;
inline constexpr quint32 BASEATTRIBUTENAME_Cripple_Rate = 69;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Cripple_Rate = 70;
inline constexpr quint32 BASEATTRIBUTENAME_Awe_Rate = 71;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Awe_Rate = 72;
inline constexpr quint32 BASEATTRIBUTENAME_Cripple1_Rate = 73;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Cripple1_Rate = 74;
inline constexpr quint32 BASEATTRIBUTENAME_Unification_Rate = 75;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Unification_Rate = 76;
inline constexpr quint32 BASEATTRIBUTENAME_Exorcise_Rate = 77;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Exorcise_Rate = 78;
inline constexpr quint32 BASEATTRIBUTENAME_Died_Rate = 79;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Died_Rate = 80;
inline constexpr quint32 BASEATTRIBUTENAME_Expel_Rate = 81;
inline constexpr quint32 BASEATTRIBUTENAME_Anti_Expel_Rate = 82;
inline constexpr quint32 BASEATTRIBUTENAME_ParaExpel = 83;
inline constexpr quint32 BASEATTRIBUTENAME_ImmParaExpel = 84;
inline constexpr quint32 BASEATTRIBUTENAME_ParaBlindness = 85;
inline constexpr quint32 BASEATTRIBUTENAME_ImmParaBlindness = 86;
inline constexpr quint32 BASEATTRIBUTENAME_Stone = 87;
inline constexpr quint32 BASEATTRIBUTENAME_ImmStone = 88;
inline constexpr quint32 BASEATTRIBUTENAME_Fake = 89;
inline constexpr quint32 BASEATTRIBUTENAME_ImmFake = 90;
inline constexpr quint32 BASEATTRIBUTENAME_AllSkill = 91;
inline constexpr quint32 BASEATTRIBUTENAME_ImmAllSkill = 92;
inline constexpr quint32 BASEATTRIBUTENAME_Moon = 93;
inline constexpr quint32 BASEATTRIBUTENAME_ImmMoon = 94;
inline constexpr quint32 BASEATTRIBUTENAME_Seal = 95;
inline constexpr quint32 BASEATTRIBUTENAME_ImmSeal = 96;
// 97 is left out, so here the effect has the even code and its counterpart the odd one: 98 and 99,
// then 204 and 205. Up to Seal it was the reverse, so odd or even does not tell which half of a
// pair a code is.
inline constexpr quint32 BASEATTRIBUTENAME_Holding = 98;
inline constexpr quint32 BASEATTRIBUTENAME_ImmHolding = 99;
inline constexpr quint32 BASEATTRIBUTENAME_NewEffect = 204;
inline constexpr quint32 BASEATTRIBUTENAME_ImmNewEffect = 205;
// Seven consecutive codes, 209 to 215, distinct from those of similar name: NewSpeed is 215 and
// Speed 11, NewNearAttack 211 and NearAttack 16. Code that handles one does not thereby handle the
// other.
inline constexpr quint32 BASEATTRIBUTENAME_NewHeathy = 209;
inline constexpr quint32 BASEATTRIBUTENAME_NewAttack = 210;
inline constexpr quint32 BASEATTRIBUTENAME_NewNearAttack = 211;
inline constexpr quint32 BASEATTRIBUTENAME_NewFarAttack = 212;
inline constexpr quint32 BASEATTRIBUTENAME_NewNearDefense = 213;
inline constexpr quint32 BASEATTRIBUTENAME_NewFarDefense = 214;
inline constexpr quint32 BASEATTRIBUTENAME_NewSpeed = 215;
inline constexpr quint32 BASEATTRIBUTENAME_Ice = 302;
inline constexpr quint32 BASEATTRIBUTENAME_ImmIce = 303;
inline constexpr quint32 BASEATTRIBUTENAME_ADD_FanShang = 304;
inline constexpr quint32 BASEATTRIBUTENAME_IMM_FanShang = 305;
inline constexpr quint32 BASEATTRIBUTENAME_FengDun = 308;
inline constexpr quint32 BASEATTRIBUTENAME_ImmFengDun = 309;
inline constexpr quint32 BASEATTRIBUTENAME_Penetrate = 310;
inline constexpr quint32 BASEATTRIBUTENAME_ImmPenetrate = 311;
inline constexpr quint32 BASEATTRIBUTENAME_FengFu = 312;
inline constexpr quint32 BASEATTRIBUTENAME_ImmFengFu = 313;
inline constexpr quint32 BASEATTRIBUTENAME_Block = 314;
inline constexpr quint32 BASEATTRIBUTENAME_ImmBlock = 315;
// Not the same as NoSkill_Rate and Anti_NoSkill_Rate, which are 47 and 48. Leaving off the suffix
// still compiles, but picks another attribute.
inline constexpr quint32 BASEATTRIBUTENAME_NoSkill = 316;
inline constexpr quint32 BASEATTRIBUTENAME_ImmNoSkill = 317;
// 318 is left out, and the parity turns once more: 319 with 320, 321 with 322 and 323 with 324
// have the effect on the odd code.
inline constexpr quint32 BASEATTRIBUTENAME_Charm = 319;
inline constexpr quint32 BASEATTRIBUTENAME_ImmCharm = 320;
inline constexpr quint32 BASEATTRIBUTENAME_DuFeng = 321;
inline constexpr quint32 BASEATTRIBUTENAME_ImmDuFeng = 322;
inline constexpr quint32 BASEATTRIBUTENAME_Weak = 323;
inline constexpr quint32 BASEATTRIBUTENAME_ImmWeak = 324;
// The four shield codes 325 to 328 are followed by a single ImmDefShield at 329, so "code plus
// one" does not find a counterpart within this group: 325 + 1 is just the next shield.
inline constexpr quint32 BASEATTRIBUTENAME_P_DefShield = 325;
inline constexpr quint32 BASEATTRIBUTENAME_Sec_P_DefShield = 326;
inline constexpr quint32 BASEATTRIBUTENAME_S_DefShield = 327;
inline constexpr quint32 BASEATTRIBUTENAME_Sec_S_DefShield = 328;
// A new code also needs an entry in BASEATTRIBUTENAMES and a text at the same position in
// STRING_COMMON::STRINGS_BASEATTRIBUTENAMES. Inserting into only one of the two lists would give
// every later attribute its neighbour's name.
inline constexpr quint32 BASEATTRIBUTENAME_ImmDefShield = 329;

// In the order of their names, STRING_COMMON::STRINGS_BASEATTRIBUTENAMES.
inline constexpr FixedList BASEATTRIBUTENAMES{BASEATTRIBUTENAME_Power,
                                              BASEATTRIBUTENAME_Agility,
                                              BASEATTRIBUTENAME_Intellect,
                                              BASEATTRIBUTENAME_Life,
                                              BASEATTRIBUTENAME_Speed,
                                              BASEATTRIBUTENAME_PowerGrow,
                                              BASEATTRIBUTENAME_AgilityGrow,
                                              BASEATTRIBUTENAME_IntellectGrow,
                                              BASEATTRIBUTENAME_LifeGrow,
                                              BASEATTRIBUTENAME_NearAttack,
                                              BASEATTRIBUTENAME_NearDefense,
                                              BASEATTRIBUTENAME_FarAttack,
                                              BASEATTRIBUTENAME_FarDefense,
                                              BASEATTRIBUTENAME_StrategyAttack,
                                              BASEATTRIBUTENAME_StrategyDefense,
                                              BASEATTRIBUTENAME_HitRate,
                                              BASEATTRIBUTENAME_DodgeRate,
                                              BASEATTRIBUTENAME_CritRate,
                                              BASEATTRIBUTENAME_BlockRate,
                                              BASEATTRIBUTENAME_PunchRate,
                                              BASEATTRIBUTENAME_HelpRate,
                                              BASEATTRIBUTENAME_HurtRate,
                                              BASEATTRIBUTENAME_AvoidhurtRate,
                                              BASEATTRIBUTENAME_WreckRate,
                                              BASEATTRIBUTENAME_AntiknockRate,
                                              BASEATTRIBUTENAME_AttachRate,
                                              BASEATTRIBUTENAME_DefenceRate,
                                              BASEATTRIBUTENAME_RecoverRate,
                                              BASEATTRIBUTENAME_MAXHP,
                                              BASEATTRIBUTENAME_HP,
                                              BASEATTRIBUTENAME_ProbabilityAdd,
                                              BASEATTRIBUTENAME_ResistanceAdd,
                                              BASEATTRIBUTENAME_MinusEffectAdd,
                                              BASEATTRIBUTENAME_MinusResistanceAdd,
                                              BASEATTRIBUTENAME_WeakenAttack,
                                              BASEATTRIBUTENAME_WeakenDefence,
                                              BASEATTRIBUTENAME_CtrlSilencerate,
                                              BASEATTRIBUTENAME_ImmctrlSilencerate,
                                              BASEATTRIBUTENAME_CritAttack,
                                              BASEATTRIBUTENAME_NoAttack_Rate,
                                              BASEATTRIBUTENAME_Anti_NoAttack_Rate,
                                              BASEATTRIBUTENAME_NoSkill_Rate,
                                              BASEATTRIBUTENAME_Anti_NoSkill_Rate,
                                              BASEATTRIBUTENAME_Confusion_Rate,
                                              BASEATTRIBUTENAME_Anti_Confusion_Rate,
                                              BASEATTRIBUTENAME_Poison_Rate,
                                              BASEATTRIBUTENAME_Anti_Poison_Rate,
                                              BASEATTRIBUTENAME_Bleed_Rate,
                                              BASEATTRIBUTENAME_Anti_Bleed_Rate,
                                              BASEATTRIBUTENAME_Burn_Rate,
                                              BASEATTRIBUTENAME_Anti_Burn_Rate,
                                              BASEATTRIBUTENAME_Anti_Weakenattack_Rate,
                                              BASEATTRIBUTENAME_Anti_Weakendefence_Rate,
                                              BASEATTRIBUTENAME_Anti_Critaddtion_Damage_Rate,
                                              BASEATTRIBUTENAME_ST_LOSS_Rate,
                                              BASEATTRIBUTENAME_Anti_ST_LOSS_Rate,
                                              BASEATTRIBUTENAME_HIG_TOXIC_Rate,
                                              BASEATTRIBUTENAME_Anti_HIG_TOXIC_Rate,
                                              BASEATTRIBUTENAME_HURT_PULSE_Rate,
                                              BASEATTRIBUTENAME_Anti_HURT_PULSE_Rate,
                                              BASEATTRIBUTENAME_BLEED2_Rate,
                                              BASEATTRIBUTENAME_Anti_BLEED2_Rate,
                                              BASEATTRIBUTENAME_DIANXUE_Rate,
                                              BASEATTRIBUTENAME_Anti_DIANXUE_Rate,
                                              BASEATTRIBUTENAME_Cripple_Rate,
                                              BASEATTRIBUTENAME_Anti_Cripple_Rate,
                                              BASEATTRIBUTENAME_Awe_Rate,
                                              BASEATTRIBUTENAME_Anti_Awe_Rate,
                                              BASEATTRIBUTENAME_Cripple1_Rate,
                                              BASEATTRIBUTENAME_Anti_Cripple1_Rate,
                                              BASEATTRIBUTENAME_Unification_Rate,
                                              BASEATTRIBUTENAME_Anti_Unification_Rate,
                                              BASEATTRIBUTENAME_Exorcise_Rate,
                                              BASEATTRIBUTENAME_Anti_Exorcise_Rate,
                                              BASEATTRIBUTENAME_Died_Rate,
                                              BASEATTRIBUTENAME_Anti_Died_Rate,
                                              BASEATTRIBUTENAME_Expel_Rate,
                                              BASEATTRIBUTENAME_Anti_Expel_Rate,
                                              BASEATTRIBUTENAME_ParaExpel,
                                              BASEATTRIBUTENAME_ImmParaExpel,
                                              BASEATTRIBUTENAME_ParaBlindness,
                                              BASEATTRIBUTENAME_ImmParaBlindness,
                                              BASEATTRIBUTENAME_Stone,
                                              BASEATTRIBUTENAME_ImmStone,
                                              BASEATTRIBUTENAME_Fake,
                                              BASEATTRIBUTENAME_ImmFake,
                                              BASEATTRIBUTENAME_AllSkill,
                                              BASEATTRIBUTENAME_ImmAllSkill,
                                              BASEATTRIBUTENAME_Moon,
                                              BASEATTRIBUTENAME_ImmMoon,
                                              BASEATTRIBUTENAME_Seal,
                                              BASEATTRIBUTENAME_ImmSeal,
                                              BASEATTRIBUTENAME_Holding,
                                              BASEATTRIBUTENAME_ImmHolding,
                                              BASEATTRIBUTENAME_NewEffect,
                                              BASEATTRIBUTENAME_ImmNewEffect,
                                              BASEATTRIBUTENAME_NewHeathy,
                                              BASEATTRIBUTENAME_NewAttack,
                                              BASEATTRIBUTENAME_NewNearAttack,
                                              BASEATTRIBUTENAME_NewFarAttack,
                                              BASEATTRIBUTENAME_NewNearDefense,
                                              BASEATTRIBUTENAME_NewFarDefense,
                                              BASEATTRIBUTENAME_NewSpeed,
                                              BASEATTRIBUTENAME_Ice,
                                              BASEATTRIBUTENAME_ImmIce,
                                              BASEATTRIBUTENAME_ADD_FanShang,
                                              BASEATTRIBUTENAME_IMM_FanShang,
                                              BASEATTRIBUTENAME_FengDun,
                                              BASEATTRIBUTENAME_ImmFengDun,
                                              BASEATTRIBUTENAME_Penetrate,
                                              BASEATTRIBUTENAME_ImmPenetrate,
                                              BASEATTRIBUTENAME_FengFu,
                                              BASEATTRIBUTENAME_ImmFengFu,
                                              BASEATTRIBUTENAME_Block,
                                              BASEATTRIBUTENAME_ImmBlock,
                                              BASEATTRIBUTENAME_NoSkill,
                                              BASEATTRIBUTENAME_ImmNoSkill,
                                              BASEATTRIBUTENAME_Charm,
                                              BASEATTRIBUTENAME_ImmCharm,
                                              BASEATTRIBUTENAME_DuFeng,
                                              BASEATTRIBUTENAME_ImmDuFeng,
                                              BASEATTRIBUTENAME_Weak,
                                              BASEATTRIBUTENAME_ImmWeak,
                                              BASEATTRIBUTENAME_P_DefShield,
                                              BASEATTRIBUTENAME_Sec_P_DefShield,
                                              BASEATTRIBUTENAME_S_DefShield,
                                              BASEATTRIBUTENAME_Sec_S_DefShield,
                                              BASEATTRIBUTENAME_ImmDefShield};
// Five of the codes above in an order of their own: 101, 11, 16, 17 and 21. MAXHP is at 0 here but
// at 28 in BASEATTRIBUTENAMES, and Speed at 1 instead of 4, so an index into this list must not be
// used to fetch a name; find the code in the long list first.
inline constexpr FixedList BASEATTRIBUTENAMESCOPY{BASEATTRIBUTENAME_MAXHP, BASEATTRIBUTENAME_Speed,
                                                  BASEATTRIBUTENAME_NearAttack, BASEATTRIBUTENAME_NearDefense,
                                                  BASEATTRIBUTENAME_StrategyDefense};

// Rewards by type and code, and the item that shows each.
inline constexpr FixedList REWARDID_TOMAINCODE{0u, 0u, 0u, 2u, 5u, 6u, 3u, 7u, 7u, 7u, 7u, 4u, 4u, 4u};
// Position i of this list, REWARDID_TOMAINCODE and REWARDID_DATA makes up one reward. Type 7 with
// code 5 is found at position 9, where the item is 14100063. RewardIDToTemplateID needs both
// numbers to match, so type 5 with code 1 gives 0, whereas GetFixedItemID returns 14100026 for
// type 5 whatever the code.
inline constexpr FixedList REWARDID_TOSUBCODE{0u, 1u, 2u, 0u, 0u,        0u,        0u,
                                              3u, 4u, 5u, 6u, 11100101u, 11100102u, 11200003u};
// The length of this list bounds the search through the two code lists, so all three must stay
// equally long, now 14; an extra entry here alone would make the search read past the end of the
// others. The first eleven items recur in REWARDIDNotInventory_DATA, the last three, of type 4, do
// not. A new reward that is no backpack item has to be entered there as well.
inline constexpr FixedList REWARDID_DATA{14100022u, 14100023u, 14100024u, 14100025u, 14100026u, 14100027u, 14100028u,
                                         14100061u, 14100062u, 14100063u, 14100064u, 14100043u, 14100044u, 14100045u};
// Those that are no items of a backpack.
inline constexpr FixedList REWARDIDNotInventory_DATA{14100022u, 14100023u, 14100024u, 14100025u, 14100026u, 14100027u,
                                                     14100028u, 14100061u, 14100062u, 14100063u, 14100064u};
// By kind of the server's base-info update; 0 where no item shows it.
inline constexpr FixedList REWARDID_DATA_MAIL{14100022u, 14100024u, 14100028u, 14100023u, 14100027u, 14100026u, 0u,
                                              14100061u, 14100062u, 14100063u, 14100064u, 14100025u, 0u,        0u,
                                              0u,        0u,        0u,        0u,        0u};

// The item that stands for a reward in the tables above, or 0.
quint32 RewardIDToTemplateID(quint32 type, quint32 code);

// The item whose icon and name show a reward; `articles` is the item table.
quint32 GetFixedItemID(qint32 type, qint32 code);
// GetFixedItemID answers 0 for type 4, so a caller that may meet this type has to come through
// here. As a template it needs no declaration of the item table in this header: any argument will
// do whose -> leads to a GetArticleIdByValue that accepts the code.
template <class Articles> quint32 GetItemIDByType(qint32 type, qint32 code, const Articles& articles) {
    // The item table is touched only for type 4. Type 7 with code 5 gives 14100063 without it, and
    // a type that has no rule, such as 1, gives back the code, which must then already be an item
    // id.
    return type == 4 ? articles->GetArticleIdByValue(code) : GetFixedItemID(type, code);
}
} // namespace CONST_COMMON
