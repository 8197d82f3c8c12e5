/*
 * Adds to the features what Fills makes of TLogicsCore's PoolHyperString member.
 */
#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"

void FeatureHyperStrings(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolHyperString)); }
