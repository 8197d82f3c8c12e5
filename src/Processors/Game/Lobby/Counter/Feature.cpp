/*
 * Adds TProcessorCounter to the lobby features it is handed.
 */
#include "Processors/Game/Lobby/Counter/TProcessorCounter.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCounter(TFeatures& features) { features.Add(LobbyFeature<TProcessorCounter>()); }
