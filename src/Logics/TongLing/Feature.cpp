/*
 * Registers two features, which fill TongLingDatas and TongLingData in TLogicsCore.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TongLing/TTongLingDatas.h"

void FeatureTongLingData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::TongLingDatas));
    features.Add(Fills(&TLogicsCore::TongLingData));
}
