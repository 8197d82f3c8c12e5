/*
 * Registers the feature that fills TLogicsCore::CommonRecharge.
 */
#include "Logics/Exercise/CommonRecharge/TCommonRecharge.h"
#include "Logics/TLogicsCore.h"

void FeatureCommonRechargeModel(TFeatures& features) { features.Add(Fills(&TLogicsCore::CommonRecharge)); }
