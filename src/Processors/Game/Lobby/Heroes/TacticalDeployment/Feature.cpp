/*
 * Adds the filling of the logic's AutoChangeFormData and then the window that deploys the heroes.
 */
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTacticalDeployment(TFeatures& features) {
    features.Add(Fills(&TLogicsCore::AutoChangeFormData));
    features.Add(LobbyFeature<TProcessorTacticalDeployment>());
}
