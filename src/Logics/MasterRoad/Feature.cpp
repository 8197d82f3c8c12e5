/*
 * Registers the master road's model to fill its place in the logic core.
 */
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"

void FeatureMasterRoad(TFeatures& features) { features.Add(Fills(&TLogicsCore::MasterRoad)); }
