/*
 * Adds TProcessorAlien to the features as a lobby feature, without further wiring.
 */
#include "Processors/Game/Lobby/Alien/TProcessorAlien.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureAlien(TFeatures& features) { features.Add(LobbyFeature<TProcessorAlien>()); }
