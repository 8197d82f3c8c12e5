/*
 * Adds to the features what fills the tutor data of TLogicsCore.
 */
#include "Logics/KestorHelper/TKestorHelperData.h"
#include "Logics/TLogicsCore.h"

void FeatureKestorHelperData(TFeatures& features) { features.Add(Fills(&TLogicsCore::KestorHelperData)); }
