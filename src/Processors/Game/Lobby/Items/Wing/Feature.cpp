/*
 * Adds the wing window to the lobby's features.
 */
#include "Processors/Game/Lobby/Items/Wing/TProcessorWing.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWingWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorWing>()); }
