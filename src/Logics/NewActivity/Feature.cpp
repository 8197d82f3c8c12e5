#include "Logics/NewActivity/TNewActivityModes.h"
#include "Logics/NewActivity/TSystemActivities.h"
#include "Logics/TLogicsCore.h"

void FeatureNewActivity(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::NewActivityModes));
    features.Add(Fills(&TLogicsCore::ActivityThirdModes));
    features.Add(Fills(&TLogicsCore::SystemActivities));
}
