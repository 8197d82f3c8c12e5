/*
 * Adds the window of the challenge camp to the lobby's features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Trials/ChallengeCamp/TProcessorChallengeCamp.h"

void FeatureChallengeCamp(TFeatures& features) { features.Add(LobbyFeature<TProcessorChallengeCamp>()); }
