/*
 * Registers the core's NijiaMysticData with the features through Fills.
 */
#include "Logics/NijiaMystic/TNijiaMysticData.h"
#include "Logics/TLogicsCore.h"

void FeatureNijiaMystic(TFeatures& features) { features.Add(Fills(&TLogicsCore::NijiaMysticData)); }
