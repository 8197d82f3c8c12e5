/*
 * Adds one entry to the given features, built from the pointer to the WorldMatch member.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/WorldMatch/TWorldMatch.h"

void FeatureWorldMatchData(TFeatures& features) { features.Add(Fills(&TLogicsCore::WorldMatch)); }
