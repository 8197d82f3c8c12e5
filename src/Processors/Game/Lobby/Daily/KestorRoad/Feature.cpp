/*
 * Registers the growth road window and its edge tip as lobby features in the given feature list.
 */
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorKestorRoad.h"
#include "Processors/Game/Lobby/Daily/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKestorRoad(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKestorRoad>());
    features.Add(LobbyFeature<TProcessorPopKestorRoad>());
}
