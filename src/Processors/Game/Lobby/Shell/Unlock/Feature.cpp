/*
 * Adds TProcessorUnlock to the given features as one of the lobby.
 */
#include "Processors/Game/Lobby/Shell/Unlock/TProcessorUnlock.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureUnlock(TFeatures& features) { features.Add(LobbyFeature<TProcessorUnlock>()); }
