/*
 * Adds the main hero's window to the lobby's features.
 */
#include "Processors/Game/Lobby/Heroes/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureProtagonist(TFeatures& features) { features.Add(LobbyFeature<TProcessorProtagonist>()); }
