/*
 * Adds the wing window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Wing/TProcessorWing.h"

void FeatureWingWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorWing>()); }
