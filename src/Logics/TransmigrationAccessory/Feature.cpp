/*
 * Adds the entry for TransmigrationAccessoryData of TLogicsCore to the given features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TransmigrationAccessory/TTransmigrationAccessoryData.h"

void FeatureTransmigrationAccessoryData(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::TransmigrationAccessoryData));
}
