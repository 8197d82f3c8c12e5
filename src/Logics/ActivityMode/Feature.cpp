/*
 * Adds the feature that fills the ActivityModes of the logics core.
 */
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/TLogicsCore.h"

void FeatureActivityModes(TFeatures& features) { features.Add(Fills(&TLogicsCore::ActivityModes)); }
