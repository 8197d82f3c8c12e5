/*
 * Registers the core's NinjaHostelData with the features through Fills.
 */
#include "Logics/NinjaHostel/TNinjaHostelData.h"
#include "Logics/TLogicsCore.h"

void FeatureNinjaHostel(TFeatures& features) { features.Add(Fills(&TLogicsCore::NinjaHostelData)); }
