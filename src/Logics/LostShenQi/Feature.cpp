/*
 * Adds to the features what fills the maze data of TLogicsCore.
 */
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"

void FeatureLostShenQiData(TFeatures& features) { features.Add(Fills(&TLogicsCore::LostShenQiLogicData)); }
