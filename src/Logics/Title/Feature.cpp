/*
 * Registers the feature that fills Titles in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/Title/TTitles.h"

void FeatureTitleData(TFeatures& features) { features.Add(Fills(&TLogicsCore::Titles)); }
