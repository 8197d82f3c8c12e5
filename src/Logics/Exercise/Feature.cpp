/*
 * Registers the events with the features, one entry for each member of TLogicsCore. An entry names
 * the member through which other code reaches the event, as TFebActive3 does with
 * SLogicsCore->ActivityTaskData(). The work is split between two functions that don't call each
 * other and have no member in common, so both have to run for the whole set. A new event needs a
 * line in one of them, and its header above unless the type comes in through another one.
 */
#include "Logics/Exercise/ActivityA/TActivityA.h"
#include "Logics/Exercise/ActivityB/TActivityB.h"
#include "Logics/Exercise/AlchemyStudio/TAlchemyStudio.h"
#include "Logics/Exercise/AncientTreasure/TAncientTreasure.h"
#include "Logics/Exercise/AprilActive/TAprilActiveDatas.h"
#include "Logics/Exercise/BlackMarket/TBlackMarket.h"
#include "Logics/Exercise/BossTreasure/TBossTreasure.h"
#include "Logics/Exercise/BrazilCarnival/TBrazilCarnivalDatas.h"
#include "Logics/Exercise/CapsuleToys/TCapsuleToys.h"
#include "Logics/Exercise/CatWomen/TCatWomen.h"
#include "Logics/Exercise/Christmas2015/TChristmasDatas_2015.h"
#include "Logics/Exercise/Christmas2016/TChristmasDatas_2016.h"
#include "Logics/Exercise/CloudBuy/TCloudBuy.h"
#include "Logics/Exercise/ComeBack/TComeBack.h"
#include "Logics/Exercise/Cornucopia/TCornucopia.h"
#include "Logics/Exercise/CreationAncestor/TCreationAncestor.h"
#include "Logics/Exercise/CrossServerSale/TCrossServerSale.h"
#include "Logics/Exercise/DailyFirstRecharge/TDailyFirstRecharge.h"
#include "Logics/Exercise/DailyRecharge/TDailyRecharge.h"
#include "Logics/Exercise/DecActive/TDecActiveDatas.h"
#include "Logics/Exercise/DessertHouse/TDessertHouse.h"
#include "Logics/Exercise/Discount/TDiscount.h"
#include "Logics/Exercise/DizozChristmas/TDizozChristmas.h"
#include "Logics/Exercise/Double11Mall/TDouble11Mall.h"
#include "Logics/Exercise/EverydaySale/TEverydaySale.h"
#include "Logics/Exercise/Exorcism/TExorcism.h"
#include "Logics/Exercise/FateRoulette/TFateRoulette.h"
#include "Logics/Exercise/FebActive/TFebActiveDatas.h"
#include "Logics/Exercise/FerrisWheel/TFerrisWheel.h"
#include "Logics/Exercise/FightBoss/TFightBossDatas.h"
#include "Logics/Exercise/FirstRecharge/TFirstRechange_new_Model.h"
#include "Logics/Exercise/FortuneCat/TFortuneCat.h"
#include "Logics/Exercise/GodWelfare/TGodWelfare.h"
#include "Logics/Exercise/GoldDigger/TGoldDigger.h"
#include "Logics/Exercise/GoldTree/TGoldTree.h"
#include "Logics/Exercise/GroupBuying/TGroupBuying.h"
#include "Logics/Exercise/GuaGuaLe/TGuaGuaLe.h"
#include "Logics/Exercise/Hallowmas/THallowmas.h"
#include "Logics/Exercise/HallowmasActive/THallowmasActiveDatas.h"
#include "Logics/Exercise/HappyTreasure/THappyTreasure.h"
#include "Logics/Exercise/IdolumFight/TIdolumFight.h"
#include "Logics/Exercise/InviteFriend/TInviteFriend.h"
#include "Logics/Exercise/JanActive/TJanActiveDatas.h"
#include "Logics/Exercise/JanActive2016/TJanActiveDatas_2016.h"
#include "Logics/Exercise/JulyActive/TJulyActiveDatas.h"
#include "Logics/Exercise/JuneActive/TJuneActiveDatas.h"
#include "Logics/Exercise/LoginGift/TLoginGift.h"
#include "Logics/Exercise/LotteryMachine/TLotteryMachine.h"
#include "Logics/Exercise/MarchActive/TMarchActiveDatas.h"
#include "Logics/Exercise/MarchConsume/TMarchConsume.h"
#include "Logics/Exercise/MayActive2015/TMayActiveDatas_2015.h"
#include "Logics/Exercise/MidAutumn/TMidAutumn.h"
#include "Logics/Exercise/MoonFestival/TMoonFestivalDatas.h"
#include "Logics/Exercise/NationalDay/TNationalDay.h"
#include "Logics/Exercise/NewLottery/TNewLottery.h"
#include "Logics/Exercise/NewYear/TNewYear.h"
#include "Logics/Exercise/NinjaBank/TNinjaBank.h"
#include "Logics/Exercise/NinjaCrystal/TNinjaCrystal.h"
#include "Logics/Exercise/NinjaFund/TNinjaFund.h"
#include "Logics/Exercise/NinjaTreasure/TNinjaTreasureDatas.h"
#include "Logics/Exercise/NinjiaVillage/TNinjiaVillageData.h"
#include "Logics/Exercise/Nov/TNov.h"
#include "Logics/Exercise/Nov2016/TNov2016.h"
#include "Logics/Exercise/NovActive/TNovActiveDatas.h"
#include "Logics/Exercise/OctActive/TOctActiveDatas.h"
#include "Logics/Exercise/OneWorthThousand/TOneWorthThousand.h"
#include "Logics/Exercise/OrangeEquipment/TOrangeEquipment.h"
#include "Logics/Exercise/PersiaTrader/TPersiaTrader.h"
#include "Logics/Exercise/Pool/TPoolUINews.h"
#include "Logics/Exercise/RechargeExchange/TRechargeExchange.h"
#include "Logics/Exercise/RechargeGive/TRechargeGive.h"
#include "Logics/Exercise/SeptemberActive/TSeptemberActiveDatas.h"
#include "Logics/Exercise/SignGift/TSignGift.h"
#include "Logics/Exercise/SingleTopUp/TSingleTopUp.h"
#include "Logics/Exercise/Smelt/TSmelt.h"
#include "Logics/Exercise/SpringFestival/TSpringFestivalDatas.h"
#include "Logics/Exercise/TActiveRankDatas.h"
#include "Logics/Exercise/ThanksgivingDay/TThanksgivingDayDatas.h"
#include "Logics/Exercise/TowerLottery/TTowerLottery.h"
#include "Logics/Exercise/Trassel/TTrassel.h"
#include "Logics/Exercise/TreasureBox/TTreasureBox.h"
#include "Logics/Exercise/ValentineDay/TValentineDayDatas.h"
#include "Logics/Exercise/VipTreasure/TVipTreasure.h"
#include "Logics/Exercise/WanSheng/TWanSheng.h"
#include "Logics/Exercise/WanSheng2/TWanSheng2.h"
#include "Logics/Exercise/WishTree/TWishTree.h"
#include "Logics/Exercise/WitchProving/TWitchProving.h"
#include "Logics/Exercise/WorldCup/TWorldCupDatas.h"
#include "Logics/TLogicsCore.h"

// Begins with the objects that don't belong to a single event. TFebActive3, for one, fetches
// ActivityTaskData from SLogicsCore whenever its CanCollect runs and uses it without a null check,
// so that entry can't be dropped while FebActiveDatas stays.
void FeatureExercise(TFeatures& features) {
    // Shared by several events.
    features.Add(Fills(&TLogicsCore::ActivityTaskData));
    features.Add(Fills(&TLogicsCore::ActiveRankDatas));
    // An entry stands for a member and not for a header: this one and ActiveRankDatas are
    // registered apart, though only TActiveRankDatas.h above bears their name.
    features.Add(Fills(&TLogicsCore::ActiveRankDataNew));
    features.Add(Fills(&TLogicsCore::PoolUINews));
    // Events of several parts: of a month,
    features.Add(Fills(&TLogicsCore::JanActiveDatas));
    // A member of its own with a header of its own. It doesn't replace JanActiveDatas, and both
    // are registered.
    features.Add(Fills(&TLogicsCore::JanActiveDatas_2016));
    // One entry covers three events: TFebActiveDatas bundles TFebActive1, TFebActive2 and
    // TFebActive3, so the parts have no lines of their own.
    features.Add(Fills(&TLogicsCore::FebActiveDatas));
    features.Add(Fills(&TLogicsCore::MarchActiveDatas));
    features.Add(Fills(&TLogicsCore::AprilActiveDatas));
    // The one header above that is named after May belongs to the member below, so the type of
    // this one comes in through another header.
    features.Add(Fills(&TLogicsCore::MayActiveDatas));
    // Written without the underscore that JanActiveDatas_2016 and ChristmasDatas_2015 have. The
    // name has to match the member exactly.
    features.Add(Fills(&TLogicsCore::MayActiveDatas2015));
    features.Add(Fills(&TLogicsCore::JuneActiveDatas));
    features.Add(Fills(&TLogicsCore::JulyActiveDatas));
    // Has no header of its own name above, so its type comes in through another one.
    features.Add(Fills(&TLogicsCore::AugustActiveDatas));
    features.Add(Fills(&TLogicsCore::SeptemberActiveDatas));
    features.Add(Fills(&TLogicsCore::OctActiveDatas));
    features.Add(Fills(&TLogicsCore::NovActiveDatas));
    features.Add(Fills(&TLogicsCore::DecActiveDatas));
    // of a holiday,
    features.Add(Fills(&TLogicsCore::SpringFestivalDatas));
    features.Add(Fills(&TLogicsCore::BrazilCarnivalDatas));
    features.Add(Fills(&TLogicsCore::ValentineDayDatas));
    features.Add(Fills(&TLogicsCore::MoonFestivalDatas));
    // Not to be mixed up with NationalDay, a separate member that is registered further down among
    // the holidays of one part.
    features.Add(Fills(&TLogicsCore::NationalDayDatas_2015));
    // Hallowmas without the suffix is another member with another header, and FeatureExerciseGames
    // registers it among the fights.
    features.Add(Fills(&TLogicsCore::HallowmasActiveDatas));
    features.Add(Fills(&TLogicsCore::ThanksgivingDayDatas));
    // Three members for Christmas stand side by side, but the headers above are named only for the
    // two with a year. DizozChristmas is a fourth, among the small games.
    features.Add(Fills(&TLogicsCore::ChristmasDatas));
    features.Add(Fills(&TLogicsCore::ChristmasDatas_2015));
    features.Add(Fills(&TLogicsCore::ChristmasDatas_2016));
    // and others.
    features.Add(Fills(&TLogicsCore::NinjaTreasureDatas));
    // Brings two events at once, TFightBoss with the fights and TFightPoint with the cannons, so
    // neither is listed by itself.
    features.Add(Fills(&TLogicsCore::FightBossDatas));
    features.Add(Fills(&TLogicsCore::WorldCupDatas));
    // Holidays of one part.
    features.Add(Fills(&TLogicsCore::NewYear));
    // Another member without a header of its own name above.
    features.Add(Fills(&TLogicsCore::NinjaMeeting));
    features.Add(Fills(&TLogicsCore::MidAutumn));
    features.Add(Fills(&TLogicsCore::NationalDay));
    // What is paid in comes back.
    features.Add(Fills(&TLogicsCore::NinjaFund));
    features.Add(Fills(&TLogicsCore::NinjaBank));
    // Spelled Ninjia here, in its folder and in its header, so a search for Ninja misses it.
    features.Add(Fills(&TLogicsCore::NinjiaVillageData));
    features.Add(Fills(&TLogicsCore::GoldTree));
    // Draws, wheels and boards.
    features.Add(Fills(&TLogicsCore::NewLottery));
    features.Add(Fills(&TLogicsCore::LotteryMachine));
    features.Add(Fills(&TLogicsCore::Cornucopia));
    features.Add(Fills(&TLogicsCore::TowerLottery));
    features.Add(Fills(&TLogicsCore::GuaGuaLe));
    // Creates a TActivityTaskData for itself, so its tasks are kept apart from those in the shared
    // ActivityTaskData at the top.
    features.Add(Fills(&TLogicsCore::FateRoulette));
    features.Add(Fills(&TLogicsCore::CapsuleToys));
    features.Add(Fills(&TLogicsCore::FerrisWheel));
    features.Add(Fills(&TLogicsCore::AncientTreasure));
    features.Add(Fills(&TLogicsCore::HappyTreasure));
    features.Add(Fills(&TLogicsCore::FortuneCat));
    // What recharging brings.
    features.Add(Fills(&TLogicsCore::FirstRechangeNewModel));
}

// Goes on with the events that FeatureExercise doesn't name. Calling only one of the two would
// register FebActiveDatas without Exorcism, or the other way round.
void FeatureExerciseGames(TFeatures& features) {
    // Events with a pet, and shops.
    features.Add(Fills(&TLogicsCore::Nov));
    // Nov, Nov2016 and the bundle NovActiveDatas in FeatureExercise are three members with three
    // headers. A change to one leaves the others alone.
    features.Add(Fills(&TLogicsCore::Nov2016));
    features.Add(Fills(&TLogicsCore::CatWomen));
    features.Add(Fills(&TLogicsCore::BlackMarket));
    features.Add(Fills(&TLogicsCore::CrossServerSale));
    features.Add(Fills(&TLogicsCore::Discount));
    features.Add(Fills(&TLogicsCore::Double11Mall));
    // Has a gift for recharged gold besides its shop. That gift is part of the same object, so it
    // has no second entry among the recharging events below.
    features.Add(Fills(&TLogicsCore::EverydaySale));
    features.Add(Fills(&TLogicsCore::PersiaTrader));
    features.Add(Fills(&TLogicsCore::OneWorthThousand));
    features.Add(Fills(&TLogicsCore::Smelt));
    features.Add(Fills(&TLogicsCore::GroupBuying));
    features.Add(Fills(&TLogicsCore::CloudBuy));
    features.Add(Fills(&TLogicsCore::OrangeEquipment));
    // Bosses and fights.
    features.Add(Fills(&TLogicsCore::Exorcism));
    features.Add(Fills(&TLogicsCore::IdolumFight));
    features.Add(Fills(&TLogicsCore::WanSheng));
    // Separate from WanSheng, with its own header, and not a newer form that takes its place: both
    // are registered.
    features.Add(Fills(&TLogicsCore::WanSheng2));
    features.Add(Fills(&TLogicsCore::Hallowmas));
    features.Add(Fills(&TLogicsCore::WishTree));
    features.Add(Fills(&TLogicsCore::BossTreasure));
    features.Add(Fills(&TLogicsCore::GoldDigger));
    // For recharging, spending, signing in and coming back.
    features.Add(Fills(&TLogicsCore::RechargeGive));
    features.Add(Fills(&TLogicsCore::RechargeExchange));
    features.Add(Fills(&TLogicsCore::DailyRecharge));
    // The recharging events aren't all here: FirstRechangeNewModel, spelled with an n, is the last
    // entry of FeatureExercise.
    features.Add(Fills(&TLogicsCore::DailyFirstRecharge));
    features.Add(Fills(&TLogicsCore::SingleTopUp));
    features.Add(Fills(&TLogicsCore::ActivityA));
    features.Add(Fills(&TLogicsCore::ActivityB));
    features.Add(Fills(&TLogicsCore::MarchConsume));
    features.Add(Fills(&TLogicsCore::GodWelfare));
    features.Add(Fills(&TLogicsCore::LoginGift));
    features.Add(Fills(&TLogicsCore::SignGift));
    features.Add(Fills(&TLogicsCore::InviteFriend));
    features.Add(Fills(&TLogicsCore::ComeBack));
    features.Add(Fills(&TLogicsCore::VipTreasure));
    features.Add(Fills(&TLogicsCore::TreasureBox));
    // Small games.
    features.Add(Fills(&TLogicsCore::AlchemyStudio));
    // Its ActivityTask is a TDessertHouseTask, so a change made to that type for DessertHouse
    // reaches this event as well.
    features.Add(Fills(&TLogicsCore::DizozChristmas));
    features.Add(Fills(&TLogicsCore::DessertHouse));
    features.Add(Fills(&TLogicsCore::CreationAncestor));
    features.Add(Fills(&TLogicsCore::Trassel));
    features.Add(Fills(&TLogicsCore::WitchProving));
    // The other members that begin with Ninja, which are NinjaTreasureDatas, NinjaMeeting,
    // NinjaFund and NinjaBank, are registered in FeatureExercise.
    features.Add(Fills(&TLogicsCore::NinjaCrystal));
}
