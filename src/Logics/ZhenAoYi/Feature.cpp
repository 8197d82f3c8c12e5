/*
 * Adds one entry to the given features, built from the pointer to the ZhenAoYiLogicData member.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/ZhenAoYi/TZhenAoYiLogicData.h"

void FeatureZhenAoYi(TFeatures& features) { features.Add(Fills(&TLogicsCore::ZhenAoYiLogicData)); }
