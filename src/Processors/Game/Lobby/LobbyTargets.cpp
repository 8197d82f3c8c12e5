/*
 * Finds the feature that a button or a jump leads to, with two constant tables and two lookups.
 * LobbyTarget turns a button's position and type into the class name of a feature. LobbyPanel
 * turns a panel number into such a position and type, plus a sub value; its result can be handed
 * to LobbyTarget, so both ways end in the same table. For example, POPTIP_Goto_Tavern gives
 * POSITION_Additional with TYPE_Additional_Tavern, and these give TProcessorTavern. Nothing here
 * changes at run time, so the calls can come in any order.
 */
#include "Processors/Game/Lobby/LobbyTables.h"

#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_POPTIPS.h"

using namespace CONST_POPTIPS;
using namespace CONST_SHORTCUTS;

namespace {
// One row for each button that has a feature of its own. Position and type together are the key,
// and the search takes the first row that fits, so a second row with the same pair would never be
// reached. The class may repeat: TProcessorSmithy stands behind a button of POSITION_Function and
// one of POSITION_Constantly, and seven DragonBoat events share TProcessorCommonRecharge. The
// order of the rows matters only for equal pairs. A new button needs a row here unless the
// fallbacks in LobbyTarget already give the right class.
constexpr struct {
    // Neither number is enough alone: POSITION_Map and POSITION_Active_Special each have a CDK
    // type of their own, and each belongs with its own position. A type under the wrong position
    // compiles all the same, as both are plain quint32, and the row then answers for another
    // button or for none.
    quint32 Position, Type;
    // The name is plain text, so the compiler can't notice a misspelt or renamed class. It has to
    // be written exactly as the class is, and the prefixes differ: some names begin with TPressor
    // and not TProcessor, as TPressorWindowNewMall does.
    Text Class;
} Targets[] = {
    {POSITION_Function, TYPE_Function_Heros, u"TProcessorHeros"},
    {POSITION_Function, TYPE_Function_Star, u"TProcessorGeneralStar"},
    {POSITION_Function, TYPE_Function_TacticalDeployment, u"TProcessorTacticalDeployment"},
    {POSITION_Function, TYPE_Function_Backpack, u"TProcessorBackpack"},
    {POSITION_Function, TYPE_Function_Treasure, u"TProcessorTalisman"},
    {POSITION_Function, TYPE_Function_SummonPet, u"TProcessorPet"},
    {POSITION_Function, TYPE_Function_Strengthen, u"TProcessorSmithy"},
    {POSITION_Function, TYPE_Function_Mail, u"TProcessorMail"},
    {POSITION_Function, TYPE_Function_TongLing, u"TPressorWindowTongLing"},
    {POSITION_Function, TYPE_Function_OrganiZation, u"TProcessorOrganization"},
    {POSITION_Function, TYPE_Function_InheritPractice, u"TProcessorNinJaPractice"},
    {POSITION_Function, TYPE_Function_Homeland, u"TProcessorHomeland"},

    {POSITION_Activity, TYPE_Activity_Arena, u"TProcessorArena"},
    {POSITION_Activity, TYPE_Activity_KillHeros, u"TProcessorKillHeros"},
    {POSITION_Activity, TYPE_Activity_Sign, u"TProcessorDailySign"},
    {POSITION_Activity, TYPE_Activity_CopyHero, u"TProcessorCopyClassroom"},
    {POSITION_Activity, TYPE_Activity_TreasureMap, u"TProcessorTreasureMap"},
    {POSITION_Activity, TYPE_Activity_DizozHero, u"TProcessorDizozHero"},
    {POSITION_Activity, TYPE_Activity_Mall, u"TPressorWindowNewMall"},
    {POSITION_Activity, TYPE_Activity_DailyQuest, u"TProcessorDailyQuest"},
    {POSITION_Activity, TYPE_Activity_DailyActivity, u"TProcessorDailyActivity"},
    {POSITION_Activity, TYPE_Activity_KestorRoad, u"TProcessorKestorRoad"},
    {POSITION_Activity, TYPE_Activity_Slave, u"TProcessorMentorship"},
    {POSITION_Activity, TYPE_Activity_SevenKing, u"TProcessorSevenKing"},
    {POSITION_Activity, TYPE_Activity_CrossServerWar, u"TProcessorCrossServerWar"},
    {POSITION_Activity, TYPE_Activity_Magic, u"TProcessorMagic"},
    {POSITION_Activity, TYPE_Activity_Moutain, u"TProcessorMagic"},
    {POSITION_Activity, TYPE_Activity_Tower, u"TProcessorTower"},
    {POSITION_Activity, TYPE_Activity_DailyWelfare, u"TProcessorDailyWelfare"},
    {POSITION_Activity, TYPE_Activity_Palace, u"TProcessorPalace"},
    {POSITION_Activity, TYPE_Activity_NijiaStar, u"TProcessorNijiaStar"},
    {POSITION_Activity, TYPE_Activity_Ramen, u"TProcessorRamen"},
    {POSITION_Activity, TYPE_Activity_TopOrganization, u"TProcessorTopOrganization"},
    {POSITION_Activity, TYPE_Activity_GroupBattle, u"TProcessorGroupBattle"},
    {POSITION_Activity, TYPE_Activity_Laboratory, u"TProcessorWindowBloodSoulPurgatoryMain"},
    {POSITION_Activity, TYPE_Activity_SixFairy, u"TProcessorWindowSixFairyMain"},
    {POSITION_Activity, TYPE_Activity_RebirthRealm, u"TProcessorWindowRebirthRealmAllManager"},
    {POSITION_Activity, TYPE_Activity_NijiaMystic, u"TProcessorNijiaMystic"},
    {POSITION_Activity, TYPE_Activity_TopTeam, u"TProcessorTopTeam"},
    {POSITION_Activity, TYPE_Activity_KestorHelper, u"TProcessorKestorHelper"},
    {POSITION_Activity, TYPE_Activity_Choose, u"TProcessorWorldMap"},
    {POSITION_Activity, TYPE_Activity_NinjaRelation, u"TProcessorNinjaRelationship"},
    {POSITION_Activity, TYPE_Activity_NinjaHostel, u"TProcessorNinjaHostel"},
    {POSITION_Activity, TYPE_Activity_BloodFete, u"TProcessorWindowBloodFeteMainManageClass"},
    {POSITION_Activity, TYPE_Activity_EpicEquip, u"TProcessorTransmigrationTrial"},
    {POSITION_Activity, TYPE_Activity_Taboo, u"TPressorWindowTaboo"},
    {POSITION_Activity, TYPE_Activity_Awaken, u"TProcessorWindowManAwaken"},
    {POSITION_Activity, TYPE_Activity_TransmigrationAccessory, u"TProcessorTransmigrationAccessory"},
    {POSITION_Activity, TYPE_Activity_Jorvane, u"TProcessorWindowManJorvane"},
    {POSITION_Activity, TYPE_Activity_TheWorldTree, u"TProcessorWindowTheWorldTree"},
    {POSITION_Activity, TYPE_Activity_Undertown, u"TProcessorUndertown"},
    {POSITION_Activity, TYPE_Activity_LostShenQi, u"TProcessorLostShenQiMain"},
    {POSITION_Activity, TYPE_Activity_Wing, u"TProcessorWing"},
    {POSITION_Activity, TYPE_Activity_Challenge, u"TProcessorChallenge"},
    {POSITION_Activity, TYPE_Activity_Illustrated, u"TProcessorIllustrated"},
    {POSITION_Activity, TYPE_Activity_Aline, u"TProcessorAlien"},
    {POSITION_Activity, TYPE_Activity_KingWar, u"TProcessorKingWar"},
    {POSITION_Activity, TYPE_Activity_Medal, u"TProcessorMedal"},
    {POSITION_Activity, TYPE_Activity_InviteCode, u"TProcessorInviteCode"},
    {POSITION_Activity, TYPE_Activity_WuXing, u"TProcessorWuxing"},
    {POSITION_Activity, TYPE_Activity_GlobalBattle, u"TProcessorGlobalBattle"},
    {POSITION_Activity, TYPE_Activity_Emblem, u"TProcessorEmblem"},
    {POSITION_Activity, TYPE_Activity_WorldMatch, u"TProcessorWorldMatch"},
    {POSITION_Activity, TYPE_Activity_SummonBattle, u"TProcessorSummonBattle"},
    {POSITION_Activity, TYPE_Activity_NinjaTalent, u"TProcessorNinjaTalent"},
    {POSITION_Activity, TYPE_Activity_ChallengCamp, u"TProcessorChallengeCamp"},
    {POSITION_Activity, TYPE_Activity_GlobalBoss, u"TProcessorGlobalBossMain"},
    {POSITION_Activity, TYPE_Activity_Recruit, u"TProcessorRecruit"},
    {POSITION_Activity, TYPE_Activity_CrossSlave, u"TProcessorSlave"},

    {POSITION_Active_Special, TYPE_Active_Special_CDK, u"TProcessorCDK"},
    {POSITION_Active_Special, TYPE_Active_Special_Discord, u"TProcessorDiscord"},

    {POSITION_ActiveList, TYPE_ActiveList_RechageCashBack, u"TProcessorRechargeCashback"},
    {POSITION_ActiveList, TYPE_ActiveList_FirstRecharge, u"TProcessorFirstRecharge"},
    {POSITION_ActiveList, TYPE_ActiveList_Recharge, u"TProcessorRecharge"},
    {POSITION_ActiveList, TYPE_ActiveList_Wonderful, u"TProcessorWonderfulActivity"},

    {POSITION_Avatar, TYPE_Avatar_Hero, u"TProcessorProtagonist"},
    {POSITION_Avatar, TYPE_Avatar_Military, u"TProcessorProtagonist"},
    {POSITION_Avatar, TYPE_Avatar_VIP, u"TProcessorVIP"},
    {POSITION_Avatar, TYPE_Avatar_Pet, u"TProcessorPet"},
    {POSITION_Avatar, TYPE_Avatar_Promote, u"TProcessorShinobidoPractise"},

    {POSITION_AvatarIcons, TYPE_AvatarIcon_Welfare, u"TProcessorPrerogative"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_ObligatoryCourses, u"TProcessorKestorRoad"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_OstrelMeimei, u"TProcessorOstrelMM"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_QuandrisSevrin, u"TProcessorQuandrisSevrin"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_OnLineGift, u"TProcessorOnLineLiBao"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_Marlo, u"TProcessorMarloSiMiDa"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_Kiroba, u"TProcessorAccountTransfer"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_AccountLock, u"TProcessorActivityManager"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_Rank, u"TProcessorRank"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_VipWelfare, u"TProcessorVipWelfare"},
    {POSITION_AvatarIcons, TYPE_AvatarIcon_Micrologin, u"TProcessorMicrologinLibao"},

    {POSITION_Constantly, TYPE_Constantly_Strengthen, u"TProcessorSmithy"},
    {POSITION_Constantly, TYPE_Constantly_Arena, u"TProcessorArena"},
    {POSITION_Constantly, TYPE_Constantly_BigDipper, u"TProcessorBigDipper"},
    {POSITION_Constantly, TYPE_Constantly_Slave, u"TProcessorMentorship"},
    {POSITION_Constantly, TYPE_Constantly_TongLing, u"TPressorWindowTongLing"},

    {POSITION_Map, TYPE_Map_EnterWorldMap, u"TProcessorWorldMap"},
    {POSITION_Map, TYPE_Map_Mail, u"TProcessorMail"},
    {POSITION_Map, TYPE_Map_Quest, u"TProcessorQuest"},
    {POSITION_Map, TYPE_Map_Friend, u"TProcessorFriend"},
    {POSITION_Map, TYPE_Map_CDK, u"TProcessorCDK"},

    {POSITION_Additional, TYPE_Additional_Tavern, u"TProcessorTavern"},
    {POSITION_Additional, TYPE_Additional_Jade, u"TProcessorJade"},
    {POSITION_Additional, TYPE_Additional_MakeEquip, u"TProcessorMakeEquip"},
    {POSITION_Additional, TYPE_Additional_MakeEquipAdvanced, u"TProcessorEquipAdvanced"},
    {POSITION_Additional, TYPE_Additional_Accessory, u"TProcessorWindowAccessoryMain"},

    // Events with windows of their own. All others belong to the manager of events.
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat2, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat3, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat4, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat5, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat6, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DragonBoat7, u"TProcessorCommonRecharge"},
    {POSITION_NewActiveList, TYPE_NewActiveList_ConsumeRank, u"TProcessorConsumeRank"},
    {POSITION_NewActiveList, TYPE_NewActiveList_SeventhEvening, u"TProcessorSeventhEvening"},
    {POSITION_NewActiveList, TYPE_NewActiveList_RechargeRank, u"TProcessorRechargeRank"},
    {POSITION_NewActiveList, TYPE_NewActiveList_LevelGifts, u"TProcessorHeroLevelGifts"},
    {POSITION_NewActiveList, TYPE_NewActiveList_Lottery, u"TProcessorLottery"},
    {POSITION_NewActiveList, TYPE_NewActiveList_SystemActivity, u"TProcessorSystemActivity"},
    {POSITION_NewActiveList, TYPE_NewActiveList_FrogWallet, u"TProcessorFrogWallet"},
    {POSITION_NewActiveList, TYPE_NewActiveList_VipShop, u"TProcessorVipShop"},
    {POSITION_NewActiveList, TYPE_NewActiveList_Dice, u"TProcessorDice"},
    {POSITION_NewActiveList, TYPE_NewActiveList_Morvath, u"TProcessorMorvath"},
    {POSITION_NewActiveList, TYPE_NewActiveList_VIPFreeBuy, u"TProcessorVIPFreeBuy"},
    {POSITION_NewActiveList, TYPE_NewActiveList_BindEmail, u"TProcessorBindEmail"},
    {POSITION_NewActiveList, TYPE_NewActiveList_DayRechargeGift, u"TProcessorDayRechargeGift"},
    {POSITION_ActiveListThird, TYPE_ActiveListThird_ChristmasDay, u"TProcessorChristmasDay"},
    {POSITION_ActiveListThird, TYPE_ActiveListThird_LeadLevelGifts, u"TProcessorLeadLevelGifts"},
};

// The jumps to a feature by panel number, again with the first match counting. A row names a
// button and not a class, so the class is written only in Targets: change it there and the jump
// follows. This also means that each pair used here needs its row in Targets or a fallback in
// LobbyTarget, or the jump would come out with an empty name. Two panels may lead to the same
// button, as POPTIP_Goto_Heros and POPTIP_Goto_Title do, with the same sub value too.
constexpr struct {
    // A panel with no row is unknown to LobbyPanel, which then gives back nothing; a new
    // CONST_POPTIPS number leads nowhere until it is listed.
    quint32 Panel;
    // Position, type and sub value, in this order. The third is what tells two jumps to one button
    // apart: POPTIP_Goto_OrganiZation and POPTIP_Goto_GodTree name the same button, but the first
    // carries 0 and the second 3. LobbyTarget takes no sub value, so it can't change which class
    // is found; the caller has to pass it on by itself if the feature is to see it.
    TLobbyLink Link;
} Panels[] = {
    {POPTIP_Goto_Strengthen, {POSITION_Function, TYPE_Function_Strengthen, 0}},
    {POPTIP_Goto_AvaterHead, {POSITION_Avatar, TYPE_Avatar_Military, 1}},
    {POPTIP_Goto_TacticalDeployment, {POSITION_Function, TYPE_Function_TacticalDeployment, 0}},
    {POPTIP_Goto_GeneralStar, {POSITION_Function, TYPE_Function_Star, 0}},
    {POPTIP_Goto_Backpack, {POSITION_Function, TYPE_Function_Backpack, 0}},
    {POPTIP_Goto_Ramen, {POSITION_Activity, TYPE_Activity_Ramen, 0}},
    {POPTIP_Goto_OrganiZation, {POSITION_Function, TYPE_Function_OrganiZation, 0}},
    {POPTIP_Goto_SummonPet, {POSITION_Function, TYPE_Function_SummonPet, 0}},
    {POPTIP_Goto_Friend, {POSITION_Map, TYPE_Map_Friend, 0}},
    {POPTIP_Goto_Heros, {POSITION_Function, TYPE_Function_Heros, 0}},
    {POPTIP_Goto_Arena, {POSITION_Activity, TYPE_Activity_Arena, 0}},
    {POPTIP_Goto_Tavern, {POSITION_Additional, TYPE_Additional_Tavern, 0}},
    {POPTIP_Goto_KillHeros, {POSITION_Activity, TYPE_Activity_KillHeros, 0}},
    {POPTIP_Goto_BigMap, {POSITION_Map, TYPE_Map_EnterWorldMap, 0}},
    {POPTIP_Goto_DizozNijia, {POSITION_Activity, TYPE_Activity_DizozHero, 0}},
    {POPTIP_Goto_Talisman, {POSITION_Function, TYPE_Function_Treasure, 0}},
    {POPTIP_Goto_Jade, {POSITION_Additional, TYPE_Additional_Jade, 0}},
    {POPTIP_Goto_TreasureMap, {POSITION_Activity, TYPE_Activity_TreasureMap, 0}},
    {POPTIP_Goto_Sign, {POSITION_Activity, TYPE_Activity_Sign, 0}},
    {POPTIP_Goto_DailyQuest, {POSITION_Activity, TYPE_Activity_DailyQuest, 0}},
    {POPTIP_Goto_Mall, {POSITION_Activity, TYPE_Activity_Mall, 0}},
    {POPTIP_Goto_CopyHero, {POSITION_Activity, TYPE_Activity_CopyHero, 0}},
    {POPTIP_Goto_MakeEquip, {POSITION_Additional, TYPE_Additional_MakeEquip, 0}},
    {POPTIP_Goto_DailyActivity, {POSITION_Activity, TYPE_Activity_DailyActivity, 0}},
    {POPTIP_Goto_Mentorship, {POSITION_Activity, TYPE_Activity_Slave, 0}},
    {POPTIP_Goto_DailyWelfare, {POSITION_Activity, TYPE_Activity_DailyWelfare, 0}},
    {POPTIP_Goto_Tower, {POSITION_Activity, TYPE_Activity_Tower, 0}},
    {POPTIP_Goto_Magic_Moutain, {POSITION_Activity, TYPE_Activity_Moutain, 1}},
    {POPTIP_Goto_Magic, {POSITION_Activity, TYPE_Activity_Magic, 0}},
    {POPTIP_Goto_Title, {POSITION_Function, TYPE_Function_Heros, 0}},
    {POPTIP_Goto_NijiaStar, {POSITION_Activity, TYPE_Activity_NijiaStar, 0}},
    {POPTIP_Goto_SevenKing, {POSITION_Activity, TYPE_Activity_SevenKing, 0}},
    {POPTIP_Goto_CrossServerWar, {POSITION_Activity, TYPE_Activity_CrossServerWar, 0}},
    {POPTIP_Goto_InheritPractice, {POSITION_Function, TYPE_Function_InheritPractice, 0}},
    {POPTIP_Goto_Campaign, {POSITION_Activity, TYPE_Activity_Choose, 0}},
    {POPTIP_Goto_NijiaMystic, {POSITION_Activity, TYPE_Activity_NijiaMystic, 0}},
    {POPTIP_Goto_SixFairy, {POSITION_Activity, TYPE_Activity_SixFairy, 0}},
    {POPTIP_Goto_BloodSoulPurgatory, {POSITION_Activity, TYPE_Activity_Laboratory, 0}},
    {POPTIP_Goto_Vip, {POSITION_Avatar, TYPE_Avatar_VIP, 0}},
    {POPTIP_Goto_GodTree, {POSITION_Function, TYPE_Function_OrganiZation, 3}},
    {POPTIP_Goto_GroupBattle, {POSITION_Activity, TYPE_Activity_GroupBattle, 0}},
    {POPTIP_Goto_TopOrganization, {POSITION_Activity, TYPE_Activity_TopOrganization, 0}},
    {POPTIP_Goto_TopTeam, {POSITION_Activity, TYPE_Activity_TopTeam, 0}},
    {POPTIP_Goto_BloodFete, {POSITION_Activity, TYPE_Activity_BloodFete, 0}},
    {POPTIP_Goto_Taboo, {POSITION_Activity, TYPE_Activity_Taboo, 0}},
    {POPTIP_Goto_Wing, {POSITION_Activity, TYPE_Activity_Wing, 0}},
    {POPTIP_Goto_Challenge, {POSITION_Activity, TYPE_Activity_Challenge, 0}},
};
} // namespace

// Looks the panel up from the top of the table and hands out a copy of its link. An empty optional
// means there is no such panel, so callers must test the result before using it. The link's
// position and type still have to go through LobbyTarget to become a class name.
std::optional<TLobbyLink> LobbyPanel(quint32 panel) {
    // The rows' type has no name, so a generic lambda picks the number to compare, where a pointer
    // to member would need the type written out.
    const auto* found = std::ranges::find(Panels, panel, [](const auto& each) { return each.Panel; });
    // For a number that isn't listed the search ends one past the last row, where nothing may be
    // read.
    if (found == std::end(Panels)) return {};
    return found->Link;
}

// The exact pair comes first and the fallbacks after it. The other way round, the events with
// windows of their own would all end at the manager: TYPE_NewActiveList_Lottery has a row and
// gives TProcessorLottery, while a type of POSITION_NewActiveList with no row falls through to
// TProcessorActivityManager. An unknown type at a position such as POSITION_Map fits nothing and
// gives an empty name, so callers must be ready for one.
Text LobbyTarget(quint32 position, quint32 type) {
    const auto* found =
        std::ranges::find_if(Targets, [&](const auto& each) { return each.Position == position && each.Type == type; });
    if (found != std::end(Targets)) return found->Class;
    // This position has no rows in Targets, so all its buttons share the one class, whatever their
    // type. A row added for one of them would win over this line.
    if (position == POSITION_ActiveListSecondary) return u"TProcessorGiftBag";
    // Only these two positions fall back to the manager. POSITION_ActiveList isn't among them, so
    // its buttons need a row each.
    const bool event = position == POSITION_NewActiveList || position == POSITION_ActiveListThird;
    // An event type added later needs no row: it goes to the manager by itself until a window of
    // its own is listed. The empty Text is the agreed sign for no feature.
    return event ? Text(u"TProcessorActivityManager") : Text();
}
