#include "Logics/Exercise/TActiveRankDatas.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void FeatureExercise(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::ActivityTaskData));
    features.Add(Fills(&TLogicsCore::ActiveRankDatas));
    features.Add(Fills(&TLogicsCore::ActiveRankDataNew));
}
