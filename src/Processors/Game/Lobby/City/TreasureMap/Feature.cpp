/*
 * Adds the treasure map window to the given lobby features.
 */
#include "Processors/Game/Lobby/City/TreasureMap/TProcessorTreasureMap.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTreasureMap(TFeatures& features) { features.Add(LobbyFeature<TProcessorTreasureMap>()); }
