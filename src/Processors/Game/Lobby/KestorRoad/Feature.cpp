/*
 * Adds two separate features to the lobby, the Kestor road window and its pop-up.
 */
#include "Processors/Game/Lobby/KestorRoad/TProcessorKestorRoad.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKestorRoad(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKestorRoad>());
    features.Add(LobbyFeature<TProcessorPopKestorRoad>());
}
