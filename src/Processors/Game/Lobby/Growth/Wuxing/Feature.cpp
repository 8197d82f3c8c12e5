/*
 * Adds the window of the five elements to the lobby's features.
 */
#include "Processors/Game/Lobby/Growth/Wuxing/TProcessorWuxing.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureWuxing(TFeatures& features) { features.Add(LobbyFeature<TProcessorWuxing>()); }
