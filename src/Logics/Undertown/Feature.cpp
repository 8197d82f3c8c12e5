/*
 * Adds the entry for UndertownLogicData of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Undertown/TUndertownLogicData.h"

void FeatureUndertownData(TFeatures& features) { features.Add(Fills(&TLogicsCore::UndertownLogicData)); }
