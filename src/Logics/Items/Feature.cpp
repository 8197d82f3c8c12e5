/*
 * Adds to the features what fills the item and reward cell pools of TLogicsCore.
 */
#include "Logics/Items/TPoolItem.h"
#include "Logics/Items/TPoolUIRewardItem.h"
#include "Logics/TLogicsCore.h"

void FeatureItems(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PoolItem));
    features.Add(Fills(&TLogicsCore::PoolUIRewardItem));
}
