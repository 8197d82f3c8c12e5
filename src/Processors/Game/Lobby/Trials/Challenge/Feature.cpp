/*
 * Adds the boss challenge window to the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/Challenge/TProcessorChallenge.h"

void FeatureChallenge(TFeatures& features) { features.Add(LobbyFeature<TProcessorChallenge>()); }
