/*
 * Registers the filling of the buff pool in the logics core.
 */
#include "Logics/Buffs/TBuff.h"
#include "Logics/TLogicsCore.h"

void FeatureBuffs(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolBuff)); }
