/*
 * Adds the world map processor to the lobby's set of features.
 */
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWorldMap(TFeatures& features) { features.Add(LobbyFeature<TProcessorWorldMap>()); }
