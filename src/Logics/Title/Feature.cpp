#include "Logics/TLogicsCore.h"
#include "Logics/Title/TTitles.h"

void FeatureTitle(TFeatures& features) { features.Add(Fills(&TLogicsCore::Titles)); }
