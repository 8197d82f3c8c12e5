/*
 * Registers the core's NinjaTalentData with the features through Fills.
 */
#include "Logics/NinjaTalent/TNinjaTalentData.h"
#include "Logics/TLogicsCore.h"

void FeatureNinjaTalent(TFeatures& features) { features.Add(Fills(&TLogicsCore::NinjaTalentData)); }
