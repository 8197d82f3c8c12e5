/*
 * Adds the ZhenAoYi window to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/ZhenAoYi/TProcessorZhenAoYi.h"

void FeatureZhenAoYiWindow(TFeatures& features) { features.Add(LobbyFeature<TProcessorZhenAoYi>()); }
