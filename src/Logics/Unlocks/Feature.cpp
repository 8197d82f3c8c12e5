/*
 * Adds the entry for Unlocks of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Unlocks/TUnlocks.h"

void FeatureUnlocks(TFeatures& features) { features.Add(Fills(&TLogicsCore::Unlocks)); }
