/*
 * Adds the emblem window to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Growth/Emblem/TProcessorEmblem.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureEmblem(TFeatures& features) { features.Add(LobbyFeature<TProcessorEmblem>()); }
