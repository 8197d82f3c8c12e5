/*
 * Registers the feature that fills TBooData in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Taboo/TabooData.h"

void FeatureTabooData(TFeatures& features) { features.Add(Fills(&TLogicsCore::TBooData)); }
