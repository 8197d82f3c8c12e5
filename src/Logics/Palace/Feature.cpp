/*
 * Adds the palace data and its report pool, both members of TLogicsCore, to the features.
 */
#include "Logics/Palace/TPalaceData.h"
#include "Logics/TLogicsCore.h"

void FeaturePalaceData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::PalaceData));
    features.Add(Fills(&TLogicsCore::PoolPalaceReport));
}
