/*
 * Adds the platform's membership data, a member of TLogicsCore, to the features.
 */
#include "Logics/Prerogative/TPlatformPrerogative.h"
#include "Logics/TLogicsCore.h"

void FeaturePrerogativeData(TFeatures& features) { features.Add(Fills(&TLogicsCore::PlatformPrerogative)); }
