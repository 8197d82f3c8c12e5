/*
 * Adds the inspector to the features of the lobby.
 */
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureInspector(TFeatures& features) { features.Add(LobbyFeature<TProcessorInspector>()); }
