/*
 * Adds the entry for ConsumeVipData of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Vip/TConsumeVipData.h"

void FeatureVipData(TFeatures& features) { features.Add(Fills(&TLogicsCore::ConsumeVipData)); }
