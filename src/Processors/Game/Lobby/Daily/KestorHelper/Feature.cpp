/*
 * Adds the Kestor helper window to the lobby's features.
 */
#include "Processors/Game/Lobby/Daily/KestorHelper/TProcessorKestorHelper.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureKestorHelper(TFeatures& features) { features.Add(LobbyFeature<TProcessorKestorHelper>()); }
