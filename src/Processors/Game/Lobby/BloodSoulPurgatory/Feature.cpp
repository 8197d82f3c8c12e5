#include "Processors/Game/Lobby/BloodSoulPurgatory/TProcessorWindowBloodSoulPurgatoryMain.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TacticalDeployment/TProcessorTacticalDeployment.h"

void FeatureBloodSoulPurgatory(TFeatures& features) {
    using T = TProcessorWindowBloodSoulPurgatoryMain;
    features.Add(LobbyFeature<T>([](T& purgatory, TProcessorLobby& lobby) {
        if (const auto formation = lobby.Feature<TProcessorTacticalDeployment>())
            purgatory.Distant = Bind<&TProcessorTacticalDeployment::SetBloodSouls>(formation.Get());
    }));
}
