/*
 * Registers TProcessorCounter as a feature of the lobby.
 */
#include "Processors/Game/Lobby/Shell/Counter/TProcessorCounter.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureCounter(TFeatures& features) { features.Add(LobbyFeature<TProcessorCounter>()); }
