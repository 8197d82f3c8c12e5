/*
 * Registers the feature that fills PoolTavern in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Tavern/TMoras.h"

void FeatureTavernData(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolTavern)); }
