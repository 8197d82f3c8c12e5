/*
 * Adds the processor for titles to the lobby's features.
 */
#include "Processors/Game/Lobby/Heroes/Title/TProcessorTitle.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureTitle(TFeatures& features) { features.Add(LobbyFeature<TProcessorTitle>()); }
