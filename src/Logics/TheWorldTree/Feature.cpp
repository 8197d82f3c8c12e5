/*
 * Registers the feature that fills TheWorldTreeLogicData in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TheWorldTree/TTheWorldTreeLogicData.h"

void FeatureTheWorldTree(TFeatures& features) { features.Add(Fills(&TLogicsCore::TheWorldTreeLogicData)); }
