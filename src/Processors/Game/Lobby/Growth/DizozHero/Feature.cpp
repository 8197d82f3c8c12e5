/*
 * Adds the hero awakening screen to the lobby's features.
 */
#include "Processors/Game/Lobby/Growth/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDizozHero(TFeatures& features) { features.Add(LobbyFeature<TProcessorDizozHero>()); }
