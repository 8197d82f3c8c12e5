/*
 * Adds the entry for TransmigrationTrialData of TLogicsCore to the features.
 */
#include "Logics/TLogicsCore.h"
#include "Logics/TransmigrationTrial/TTransmigrationTrialData.h"

void FeatureTransmigrationTrialData(TFeatures& features) { features.Add(Fills(&TLogicsCore::TransmigrationTrialData)); }
