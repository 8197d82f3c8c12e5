/*
 * Adds to the features what fills the growth road data of TLogicsCore.
 */
#include "Logics/KestorRoad/TKestorRoadData.h"
#include "Logics/TLogicsCore.h"

void FeatureKestorRoadData(TFeatures& features) { features.Add(Fills(&TLogicsCore::KestorRoadData)); }
