/*
 * Registers the core's Organization with the features through Fills.
 */
#include "Logics/Organization/TBaseOrganization.h"
#include "Logics/TLogicsCore.h"

void FeatureOrganizationData(TFeatures& features) { features.Add(Fills(&TLogicsCore::Organization)); }
