/*
 * Adds TProcessorDizozHero to the given features as a lobby feature.
 */
#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"

void FeatureDizozHero(TFeatures& features) { features.Add(LobbyFeature<TProcessorDizozHero>()); }
