/*
 * Adds a Fills entry bound to TLogicsCore::AutoChangeFormData, and after it the lobby feature for
 * tactical deployment.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TacticalDeployment/TProcessorTacticalDeployment.h"

void FeatureTacticalDeployment(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::AutoChangeFormData));
    features.Add(LobbyFeature<TProcessorTacticalDeployment>());
}
