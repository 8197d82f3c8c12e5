/*
 * Adds to the features what fills the lottery data and its news pool.
 */
#include "Logics/Lottery/TLottery.h"
#include "Logics/Lottery/TPoolUILotteryNews.h"
#include "Logics/TLogicsCore.h"

void FeatureLotteryData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Lottery));
    features.Add(Fills(&TLogicsCore::PoolUILotteryNews));
}
