/*
 * Registers the core's NewMallLogicData with the features through Fills.
 */
#include "Logics/NewMall/NewMallData.h"
#include "Logics/TLogicsCore.h"

void FeatureNewMallData(TFeatures& features) { features.Add(Fills(&TLogicsCore::NewMallLogicData)); }
