/*
 * Adds the world map to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/WorldMap/TProcessorWorldMap.h"

void FeatureWorldMap(TFeatures& features) { features.Add(LobbyFeature<TProcessorWorldMap>()); }
