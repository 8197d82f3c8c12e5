#include "Logics/Exercise/AncientTreasure/TAncientTreasure.h"
#include "Logics/Exercise/CapsuleToys/TCapsuleToys.h"
#include "Logics/Exercise/Christmas2016/TChristmasDatas_2016.h"
#include "Logics/Exercise/Cornucopia/TCornucopia.h"
#include "Logics/Exercise/DecActive/TDecActiveDatas.h"
#include "Logics/Exercise/FateRoulette/TFateRoulette.h"
#include "Logics/Exercise/FerrisWheel/TFerrisWheel.h"
#include "Logics/Exercise/FirstRecharge/TFirstRechange_new_Model.h"
#include "Logics/Exercise/FortuneCat/TFortuneCat.h"
#include "Logics/Exercise/GuaGuaLe/TGuaGuaLe.h"
#include "Logics/Exercise/HappyTreasure/THappyTreasure.h"
#include "Logics/Exercise/LotteryMachine/TLotteryMachine.h"
#include "Logics/Exercise/MoonFestival/TMoonFestivalDatas.h"
#include "Logics/Exercise/NewLottery/TNewLottery.h"
#include "Logics/Exercise/Pool/TPoolUINews.h"
#include "Logics/Exercise/TActiveRankDatas.h"
#include "Logics/Exercise/ThanksgivingDay/TThanksgivingDayDatas.h"
#include "Logics/Exercise/TowerLottery/TTowerLottery.h"
#include "Logics/TLogicsCore.h"

void FeatureExercise(TFeatures& features) {
    // Shared by several events.
    features.Add(Fills(&TLogicsCore::ActivityTaskData));
    features.Add(Fills(&TLogicsCore::ActiveRankDatas));
    features.Add(Fills(&TLogicsCore::ActiveRankDataNew));
    features.Add(Fills(&TLogicsCore::PoolUINews));
    // Events of several parts.
    features.Add(Fills(&TLogicsCore::DecActiveDatas));
    features.Add(Fills(&TLogicsCore::MayActiveDatas));
    features.Add(Fills(&TLogicsCore::AugustActiveDatas));
    features.Add(Fills(&TLogicsCore::ThanksgivingDayDatas));
    features.Add(Fills(&TLogicsCore::MoonFestivalDatas));
    features.Add(Fills(&TLogicsCore::NationalDayDatas_2015));
    features.Add(Fills(&TLogicsCore::ChristmasDatas_2016));
    // Draws, wheels and boards.
    features.Add(Fills(&TLogicsCore::NewLottery));
    features.Add(Fills(&TLogicsCore::LotteryMachine));
    features.Add(Fills(&TLogicsCore::Cornucopia));
    features.Add(Fills(&TLogicsCore::TowerLottery));
    features.Add(Fills(&TLogicsCore::GuaGuaLe));
    features.Add(Fills(&TLogicsCore::FateRoulette));
    features.Add(Fills(&TLogicsCore::CapsuleToys));
    features.Add(Fills(&TLogicsCore::FerrisWheel));
    features.Add(Fills(&TLogicsCore::AncientTreasure));
    features.Add(Fills(&TLogicsCore::HappyTreasure));
    features.Add(Fills(&TLogicsCore::FortuneCat));
    // What recharging brings.
    features.Add(Fills(&TLogicsCore::FirstRechangeNewModel));
}
