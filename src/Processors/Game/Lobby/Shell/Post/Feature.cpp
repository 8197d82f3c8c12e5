/*
 * Registers the announcement processor as a feature of the lobby.
 */
#include "Processors/Game/Lobby/Shell/Post/TProcessorPost.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeaturePost(TFeatures& features) { features.Add(LobbyFeature<TProcessorPost>()); }
