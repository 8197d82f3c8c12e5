/*
 * Adds the manager of the server events to the lobby's features.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityManager.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureServerEvents(TFeatures& features) { features.Add(LobbyFeature<TProcessorActivityManager>()); }
