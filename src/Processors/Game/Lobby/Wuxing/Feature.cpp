/*
 * Adds the Wuxing window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Wuxing/TProcessorWuxing.h"

void FeatureWuxing(TFeatures& features) { features.Add(LobbyFeature<TProcessorWuxing>()); }
