/*
 * Adds the mystic window to the lobby's features, wrapped by LobbyFeature.
 */
#include "Processors/Game/Lobby/Growth/NijiaMystic/TProcessorNijiaMystic.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureNijiaMysticWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorNijiaMystic>()); }
