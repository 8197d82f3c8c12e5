/*
 * Adds the window of skill reforms to the lobby's features.
 */
#include "Processors/Game/Lobby/Growth/ZhenAoYi/TProcessorZhenAoYi.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureZhenAoYiWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorZhenAoYi>()); }
