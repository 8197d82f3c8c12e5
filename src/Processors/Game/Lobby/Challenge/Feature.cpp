/*
 * Adds the challenge processor to the lobby's list of features.
 */
#include "Processors/Game/Lobby/Challenge/TProcessorChallenge.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureChallenge(TFeatures& features) { features.Add(LobbyFeature<TProcessorChallenge>()); }
