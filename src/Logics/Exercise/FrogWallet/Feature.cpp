/*
 * Adds the wallet event and the Morvath as two features, each with its own member of TLogicsCore.
 */
#include "Logics/Exercise/FrogWallet/TActivitiesData.h"
#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Logics/TLogicsCore.h"

void FeatureFrogWalletModels(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::ActivitiesData));
    features.Add(Fills(&TLogicsCore::Morvath));
}
