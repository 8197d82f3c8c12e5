/*
 * Adds the challenge camp processor to the lobby's list of features.
 */
#include "Processors/Game/Lobby/ChallengeCamp/TProcessorChallengeCamp.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureChallengeCamp(TFeatures& features) { features.Add(LobbyFeature<TProcessorChallengeCamp>()); }
