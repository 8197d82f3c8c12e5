/*
 * Registers the filling of the player's blood-fete data in the logics core.
 */
#include "Logics/BloodFete/TBloodFeteData.h"
#include "Logics/TLogicsCore.h"

void FeatureBloodFeteData(TFeatures& features) { features.Add(Fills(&TLogicsCore::BloodFeteDatas)); }
