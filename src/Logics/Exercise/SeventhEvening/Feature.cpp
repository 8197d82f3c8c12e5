/*
 * Adds the feature that fills the logics core's SeventhEvening.
 */
#include "Logics/Exercise/SeventhEvening/TSeventhEvening.h"
#include "Logics/TLogicsCore.h"

void FeatureSeventhEveningModel(TFeatures& features) { features.Add(Fills(&TLogicsCore::SeventhEvening)); }
