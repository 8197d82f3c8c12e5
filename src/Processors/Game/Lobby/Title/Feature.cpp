/*
 * Puts the title processor on the list of lobby features.
 */
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/Title/TProcessorTitle.h"

void FeatureTitle(TFeatures& features) { features.Add(LobbyFeature<TProcessorTitle>()); }
