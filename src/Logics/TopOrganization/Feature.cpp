/*
 * Registers the feature that fills TopOrganizationData in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TopOrganization/TTopOrganizationData.h"

void FeatureTopOrganizationData(TFeatures& features) { features.Add(Fills(&TLogicsCore::TopOrganizationData)); }
