/*
 * Adds the world tree window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/WorldTree/TProcessorWindowTheWorldTree.h"

void FeatureWorldTreePlate(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowTheWorldTree>()); }
