/*
 * Adds the city defence pool of TLogicsCore to the features.
 */
#include "Logics/CityDefend/TCityDefendData.h"
#include "Logics/TLogicsCore.h"

void FeatureCityDefendData(TFeatures& features) { features.Add(Fills(&TLogicsCore::PoolCityDefend)); }
