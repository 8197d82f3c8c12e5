#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Container/THashMap.h"
#include "Foundation/TFeatures.h"
#include "Logics/Model.h"

#include <any>
#include <map>

class TQuest;
class TSignal;

// The state of the game: the player, one model of each feature, the pools from which readers and screens take their
// objects, and the signals between parts of the client that don't know each other.
//
// Nobody edits this file to bring a model or a pool to life. Its feature does, in the Feature.cpp of its own folder:
//
//     void FeatureMail(TFeatures& features) {
//         features.Add(Fills(&TLogicsCore::Mails));
//         features.Add(Fills(&TLogicsCore::PoolMail));
//     }
//
// The class is made without arguments, together with the core, which it can't reach meanwhile. If it has a method
// TimingUpdate, that runs once a frame.
class TLogicsCore {
public:
    TLogicsCore();
    ~TLogicsCore();

    void Update(); // once a frame, before the screens

    // The player, and what belongs to no single screen.
    Model<class TCharacter> Character; // its TimingUpdate: the cooldowns, then the temporary backpack
    Model<class TFriendDigests> Friends;
    Model<class TUnlocks> Unlocks;
    Replaceable<class TTitles> Titles;
    Replaceable<class TWarehouse> Warehouse;
    // Always empty. People and players of a scene are in PoolUIRoleCanMove, quests and heroes with the character.
    Model<class TNPCs> NPCs;
    Model<class TRoleDigests> RoleDigests;
    Model<class TQuests> Quests;
    Model<class TGenerals> General;
    // Team and group battles.
    Replaceable<class TGroupBattleData> GroupBattleData;
    Replaceable<class TTopTeamData> TopTeamData;
    // Social: friends, mail, marriage and mentorship.
    Model<class TMails> Mails;
    Replaceable<class TMentorship> Mentorship;
    Replaceable<class TNinjaRelationData> NinjaRelationData;
    // Hero practice and awakening.
    Model<class AwakenLogicDate> AwakenDate;
    Model<class TJorvaneLogicData> JorvaneLogicData;
    // Talents, star maps and emblems.
    Replaceable<class TMagicData> MagicData;
    Replaceable<class TNinjaTalentData> NinjaTalentData;
    // Equipment, smithy, jade and talismans.
    Model<class TTransmigrationAccessoryData> TransmigrationAccessoryData;
    // Shops, VIP and lottery.
    Model<class NewMallData> NewMallLogicData;
    Replaceable<class TLottery> Lottery;
    Replaceable<class TPlatformPrerogative> PlatformPrerogative;
    Replaceable<class ShopData> ShopLogicData;
    Replaceable<class TConsumeVipData> ConsumeVipData;
    // Summoned beasts and hero extras.
    Model<class TAntiAddiction> AntiAddiction;
    Model<class QuandrisSevrinData> SevrinData;
    Model<class TTongLingDatas> TongLingDatas;
    Model<class TZhenAoYiLogicData> ZhenAoYiLogicData;
    Model<QList<struct TTongLingRecord>> TongLingData; // the beasts, in the order shown
    Model<QList<class TAutoChangeFormInfo>> AutoChangeFormData;
    Replaceable<class TBloodFeteData> BloodFeteDatas;
    Replaceable<class TNijiaMysticData> NijiaMysticData;
    Replaceable<class TNinjaHostelData> NinjaHostelData;
    // Campaign and world map. The reader of the world bosses fills its four when there is one.
    Model<class TNodal> Nodal;
    Replaceable<class TGlobalboss> Globalboss;
    Replaceable<class TGlobalboss> GlobalbossNew;
    Replaceable<class TGlobalbossChapter> GlobalbossChapter;
    Replaceable<class TGlobalbossChapter> GlobalbossChapterNew;
    // Organization and guild wars.
    Replaceable<class TBaseOrganization> Organization;
    Replaceable<class TTopOrganizationData> TopOrganizationData;
    // Trials, towers and challenges.
    Model<class TRebirthRealmBaseData> RebirthRealmBaseData;
    Model<class TTransmigrationTrialData> TransmigrationTrialData;
    Model<class TabooData> TBooData;
    Model<class TUndertownLogicData> UndertownLogicData;
    Model<class TLostShenQiLogicData> LostShenQiLogicData;
    Replaceable<class TChallenge> Challenge;
    // PvP ladders and rivalries.
    Replaceable<class TChallengePlayers> StepChallengePlayers;
    Replaceable<class TChallengePlayers> SkipChallengePlayers;
    Replaceable<class TEliteRecord> EliteRecord;
    Replaceable<class TPalaceData> PalaceData;
    Replaceable<class TMasterRoad> MasterRoad;
    Replaceable<class TGlobalBattle> GlobalBattle;
    Replaceable<class TWorldMatch> WorldMatch;
    // Daily side features.
    Model<class TRamenData> RamenData;
    Model<class TTheWorldTreeLogicData> TheWorldTreeLogicData;
    Replaceable<class TKestorRoadData> KestorRoadData;
    Replaceable<class TKestorHelperData> KestorHelperData;
    // Activity framework and welfare rewards.
    Model<class TActivityModes> ActivityModes;
    Model<class TNewActivityModes> NewActivityModes;
    Replaceable<class TSystemActivities> SystemActivities;
    Replaceable<class TActivityThirdModes> ActivityThirdModes;
    Replaceable<class TFirstRechange_new_Model> FirstRechangeNewModel;
    Replaceable<class TActivityTaskData> ActivityTaskData;
    Replaceable<class TActiveRankDatas> ActiveRankDatas;
    Replaceable<class TActiveRankDataNew> ActiveRankDataNew;
    // Stand-alone event windows.
    Replaceable<class TActivitiesData> ActivitiesData;
    Replaceable<class TVipShop> VipShop;
    Replaceable<class TDice> Dice;
    Replaceable<class TConsumeRank> ConsumeRank;
    Replaceable<class TRechargeRank> RechargeRank;
    Replaceable<class TCommonRecharge> CommonRecharge;
    Replaceable<class TMorvath> Morvath;
    Replaceable<class TVipFreeBuy> VipFreeBuy;
    Replaceable<class TSeventhEvening> SeventhEvening;
    Replaceable<class TChristmasDay> ChristmasDay;
    Replaceable<class TDayRechargeGift> DayRechargeGift;
    // Seasonal and single-window event models.
    Replaceable<class THappyTreasure> HappyTreasure;
    Replaceable<class TGroupBuying> GroupBuying;
    Replaceable<class TRechargeExchange> RechargeExchange;
    Replaceable<class TOrangeEquipment> OrangeEquipment;
    Replaceable<class TMidAutumn> MidAutumn;
    Replaceable<class TDiscount> Discount;
    Replaceable<class TRechargeGive> RechargeGive;
    Replaceable<class TNationalDay> NationalDay;
    Replaceable<class TTreasureBox> TreasureBox;
    Replaceable<class TNinjiaVillageData> NinjiaVillageData;
    Replaceable<class THallowmas> Hallowmas;
    Replaceable<class TGuaGuaLe> GuaGuaLe;
    Replaceable<class TWishTree> WishTree;
    Replaceable<class TInviteFriend> InviteFriend;
    Replaceable<class TEverydaySale> EverydaySale;
    Replaceable<class TVipTreasure> VipTreasure;
    Replaceable<class TCrossServerSale> CrossServerSale;
    Replaceable<class TChristmasDatas> ChristmasDatas;
    Replaceable<class TBrazilCarnivalDatas> BrazilCarnivalDatas;
    Replaceable<class TNewYear> NewYear;
    Replaceable<class TActivityA> ActivityA;
    Replaceable<class TActivityB> ActivityB;
    Replaceable<class TSpringFestivalDatas> SpringFestivalDatas;
    Replaceable<class TValentineDayDatas> ValentineDayDatas;
    Replaceable<class TBlackMarket> BlackMarket;
    Replaceable<class TNinjaMeeting> NinjaMeeting;
    Replaceable<class TFightBossDatas> FightBossDatas;
    Replaceable<class TFortuneCat> FortuneCat;
    Replaceable<class TTowerLottery> TowerLottery;
    Replaceable<class TNinjaTreasureDatas> NinjaTreasureDatas;
    Replaceable<class TSingleTopUp> SingleTopUp;
    Replaceable<class TMayActiveDatas> MayActiveDatas;
    Replaceable<class TOneWorthThousand> OneWorthThousand;
    Replaceable<class TJuneActiveDatas> JuneActiveDatas;
    Replaceable<class TNinjaBank> NinjaBank;
    Replaceable<class TJulyActiveDatas> JulyActiveDatas;
    Replaceable<class TComeBack> ComeBack;
    Replaceable<class TDessertHouse> DessertHouse;
    Replaceable<class TAugustActiveDatas> AugustActiveDatas;
    Replaceable<class TNewLottery> NewLottery;
    Replaceable<class TSeptemberActiveDatas> SeptemberActiveDatas;
    Replaceable<class TOctActiveDatas> OctActiveDatas;
    Replaceable<class TDailyRecharge> DailyRecharge;
    Replaceable<class TCloudBuy> CloudBuy;
    Replaceable<class TFerrisWheel> FerrisWheel;
    Replaceable<class TNovActiveDatas> NovActiveDatas;
    Replaceable<class TDecActiveDatas> DecActiveDatas;
    Replaceable<class TDizozChristmas> DizozChristmas;
    Replaceable<class TJanActiveDatas> JanActiveDatas;
    Replaceable<class TFebActiveDatas> FebActiveDatas;
    Replaceable<class TMarchActiveDatas> MarchActiveDatas;
    Replaceable<class TMarchConsume> MarchConsume;
    Replaceable<class TAprilActiveDatas> AprilActiveDatas;
    Replaceable<class TCapsuleToys> CapsuleToys;
    Replaceable<class TGoldDigger> GoldDigger;
    Replaceable<class TMayActiveDatas_2015> MayActiveDatas2015;
    Replaceable<class TPersiaTrader> PersiaTrader;
    Replaceable<class TAncientTreasure> AncientTreasure;
    Replaceable<class TCornucopia> Cornucopia;
    Replaceable<class TGoldTree> GoldTree;
    Replaceable<class TAlchemyStudio> AlchemyStudio;
    Replaceable<class TGodWelfare> GodWelfare;
    Replaceable<class TIdolumFight> IdolumFight;
    Replaceable<class TTrassel> Trassel;
    Replaceable<class TExorcism> Exorcism;
    Replaceable<class TNinjaCrystal> NinjaCrystal;
    Replaceable<class TBossTreasure> BossTreasure;
    Replaceable<class TLoginGift> LoginGift;
    Replaceable<class TDailyFirstRecharge> DailyFirstRecharge;
    Replaceable<class TMoonFestivalDatas> MoonFestivalDatas;
    Replaceable<class TNationalDayDatas_2015> NationalDayDatas_2015;
    Replaceable<class THallowmasActiveDatas> HallowmasActiveDatas;
    Replaceable<class TWanSheng> WanSheng;
    Replaceable<class TThanksgivingDayDatas> ThanksgivingDayDatas;
    Replaceable<class TNov> Nov;
    Replaceable<class TChristmasDatas_2015> ChristmasDatas_2015;
    Replaceable<class TJanActiveDatas_2016> JanActiveDatas_2016;
    Replaceable<class TSignGift> SignGift;
    Replaceable<class TWanSheng2> WanSheng2;
    Replaceable<class TFateRoulette> FateRoulette;
    Replaceable<class TNov2016> Nov2016;
    Replaceable<class TNinjaFund> NinjaFund;
    Replaceable<class TCatWomen> CatWomen;
    Replaceable<class TWitchProving> WitchProving;
    Replaceable<class TChristmasDatas_2016> ChristmasDatas_2016;
    Replaceable<class TLotteryMachine> LotteryMachine;
    Replaceable<class TCreationAncestor> CreationAncestor;
    Replaceable<class TWorldCupDatas> WorldCupDatas;
    Replaceable<class TDouble11Mall> Double11Mall;
    Replaceable<class TSmelt> Smelt;

    // Pools, in the order in which they take back what nobody holds any more.
    Model<class TPoolCharacter> PoolCharacter;
    Model<class TPoolInventory> PoolInventory;
    Model<class TPoolQuest> PoolQuest;
    Model<class TPoolSkill> PoolSkill;
    Model<class TPoolBuff> PoolBuff;
    Model<class TPoolArena> PoolArena;
    Model<class TPoolTavern> PoolTavern;
    Model<class TPoolMail> PoolMail;
    Model<class TPoolCampaign> PoolCampaign;
    Model<class TPoolItem> PoolItem;
    Model<class TPoolCityDefend> PoolCityDefend;
    Model<class TPoolHyperString> PoolHyperString;
    Model<class TPoolTraitorAttack> PoolTraitorAttack;
    Model<class TPoolFriendRamen> PoolFriendRamen;
    Replaceable<class TPoolCrossServerReport> PoolCrossServerReport;
    Model<class TPoolPalaceReport> PoolPalaceReport;
    Model<class TPoolUIRoleCanMove> PoolUIRoleCanMove;
    Replaceable<class TPoolUISingleEquipment> PoolUISingleEquipment;
    Replaceable<class TPoolUIRewardItem> PoolUIRewardItem;
    Replaceable<class TPoolUILotteryNews> PoolUILotteryNews;
    Replaceable<class TPoolUINews> PoolUINews;
    Replaceable<class TPoolToastRecord> PoolToastRecord;
    Replaceable<class TPoolUIOrgMember> PoolUIOrgMember;
    Replaceable<class TPoolUIDiceLog> PoolUIDiceLog;
    Replaceable<class TPoolUIFish> PoolUIFish;

    // Small messages. Each destination has one reader, which gets them in the order of posting. Of those that nobody
    // reads the last thousand are kept.
    void SignalPost(quint32 destination, quint32 identifier, qint32 value = 0, std::any userData = {});
    Ptr<TSignal> SignalRetrieve(quint32 destination); // good until the next frame
    qint32 SignalCount() const;

    // Shared lists, changed in place.
    THashMap<quint32, quint32>& CounterLimit() { return FCounterLimit; } // the last value of each server counter
    QList<bool>& ButtonStatus() { return FButtonStatus; }                // of the lobby's bars, by shortcut type
    QList<quint32>& TongLingOpened() { return FTongLingOpened; }         // training cells

    // How far the map of the walkable scene is scrolled: a map's x minus this is a screen's x.
    double ScreenMapX() const { return FScreenMapX; }
    void SetScreenMapX(double x) { FScreenMapX = x; }
    double ScreenMapY() const { return FScreenMapY; }
    void SetScreenMapY(double y) { FScreenMapY = y; }
    // The player walks by itself, for this quest.
    bool AutoSearching() const { return FAutoSearch != 0; }
    quint32 AutoSearch() const { return FAutoSearch; } // which one: each time that he sets out it is another
    void SetAutoSearching(bool searching) { FAutoSearch = searching ? ++FAutoSearches : 0; }
    Ptr<TQuest> AutoSearchQuest() const;
    void SetAutoSearchQuest(TQuest* quest);
    qint32 PlayPlotState() const { return FPlayPlotState; } // PLOT_MODE_*
    void SetPlayPlotState(qint32 state) { FPlayPlotState = state; }
    qint32 BigDipperFreeTime() const { return FBigDipperFreeTime; } // attempts left
    void SetBigDipperFreeTime(qint32 count) { FBigDipperFreeTime = count; }
    qint32 CrossServerWarStatus() const { return FCrossServerWarStatus; }
    void SetCrossServerWarStatus(qint32 status) { FCrossServerWarStatus = status; }
    // The server has dropped the player on purpose: no notice, no reconnect.
    bool IsKicked() const { return FIsKicked; }
    void SetIsKicked(bool kicked) { FIsKicked = kicked; }
    bool IsShowAllUser() const { return FIsShowAllUser; } // other players in the scenes
    void SetIsShowAllUser(bool show) { FIsShowAllUser = show; }
    bool ShowMoreActivities() const { return FShowMoreActivities; }
    void SetShowMoreActivities(bool show) { FShowMoreActivities = show; }
    const QString& AutoFightString() const { return FAutoFightString; }
    void SetAutoFightString(const QString& text) { FAutoFightString = text; }
    quint32 PostIdentifier() const { return FPostIdentifier; } // of the last announcement
    void SetPostIdentifier(quint32 identifier) { FPostIdentifier = identifier; }

private:
    Ref<class TPoolSignal> FPoolSignal;
    std::map<quint32, QList<Held<TSignal>>> FSignals; // by destination, oldest first
    THashMap<quint32, quint32> FCounterLimit;
    QList<bool> FButtonStatus;
    QList<quint32> FTongLingOpened;
    double FScreenMapX = 0, FScreenMapY = 0;
    Held<TQuest> FAutoSearchQuest;
    quint32 FAutoSearch = 0, FAutoSearches = 0;
    bool FIsKicked = false, FIsShowAllUser = true, FShowMoreActivities = false;
    qint32 FPlayPlotState = 0, FBigDipperFreeTime = 0, FCrossServerWarStatus = 1;
    quint32 FPostIdentifier = 0;
    QString FAutoFightString = u""_s;
};
inline constexpr Single<TLogicsCore> SLogicsCore;

template <class P> TLogicsContent Fills(P TLogicsCore::*place) {
    using T = typename P::Class;
    TLogicsContent content;
    content.Fill = [place](TLogicsCore& core) { (core.*place).Fill(); };
    if constexpr (requires(T & target) { target.TimingUpdate(); })
        content.TimingUpdate = [place](TLogicsCore& core) { (core.*place)()->TimingUpdate(); };
    return content;
}
