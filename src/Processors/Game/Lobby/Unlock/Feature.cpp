/*
 * Adds the unlock window to the features of the lobby.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"

void FeatureUnlock(TFeatures& features) { features.Add(LobbyFeature<TProcessorUnlock>()); }
