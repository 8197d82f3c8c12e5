/*
 * Adds the top team processor and the plate of its room as two separate lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/TopTeam/TProcessorTopTeam.h"

void FeatureTopTeam(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorTopTeam>());
    features.Add(LobbyFeature<TProcessorPlateTopTeamRoomUI>());
}
