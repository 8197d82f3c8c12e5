/*
 * Adds to the features what fills the Jorvane data of TLogicsCore.
 */
#include "Logics/Jorvane/TJorvaneLogicData.h"
#include "Logics/TLogicsCore.h"

void FeatureJorvaneData(TFeatures& features) { features.Add(Fills(&TLogicsCore::JorvaneLogicData)); }
