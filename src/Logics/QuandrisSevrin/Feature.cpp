/*
 * Adds the privilege's data, a member of TLogicsCore, to the features.
 */
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Logics/TLogicsCore.h"

void FeatureQuandrisSevrinData(TFeatures& features) { features.Add(Fills(&TLogicsCore::SevrinData)); }
