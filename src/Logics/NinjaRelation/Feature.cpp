/*
 * Registers the core's NinjaRelationData with the features through Fills.
 */
#include "Logics/NinjaRelation/TNinjaRelationData.h"
#include "Logics/TLogicsCore.h"

void FeatureNinjaRelationData(TFeatures& features) { features.Add(Fills(&TLogicsCore::NinjaRelationData)); }
