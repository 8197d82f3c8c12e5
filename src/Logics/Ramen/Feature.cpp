/*
 * Adds the ramen data and the pool of friends' shops to the features.
 */
#include "Logics/Ramen/TRamenData.h"
#include "Logics/TLogicsCore.h"

void FeatureRamenData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::RamenData));
    features.Add(Fills(&TLogicsCore::PoolFriendRamen));
}
