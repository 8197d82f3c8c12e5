/*
 * Registers the features that fill TLogicsCore::Dice and TLogicsCore::PoolUIDiceLog.
 */
#include "Logics/Exercise/Dice/TPoolUIDiceLog.h"
#include "Logics/TLogicsCore.h"

void FeatureDiceModel(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::Dice));
    features.Add(Fills(&TLogicsCore::PoolUIDiceLog));
}
