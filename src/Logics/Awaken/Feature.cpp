/*
 * Adds to the features one that fills the core's AwakenDate.
 */
#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/TLogicsCore.h"

void FeatureAwakenData(TFeatures& features) { features.Add(Fills(&TLogicsCore::AwakenDate)); }
