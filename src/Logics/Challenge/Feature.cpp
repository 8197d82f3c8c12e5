/*
 * Registers the filling of the boss challenge data in the logics core.
 */
#include "Logics/Challenge/TChallenge.h"
#include "Logics/TLogicsCore.h"

void FeatureChallengeData(TFeatures& features) { features.Add(Fills(&TLogicsCore::Challenge)); }
