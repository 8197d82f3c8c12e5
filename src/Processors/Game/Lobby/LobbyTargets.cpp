#include "Processors/Game/Lobby/LobbyTables.h"

#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

namespace {
constexpr struct {
    quint32 Position, Type;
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
} // namespace

Text LobbyTarget(quint32 position, quint32 type) {
    const auto* found =
        std::ranges::find_if(Targets, [&](const auto& each) { return each.Position == position && each.Type == type; });
    if (found != std::end(Targets)) return found->Class;
    if (position == POSITION_ActiveListSecondary) return u"TProcessorGiftBag";
    const bool event = position == POSITION_NewActiveList || position == POSITION_ActiveListThird;
    return event ? Text(u"TProcessorActivityManager") : Text();
}
