/*
 * Adds to the features one that fills the core's AntiAddiction.
 */
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/TLogicsCore.h"

void FeatureAntiAddictionData(TFeatures& features) { features.Add(Fills(&TLogicsCore::AntiAddiction)); }
