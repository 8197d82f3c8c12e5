#include "Logics/Items/TPoolItem.h"
#include "Logics/TLogicsCore.h"

void FeatureItems(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolItem)); }
