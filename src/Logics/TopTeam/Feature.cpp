/*
 * Adds the entry for TopTeamData of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TopTeam/TTopTeamData.h"

void FeatureTopTeamData(TFeatures& features) { features.Add(Fills(&TLogicsCore::TopTeamData)); }
