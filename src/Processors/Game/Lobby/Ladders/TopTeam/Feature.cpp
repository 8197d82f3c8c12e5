/*
 * Adds the top team and the plate of its room to the given features, each as a lobby feature of
 * its own.
 */
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTopTeam(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTopTeam>());
    features.Add(LobbyFeature<TProcessorPlateTopTeamRoomUI>());
}
