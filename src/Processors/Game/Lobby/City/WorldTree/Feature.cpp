/*
 * Adds TProcessorWindowTheWorldTree to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/City/WorldTree/TProcessorWindowTheWorldTree.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWorldTreePlate(TFeatures& features) { features.Add(LobbyFeature<TProcessorWindowTheWorldTree>()); }
