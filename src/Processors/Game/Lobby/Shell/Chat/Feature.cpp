/*
 * Registers TProcessorChat as a lobby feature with the given set.
 */
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureChat(TFeatures& features) { features.Add(LobbyFeature<TProcessorChat>()); }
