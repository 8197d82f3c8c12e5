#include "Logics/CrossServerWar/TToastRecord.h"
#include "Logics/TLogicsCore.h"

void FeatureToastRecords(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolToastRecord)); }
