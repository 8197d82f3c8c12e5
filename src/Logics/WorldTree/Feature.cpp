/*
 * Adds one entry to the given features, built from the pointer to the TheWorldTreeLogicData
 * member.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/WorldTree/TTheWorldTreeLogicData.h"

void FeatureWorldTree(TFeatures& features) { features.Add(Fills(&TLogicsCore::TheWorldTreeLogicData)); }
