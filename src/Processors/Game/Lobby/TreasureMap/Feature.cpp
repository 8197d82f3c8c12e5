/*
 * Puts the treasure map on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TreasureMap/TProcessorTreasureMap.h"

void FeatureTreasureMap(TFeatures& features) { features.Add(LobbyFeature<TProcessorTreasureMap>()); }
