/*
 * Registers the magic data with the features, to fill its place in the logic core.
 */
#include "Logics/Magic/TMagicData.h"
#include "Logics/TLogicsCore.h"

void FeatureMagicData(TFeatures& features) { features.Add(Fills(&TLogicsCore::MagicData)); }
